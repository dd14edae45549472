import type { LegacyCredentials } from './records';

/**
 * Where earlier versions of the app kept who had logged in last. The secure store has a mark of its own behind this name:
 * neither finds the other's entries.
 */
const entry = { service: 'zynera-secure-storage-key' };

/** Expo Go comes without it, and then not even the import succeeds. */
const keychain = () => import('react-native-keychain');

export async function readLegacyCredentials(): Promise<LegacyCredentials | undefined> {
  const found = await (await keychain()).getGenericPassword(entry);
  return found || undefined;
}

export const removeLegacyCredentials = async (): Promise<void> =>
  void (await (await keychain()).resetGenericPassword(entry));
