export interface PushMessage {
  notificationId?: string;
  title?: string;
  alert?: string;
  extras?: Record<string, unknown>;
}

/** A message in the customer's inbox. The message stays until the customer deletes it. */
export interface InboxMessage {
  id: string;
  title: string;
  sentDate: number;
  isRead: boolean;
  /** `ua_named_user_id` identifies the recipient. The inbox shows `prodotto` and `sottotitolo` around the title. */
  extras?: Record<string, string | undefined>;
  /** The text of the message, as HTML. */
  body?: string;
}
