import { fontFiles } from './fontFiles';

/** The browser fetches a typeface when a text first needs it, and changes texts that are already there. */
export async function loadFonts(): Promise<void> {
  for (const [family, address] of Object.entries(fontFiles))
    document.fonts.add(new FontFace(family, `url("${address}")`, { display: 'swap' }));
}
