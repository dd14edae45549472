import { removeNotification, setBadge } from '../Device/notifications';
import { getNamedUser } from '../Device/push';
import type { InboxMessage } from '../Models/push';
import { actions, startListening, store } from '../Store';
import type { RootState } from '../Store';
import { settings } from '../Utils/settings';
import { deleteFromInbox, fetchInbox, readFromInbox } from './Http/sandbox';
import { writeLog } from './logging';

/** The messages that the bank leaves for a customer. */

const listeners = new Set<() => void>();

/** Something has come, been read or deleted. */
export function announceInbox(): void {
  for (const tell of listeners) tell();
}

/** Gives what ends it. */
export function onInboxUpdated(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** The messages to this customer, and to nobody else who has used the phone. */
export async function readInbox(ndg: string | null | undefined): Promise<InboxMessage[]> {
  // At a login the phone still belongs to whoever used it before: a moment later there is more to read.
  if (!settings.sandboxURL || !ndg || (await getNamedUser()) !== ndg) return [];
  return (await fetchInbox(ndg)).filter(({ extras }) => extras?.ua_named_user_id === ndg);
}

async function change(work: typeof readFromInbox, id: string): Promise<void> {
  await work((await getNamedUser()) ?? '', id);
  announceInbox();
  // The message goes by the same name on the phone's list.
  await removeNotification(id).catch((error) => writeLog('ERROR', 'Inbox: a notification stays listed', error));
}

export const markAsRead = (id: string): Promise<void> => change(readFromInbox, id);

export const deleteMessage = (id: string): Promise<void> => change(deleteFromInbox, id);

// Not by the selectors, which know all about products: the first screen waits for this file.
const customerIn = ({ user }: RootState) => (user.logged ? user.bdMainRegistry?.ndg : undefined);

/** Counts what the customer has not read yet. Nobody sees another's number. */
async function countUnread(): Promise<void> {
  const ndg = customerIn(store.getState());
  try {
    const unread = (await readInbox(ndg)).filter(({ isRead }) => !isRead);
    if (customerIn(store.getState()) !== ndg) return;
    store.dispatch(actions.setUnreadMessagesCount(unread.length));
    // Whoever logs out still wants to see on the phone that something has come.
    if (ndg) await setBadge(unread.length);
  } catch (error) {
    writeLog('ERROR', 'MessageCenterHook: setUnreadMessagesCount error', error);
  }
}

/** Keeps the number of unread messages right while somebody is logged in. Gives what ends it. */
export function startInbox(): () => void {
  const stops = [
    onInboxUpdated(() => void countUnread()),
    startListening({
      predicate: (_action, now, before) => customerIn(now) !== customerIn(before),
      effect: countUnread,
    }),
  ];
  return () => {
    for (const stop of stops) stop();
  };
}
