import { loadAsync } from 'expo-font';
import { fontFiles } from './fontFiles';

/** To be waited for before the first text: a phone doesn't redraw what was drawn without its typeface. */
export const loadFonts = (): Promise<void> => loadAsync(fontFiles);
