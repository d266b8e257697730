export interface FetchOptions extends RequestInit {
  /** Further attempts after a failed transport; an HTTP error is an answer and never repeated. */
  retryCount?: number;
  /** Milliseconds before each further attempt. */
  delay?: number;
  /** When the transport fails, the request is queued, and the caller gets a response with `pending`. */
  enableOfflineSupport?: boolean;
  /** The engine method that gets the response of a queued request. */
  offlineHandler?: string;
  /** Takes the place of equal requests that are already queued. */
  overridesSameOfflineRequest?: boolean;
  /** Hours that the queued request lives on the device. */
  offlinePersistentTtl?: number;
  /** Marks a request that comes from the queue. */
  offlineRequestId?: string;
}
