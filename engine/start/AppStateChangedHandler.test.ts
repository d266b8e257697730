/*
 * Feeds phone states to the handler and records its state updates, module hooks and foreground
 * events in separate lists. Fake timers set the time spent in the background, which decides
 * whether a server refresh follows.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { StateUpdateRequest } from '../state/manager/StateUpdateRequest.ts';
import { createTestServices } from '../testing/testServices.ts';
import { AppStateChangedHandler } from './AppStateChangedHandler.ts';

function setUp({ isLoggedIn = true } = {}) {
  const { bi, engineState, signIn } = createTestServices();
  if (isLoggedIn) signIn();
  const updates: string[] = [];
  const hooks: string[] = [];
  const events: string[] = [];
  const handler = new AppStateChangedHandler({
    bi,
    engineState,
    stateManager: {
      updateState: async (request: StateUpdateRequest) => {
        // A plain change is recorded as "active", one that also asks the server as "active
        // refresh".
        updates.push(request.providedForegroundState + (request.refreshServer ? ' refresh' : ''));
      },
    } as never,
    foregroundBIEventLogger: { logForegroundEvent: async (state) => void events.push(state) },
    tabSelectionListener: { isRegistered: false, register: vi.fn() },
    moduleManager: {
      // With no tabs to offer, the handler never calls register.
      getTabs: () => [],
      onAppSwitchToForeground: () => void hooks.push('foreground'),
      onAppSwitchToBackground: () => void hooks.push('background'),
    },
  });
  return { handler, updates, hooks, events };
}

beforeEach(() => {
  // Also fakes Date.now, which the handler uses to measure the time away.
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

test('ignores the initial "active" and repeated states', async () => {
  const { handler, updates, hooks, events } = setUp();
  // The first "active" is ignored, "inactive" counts as "background", and the next "background"
  // and the last "active" are repeats. Two changes remain.
  for (const state of ['active', 'inactive', 'background', 'active', 'active'] as const) {
    await handler.handleStateChange(state);
  }
  expect(updates).toEqual(['background', 'active']);
  expect(hooks).toEqual(['background', 'foreground']);
  // This "background" is the kind of return to the foreground, logged once on becoming active;
  // going away adds nothing here.
  expect(events).toEqual(['background']);
});

// The limit is exclusive: exactly 300,000 ms brings no refresh, one more does, and a signed-out
// user gets none either way.
test.each([
  { away: 300_000, isLoggedIn: true, updates: ['background', 'active'] },
  { away: 300_001, isLoggedIn: true, updates: ['background', 'active', 'active refresh'] },
  { away: 300_001, isLoggedIn: false, updates: ['background', 'active'] },
])('after $away ms in the background, signed in $isLoggedIn: $updates', async ({ away, isLoggedIn, updates }) => {
  const { handler, updates: seen } = setUp({ isLoggedIn });
  await handler.handleStateChange('background');
  vi.advanceTimersByTime(away);
  await handler.handleStateChange('active');
  expect(seen).toEqual(updates);
});
