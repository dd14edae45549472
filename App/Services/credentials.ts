import { readLegacyCredentials, removeLegacyCredentials } from '../Device/legacyCredentials';
import { readEntry, removeEntry, writeEntry } from '../Device/secureStore';
import { writeLog } from './logging';

/** Everything that the phone remembers of a customer across restarts and that nobody else may read. */
export type CredentialKey =
  /** Of the last login that reached the bank's web session. */
  | 'username'
  | 'password'
  /** Makes the login code of a phone that the bank knows. */
  | 'clientKey'
  /** "enabled" once the customer has accepted the biometric login. */
  | 'fingerprintEnabled'
  /** With `agreement`: whose operations this phone may confirm. */
  | 'customerIdentifier'
  | 'agreement';

const succeeds = (work: Promise<void>): Promise<boolean> =>
  work.then(
    () => true,
    () => false,
  );

/** Takes over what an earlier version of the app has left, once. What can't be stored stays there for the next time. */
async function moveLegacyCredentials(): Promise<void> {
  const legacy = await readLegacyCredentials();
  if (!legacy) return;
  await writeEntry('username', legacy.username);
  await writeEntry('password', legacy.password);
  await removeLegacyCredentials();
}

/** An entry that is missing or can't be read is an empty text. */
export async function secureGet(key: CredentialKey): Promise<string> {
  if (key === 'username' || key === 'password') await succeeds(moveLegacyCredentials());
  try {
    return (await readEntry(key)) ?? '';
  } catch (error) {
    writeLog('ERROR', 'Credentials: the secure store could not be read', error);
    return '';
  }
}

/** Without a value the entry stays as it is. Says whether the value is stored. */
export const secureSet = async (key: CredentialKey, value: string | null | undefined): Promise<boolean> =>
  value != null && succeeds(writeEntry(key, value));

export const secureRemove = (key: CredentialKey): Promise<boolean> => succeeds(removeEntry(key));
