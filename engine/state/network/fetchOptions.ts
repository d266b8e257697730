export interface FetchOptions extends RequestInit {
  /** The number of retries after a network failure. HTTP errors aren't retried. */
  retryCount?: number;
  /** The time before each retry, in milliseconds. */
  delay?: number;
  /** Queues the request after a network failure. The caller then gets a response with `pending`. */
  enableOfflineSupport?: boolean;
  /** The id of the engine method that gets the response to a queued request. */
  offlineHandler?: string;
  /** Replaces equal requests in the queue. */
  overridesSameOfflineRequest?: boolean;
  /** How long the request stays in the queue, in hours. */
  offlinePersistentTtl?: number;
  /** Identifies a request from the queue. */
  offlineRequestId?: string;
}
