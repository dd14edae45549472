import { removeNotification, setBadge } from '../Device/notifications';
import { getNamedUser } from '../Device/push';
import type { InboxMessage } from '../Models/push';
import { actions, startListening, store } from '../Store';
import type { RootState } from '../Store';
import { settings } from '../Utils/settings';
import { deleteFromInbox, fetchInbox, readFromInbox } from './Http/sandbox';
import { writeLog } from './logging';

const listeners = new Set<() => void>();

/** Informs the listeners. Call this after an inbox message has arrived, been read or been deleted. */
export function announceInbox(): void {
  for (const notify of listeners) notify();
}

export function onInboxUpdated(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Loads the messages for this customer. Messages for others who have used the phone are left out. */
export async function readInbox(ndg: string | null | undefined): Promise<InboxMessage[]> {
  // Right after a login the phone may still be registered for the previous customer. `registerForPush` corrects that.
  if (!settings.sandboxURL || !ndg || (await getNamedUser()) !== ndg) return [];
  return (await fetchInbox(ndg)).filter(({ extras }) => extras?.ua_named_user_id === ndg);
}

async function change(work: typeof readFromInbox, id: string): Promise<void> {
  await work((await getNamedUser()) ?? '', id);
  announceInbox();
  // The phone's notification has the same identifier as the message.
  await removeNotification(id).catch((error) => writeLog('ERROR', 'Inbox: a notification stays listed', error));
}

export const markAsRead = (id: string): Promise<void> => change(readFromInbox, id);

export const deleteMessage = (id: string): Promise<void> => change(deleteFromInbox, id);

// Don't use `userSelectors` here: they import the code for all products, and the first screen has to load this file.
const customerIn = ({ user }: RootState) => (user.logged ? user.bdMainRegistry?.ndg : undefined);

async function countUnread(): Promise<void> {
  const ndg = customerIn(store.getState());
  try {
    const unread = (await readInbox(ndg)).filter(({ isRead }) => !isRead);
    if (customerIn(store.getState()) !== ndg) return;
    store.dispatch(actions.setUnreadMessagesCount(unread.length));
    // After a logout the app icon keeps its number, so that the customer still sees that messages have arrived.
    if (ndg) await setBadge(unread.length);
  } catch (error) {
    writeLog('ERROR', 'MessageCenterHook: setUnreadMessagesCount error', error);
  }
}

/** Updates the number of unread messages while a customer is logged in. Returns the function that stops this. */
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
