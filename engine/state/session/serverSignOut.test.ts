/*
 * Checks which outcomes of the sign-out call count as having reached the server. Only false and an
 * error leave the sign-out unconfirmed.
 */
import { expect, test, vi } from 'vitest';
import { createServerSignOut } from './serverSignOut.ts';

test.each([
  { outcome: 'true', signOut: async () => true, hasReachedServer: true },
  { outcome: 'undefined', signOut: async () => {}, hasReachedServer: true },
  { outcome: 'false', signOut: async () => false, hasReachedServer: false },
  { outcome: 'an error', signOut: () => Promise.reject(new Error('no connection')), hasReachedServer: false },
])(
  'a sign-out that returns $outcome has reached the server: $hasReachedServer',
  async ({ signOut, hasReachedServer }) => {
    const confirmSignOut = vi.fn();
    // Without a pending sign-out nothing would be invoked. The unchanging `current` passes the
    // check for a newer session.
    const sessions = { current: {} as never, isSignOutPending: true, confirmSignOut };
    const signOutOfServer = createServerSignOut({
      sessions,
      moduleRegistry: { invoke: signOut as never },
      app: 'steward',
    });
    // The error case rejects here as well.
    await signOutOfServer().catch(() => {});
    expect(confirmSignOut).toHaveBeenCalledTimes(hasReachedServer ? 1 : 0);
  },
);
