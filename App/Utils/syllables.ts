const vowel = '[aeiouàèéìòù]';
const consonant = '[b-df-hj-np-tv-z]';
/** The consonants that begin an Italian syllable: "s" stays with the next consonant, and so do pairs such as "tr". */
const syllableStart = `(?:s(?!s)(?=${consonant}))?(?:[bcdfgptv][lr]|ch|gh|gn|gl|qu|${consonant})`;

const syllableEnd = new RegExp(`(${vowel}${consonant}??)(?=${syllableStart}${vowel})`, 'gi');

/** Words of nine or more letters. Skips e-mail addresses and codes: a hyphen there would look like part of them. */
const longWord = /(?<![\p{L}\d@._-])\p{L}{9,}(?![\p{L}\d@_-]|\.\p{L})/gu;

/**
 * Adds invisible hyphenation points to Italian words with more than `longest` letters. Capitals are wider, so words in
 * capitals get them earlier. A hyphen appears only where a line breaks. Lines can also break after a "/" between
 * letters.
 */
export const hyphenate = (text: string, longest = 8): string =>
  text
    .replace(longWord, (word) =>
      word.length > (word === word.toUpperCase() ? 0.8 : 1) * longest
        ? word.replace(syllableEnd, (end: string, _syllable: string, at: number) => {
            const before = at + end.length;
            // Never separate only one or two letters from the rest of the word.
            return before < 3 || word.length - before < 3 ? end : `${end}\u00AD`;
          })
        : word,
    )
    .replace(/(?<=\p{L})\/(?=\p{L})/gu, '/\u200B');
