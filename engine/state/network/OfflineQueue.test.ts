/*
 * Checks that a later equal request replaces a queued one, whether both share an id or only match
 * in content.
 */
import { sealedStorage } from '@vop/platform';
import { expect, test, vi } from 'vitest';
import type { FetchOptions } from './fetchOptions.ts';
import { OfflineQueue } from './OfflineQueue.ts';

test.each<FetchOptions>([{ offlineRequestId: 'own' }, { body: undefined }])(
  'sends one of two equal requests with the options %o',
  async (options) => {
    // Resolving with true means that there was a response, so the queue deletes the item and the
    // storage ends up empty.
    const send = vi.fn(async () => true);
    const queue = new OfflineQueue(send);
    for (let count = 0; count < 2; count++) {
      // With the id 'own' both requests share a key. Without it they get different keys, and the
      // undefined body must not make them look different.
      await queue.add('https://apps.example.com/', { ...options, overridesSameOfflineRequest: true });
    }
    await queue.sendAll();
    expect(send).toHaveBeenCalledOnce();
    expect(await sealedStorage.getAllKeys()).toEqual([]);
  },
);
