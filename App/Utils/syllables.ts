const vowel = '[aeiouàèéìòù]';
const consonant = '[b-df-hj-np-tv-z]';
/** What can begin a syllable: "s" stays with the consonant after it, and so does one before "l" or "r". */
const onset = `(?:s(?!s)(?=${consonant}))?(?:[bcdfgptv][lr]|ch|gh|gn|gl|qu|${consonant})`;

const syllableEnd = new RegExp(`(${vowel}${consonant}??)(?=${onset}${vowel})`, 'gi');

/** Long enough to be wider than what is left of a line. Addresses and codes stay whole: a hyphen would read as theirs. */
const longWord = /(?<![\p{L}\d@._-])\p{L}{9,}(?![\p{L}\d@_-]|\.\p{L})/gu;

/** Marks where long Italian words may be parted: the marks show only at the end of a line. */
export const partWords = (text: string): string =>
  text
    .replace(longWord, (word) =>
      word.replace(syllableEnd, (end: string, _syllable: string, at: number) =>
        at + end.length < 2 ? end : `${end}\u00AD`,
      ),
    )
    .replace(/(?<=\p{L})\/(?=\p{L})/gu, '/\u200B');
