import { fontFiles } from './fontFiles';

/**
 * Nobody waits: the browser changes texts that are already there. Left to itself it would begin only with the first text,
 * and show that in another typeface.
 */
export async function loadFonts(): Promise<void> {
  for (const [family, address] of Object.entries(fontFiles)) {
    const face = new FontFace(family, `url("${address}")`, { display: 'swap' });
    document.fonts.add(face);
    face.load().catch(() => {});
  }
}
