export interface PushMessage {
  notificationId?: string;
  title?: string;
  alert?: string;
  extras?: Record<string, unknown>;
}

/** A message that stays with the customer until they delete it. */
export interface InboxMessage {
  id: string;
  title: string;
  sentDate: number;
  isRead: boolean;
  /** `ua_named_user_id` says whose it is; `prodotto` and `sottotitolo` stand around its title. */
  extras?: Record<string, string | undefined>;
  /** HTML. */
  body?: string;
}
