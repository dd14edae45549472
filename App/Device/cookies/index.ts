import { TurboModuleRegistry } from 'react-native';
import type { TurboModule } from 'react-native';

interface Networking extends TurboModule {
  clearCookies(done: (anyRemoved: boolean) => void): void;
}

/** Empties the store that requests and web views share. */
export const clearCookies = (): Promise<void> =>
  new Promise((resolve) => {
    const networking = TurboModuleRegistry.get<Networking>('Networking');
    if (networking) networking.clearCookies(() => resolve());
    else resolve();
  });
