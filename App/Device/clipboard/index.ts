import { TurboModuleRegistry } from 'react-native';
import type { TurboModule } from 'react-native';

/** React Native has it on every phone, and no longer gives it away itself. */
interface Clipboard extends TurboModule {
  setString(text: string): void;
}

export const copy = async (text: string): Promise<void> =>
  TurboModuleRegistry.getEnforcing<Clipboard>('Clipboard').setString(text);
