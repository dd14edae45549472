import { readLegacyCredentials, removeLegacyCredentials } from '../Device/legacyCredentials';
import { readEntry, removeEntry, writeEntry } from '../Device/secureStore';
import { writeLog } from './logging';

export type CredentialKey =
  /** User name and password of the last login that opened the bank's web session. */
  | 'username'
  | 'password'
  /** The key that makes the login codes of a phone that is registered with the bank. */
  | 'clientKey'
  /** "enabled" once the customer has accepted the biometric login. */
  | 'fingerprintEnabled'
  /** With `agreement`: the customer whose operations this phone may confirm. */
  | 'customerIdentifier'
  | 'agreement';

const succeeds = (work: Promise<void>): Promise<boolean> =>
  work.then(
    () => true,
    () => false,
  );

/** Moves the credentials of an earlier app version to the secure store. Deletes the old ones only if that succeeds. */
async function moveLegacyCredentials(): Promise<void> {
  const legacy = await readLegacyCredentials();
  if (!legacy) return;
  await writeEntry('username', legacy.username);
  await writeEntry('password', legacy.password);
  await removeLegacyCredentials();
}

/** Reads an entry of the secure store. Resolves with an empty string if the entry is missing or can't be read. */
export async function secureGet(key: CredentialKey): Promise<string> {
  if (key === 'username' || key === 'password') await succeeds(moveLegacyCredentials());
  try {
    return (await readEntry(key)) ?? '';
  } catch (error) {
    writeLog('ERROR', 'Credentials: the secure store could not be read', error);
    return '';
  }
}

/** Saves an entry in the secure store. Resolves with whether that worked. `null` and `undefined` change nothing. */
export const secureSet = async (key: CredentialKey, value: string | null | undefined): Promise<boolean> =>
  value != null && succeeds(writeEntry(key, value));

export const secureRemove = (key: CredentialKey): Promise<boolean> => succeeds(removeEntry(key));
