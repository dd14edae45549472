import AsyncStorage from '@react-native-async-storage/async-storage';
import { createGUID } from '../../Utils/identifiers';

async function readOrMake(key: string): Promise<string> {
  const made = createGUID();
  try {
    const known = await AsyncStorage.getItem(key);
    if (!known) await AsyncStorage.setItem(key, made);
    return known ?? made;
  } catch {
    // It then holds for this run.
    return made;
  }
}

const asked = new Map<string, Promise<string>>();

/** A name that this installation of the app gives itself once and keeps. */
export function getInstallationId(purpose: 'push' | 'fraud' | 'analytics'): Promise<string> {
  const id = asked.get(purpose) ?? readOrMake(`installation.${purpose}`);
  asked.set(purpose, id);
  return id;
}
