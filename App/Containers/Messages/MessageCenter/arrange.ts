import type { InboxMessage } from '../../../Models/push';

/** So many letters are worth a search. */
export const SEARCH_FROM = 3;

const textsOf = ({ title, extras }: InboxMessage) => [title, extras?.sottotitolo, extras?.prodotto];

/** The messages that hold the text, all of them for a short one; the pinned ones first. */
export function arrange(messages: InboxMessage[], pinned: string[], search = ''): InboxMessage[] {
  const sought = search.toLowerCase();
  const found =
    search.length < SEARCH_FROM
      ? messages
      : messages.filter((message) => textsOf(message).some((text) => text?.toLowerCase().includes(sought)));
  const isPinned = ({ id }: InboxMessage) => pinned.includes(id);
  return [...found.filter(isPinned), ...found.filter((message) => !isPinned(message))];
}
