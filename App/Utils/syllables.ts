const vowel = '[aeiouàèéìòù]';
const consonant = '[b-df-hj-np-tv-z]';
/** What can begin a syllable: "s" stays with the consonant after it, and so does one before "l" or "r". */
const onset = `(?:s(?!s)(?=${consonant}))?(?:[bcdfgptv][lr]|ch|gh|gn|gl|qu|${consonant})`;

const syllableEnd = new RegExp(`(${vowel}${consonant}??)(?=${onset}${vowel})`, 'gi');

/** Long enough to be wider than what is left of a line. Addresses and codes stay whole: a hyphen would read as theirs. */
const longWord = /(?<![\p{L}\d@._-])\p{L}{9,}(?![\p{L}\d@_-]|\.\p{L})/gu;

/**
 * Marks where Italian words may be parted that have more letters than `longest`, or less when they are capitals. The marks
 * show only at the end of a line.
 */
export const partWords = (text: string, longest = 8): string =>
  text
    .replace(longWord, (word) =>
      word.length > (word === word.toUpperCase() ? 0.8 : 1) * longest
        ? word.replace(syllableEnd, (end: string, _syllable: string, at: number) => {
            const before = at + end.length;
            // Two letters by themselves, before the hyphen or after it, are worse than a shorter line.
            return before < 3 || word.length - before < 3 ? end : `${end}\u00AD`;
          })
        : word,
    )
    .replace(/(?<=\p{L})\/(?=\p{L})/gu, '/\u200B');
