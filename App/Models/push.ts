export interface PushMessage {
  notificationId?: string;
  title?: string;
  alert?: string;
  extras?: Record<string, unknown>;
}
