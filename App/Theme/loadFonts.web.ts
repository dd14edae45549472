import { FontDisplay, loadAsync } from 'expo-font';
import { fontFiles } from './fontFiles';

/** The browser changes the typeface of texts that are already there, so nobody has to wait. */
export async function loadFonts(): Promise<void> {
  for (const [name, uri] of Object.entries(fontFiles))
    loadAsync(name, { uri, display: FontDisplay.SWAP }).catch(() => {});
}
