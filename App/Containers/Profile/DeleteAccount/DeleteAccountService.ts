import { callChannelPlainService } from '../../../Services/Http';
import { secureRemove } from '../../../Services/credentials';
import type { Correlated, Operation } from '../../../Services/operations';
import { abandonSessions } from '../../../Services/session';
import { actions, store } from '../../../Store';

/**
 * Deletes the customer's login for the app and the web site. Account holders, too, confirm this with a code, not with
 * the phone's signature.
 */
export const accountDeletion: Operation<{ username: string }, Correlated> = {
  kind: 'accountDeletion',
  confirmedBy: 'code',
  fraudName: () => 'delete user',
  prepare: ({ username }) => callChannelPlainService('POST', 'PrepareDeleteUser', { body: { userId: username } }),
  signs: ({ input: { username } }) => ({ userid: username }),
  execute: ({ input: { username }, correlationId }, { headers, security }) =>
    callChannelPlainService('POST', 'ExecuteDeleteUser', {
      headers,
      body: { correlationId, security, userId: username },
    }),
  refresh: null,
};

const savedLoginKeys = [
  'username',
  'password',
  'clientKey',
  'fingerprintEnabled',
  'customerIdentifier',
  'agreement',
] as const;

/** Deletes the saved login data and logs the customer out of the app, even if the bank doesn't answer the logout. */
export async function forgetAccount(): Promise<void> {
  const loggedOut = abandonSessions();
  store.dispatch(actions.setHomeTabSelectedIndex(0));
  store.dispatch(actions.setUsername(''));
  await Promise.all([loggedOut, ...savedLoginKeys.map(secureRemove)]);
}
