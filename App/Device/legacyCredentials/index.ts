import type { LegacyCredentials } from './records';

/**
 * The keychain entry in which earlier versions of the app stored the last customer's credentials. The secure store uses
 * the same name with a suffix, so the two never read each other's entries.
 */
const entry = { service: 'zynera-secure-storage-key' };

/** Imported only when needed: Expo Go lacks the keychain module, and there the import fails. */
const keychain = () => import('react-native-keychain');

export async function readLegacyCredentials(): Promise<LegacyCredentials | undefined> {
  const found = await (await keychain()).getGenericPassword(entry);
  return found || undefined;
}

export const removeLegacyCredentials = async (): Promise<void> =>
  void (await (await keychain()).resetGenericPassword(entry));
