import { callChannelPlainService } from '../../../Services/Http';
import { secureRemove } from '../../../Services/credentials';
import type { Correlated, Operation } from '../../../Services/operations';
import { abandonSessions } from '../../../Services/session';
import { actions, store } from '../../../Store';

/** Ends the customer's access by user name and password, here and on the web. Everybody confirms it by code. */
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

/** All that the phone has remembered of the customer. */
const remembered = [
  'username',
  'password',
  'clientKey',
  'fingerprintEnabled',
  'customerIdentifier',
  'agreement',
] as const;

/** What opens nothing any more leaves the phone, and so does the customer, whatever the bank says to the logout. */
export async function forgetAccount(): Promise<void> {
  const ended = abandonSessions();
  store.dispatch(actions.setHomeTabSelectedIndex(0));
  store.dispatch(actions.setUsername(''));
  await Promise.all([ended, ...remembered.map(secureRemove)]);
}
