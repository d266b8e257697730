import { expect, test, vi } from 'vitest';
import { createServerSignOut } from './serverSignOut.ts';

test.each([
  { outcome: 'true', signOut: async () => true, isHeard: true },
  { outcome: 'nothing', signOut: async () => {}, isHeard: true },
  { outcome: 'false', signOut: async () => false, isHeard: false },
  { outcome: 'an error', signOut: () => Promise.reject(new Error('no connection')), isHeard: false },
])('a sign-out that ends with $outcome has reached the server: $isHeard', async ({ signOut, isHeard }) => {
  const noteSignOutHeard = vi.fn();
  const sessions = { current: {} as never, isSignOutUnheard: true, noteSignOutHeard };
  const signOutOfServer = createServerSignOut({
    sessions,
    moduleRegistry: { invoke: signOut as never },
    app: 'steward',
  });
  await signOutOfServer().catch(() => {});
  expect(noteSignOutHeard).toHaveBeenCalledTimes(isHeard ? 1 : 0);
});
