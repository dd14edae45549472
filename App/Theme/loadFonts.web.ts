import bold from '@fontsource/poppins/files/poppins-latin-700-normal.woff2';
import medium from '@fontsource/poppins/files/poppins-latin-500-normal.woff2';
import regular from '@fontsource/poppins/files/poppins-latin-400-normal.woff2';
import semiBold from '@fontsource/poppins/files/poppins-latin-600-normal.woff2';
import otherBold from '@fontsource/poppins/files/poppins-latin-ext-700-normal.woff2';
import otherMedium from '@fontsource/poppins/files/poppins-latin-ext-500-normal.woff2';
import otherRegular from '@fontsource/poppins/files/poppins-latin-ext-400-normal.woff2';
import otherSemiBold from '@fontsource/poppins/files/poppins-latin-ext-600-normal.woff2';

/** For each font weight, a file with the letters of Italian and a file with the other Latin letters. */
const fontFiles: Record<string, [letters: string, others: string]> = {
  Regular: [regular, otherRegular],
  Medium: [medium, otherMedium],
  SemiBold: [semiBold, otherSemiBold],
  Bold: [bold, otherBold],
};

const OTHER_LETTERS_RANGE = 'U+100-130, U+132-151, U+154-2BA, U+1E00-1EFF, U+20A0-20AB, U+20AD-20C0';

/**
 * Starts the font downloads without waiting for them, because browsers redraw texts when a font arrives. Without this
 * call the browser would start a download only at the first text, and show that text in another typeface.
 */
export async function loadFonts(): Promise<void> {
  for (const [weight, [letters, others]] of Object.entries(fontFiles)) {
    const add = (address: string, unicodeRange?: string) => {
      const face = new FontFace(`Poppins-${weight}`, `url("${address}")`, { display: 'swap', unicodeRange });
      document.fonts.add(face);
      return face;
    };
    add(letters)
      .load()
      .catch(() => {});
    // The browser downloads this font file by itself when a text contains one of its letters.
    add(others, OTHER_LETTERS_RANGE);
  }
}
