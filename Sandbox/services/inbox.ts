import type { InboxMessage } from '../../App/Models/push';
import { createGUID } from '../../App/Utils/identifiers';
import { html, json } from '../answers';
import type { Bank, Call, Module } from '../bank';
import type { Customer } from '../customer';

/**
 * The customers' message inboxes. For the real app, the provider of the push messages stores them. The parameter `user`
 * is the customer's `ndg`.
 */

const ownerOf = (call: Call, { customers }: Bank) => customers.find(({ ndg }) => ndg === call.query.get('user'));

/** Adds a message to the top of the customer's inbox and returns its ID. */
export function leaveMessage(
  bank: Bank,
  { inbox }: Customer,
  message: Pick<InboxMessage, 'title' | 'body' | 'extras'>,
): string {
  const id = createGUID();
  inbox.unshift({ id, sentDate: bank.now(), isRead: false, ...message });
  return id;
}

export const inbox: Module = {
  open: {
    'GET /sandbox/inbox': (call, bank) => {
      const { inbox: messages = [], ndg } = ownerOf(call, bank) ?? {};
      return json(messages.map((message) => ({ ...message, extras: { ...message.extras, ua_named_user_id: ndg } })));
    },
    'POST /sandbox/inbox/*/read': (call, bank) => {
      const message = ownerOf(call, bank)?.inbox.find(({ id }) => id === call.rest[0]);
      if (!message) return html(404, 'Messaggio non trovato');
      message.isRead = true;
      return json({});
    },
    'DELETE /sandbox/inbox/*': (call, bank) => {
      const owner = ownerOf(call, bank);
      if (owner) owner.inbox = owner.inbox.filter(({ id }) => id !== call.rest[0]);
      return json({});
    },
  },
};
