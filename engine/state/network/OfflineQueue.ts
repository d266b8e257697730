import { isEqual, omit } from 'es-toolkit';
import type { FetchOptions } from './fetchOptions.ts';

export interface OfflineRequest {
  offlineRequestId: string;
  url: string;
  originalParams: FetchOptions;
}

const withoutId = (request: OfflineRequest) => omit(request, ['offlineRequestId']);

/** First in, first out. A request can be made invalid while it waits. */
export class OfflineQueue {
  private readonly entries: { request: OfflineRequest; isValid: boolean }[] = [];

  constructor(requests: readonly OfflineRequest[] = []) {
    for (const request of requests) this.enqueue(request);
  }

  isEmpty() {
    return this.entries.length === 0;
  }

  enqueue(request: OfflineRequest) {
    this.entries.push({ request, isValid: true });
  }

  dequeue() {
    return this.entries.shift();
  }

  /** The ids of all valid requests that ask for the same. */
  idsOfEqual(request: OfflineRequest): string[] {
    return this.entries
      .filter((entry) => entry.isValid && isEqual(withoutId(entry.request), withoutId(request)))
      .map((entry) => entry.request.offlineRequestId);
  }

  markInvalid(offlineRequestId: string) {
    for (const entry of this.entries) if (entry.request.offlineRequestId === offlineRequestId) entry.isValid = false;
  }
}
