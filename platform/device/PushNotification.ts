/**
 * Plain data of a push notification, in which every field is optional.
 */
export interface PushNotification {
  identifier?: string;
  title?: string;
  body?: string;
  badge?: number;
  metaSiteId?: string;
  payload?: Record<string, unknown>;
}
