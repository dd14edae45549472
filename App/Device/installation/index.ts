import AsyncStorage from '@react-native-async-storage/async-storage';
import { createGUID } from '../../Utils/identifiers';

async function readOrCreate(key: string): Promise<string> {
  const created = createGUID();
  try {
    const stored = await AsyncStorage.getItem(key);
    if (!stored) await AsyncStorage.setItem(key, created);
    return stored ?? created;
  } catch {
    // If the phone's storage fails, use the new identifier until the app closes.
    return created;
  }
}

const identifiers = new Map<string, Promise<string>>();

/** Returns this installation's random identifier, one for each purpose. Created once, and stored on the phone. */
export function getInstallationId(purpose: 'push' | 'fraud' | 'analytics'): Promise<string> {
  const id = identifiers.get(purpose) ?? readOrCreate(`installation.${purpose}`);
  identifiers.set(purpose, id);
  return id;
}
