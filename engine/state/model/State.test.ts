/*
 * Checks the object model through whole documents: which notifications a new one causes and in
 * what order, how lookups behave, and how rules and a missing document change the answers. The
 * tests share a state that already holds businesses a and b, and a log that collects the calls of
 * listeners and of a fake observable.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import type { Observable } from '../../modules/Observable.ts';
import { MutableBusiness, MutableState } from '../../testing/mutable.ts';
import type { BusinessRecord, HubKitState } from '../document/HubKitState.ts';
import { State } from './State.ts';

const a: BusinessRecord = { businessId: 'a', services: { chat: { status: 'active', instanceId: 'chat-a' } } };
const b: BusinessRecord = { businessId: 'b', title: 'B' };
const c: BusinessRecord = { businessId: 'c' };
/**
 * Wraps the records the way a document does, with the list nested one level down.
 */
const of = (...businesses: BusinessRecord[]): HubKitState => ({ businesses: { businesses } });

/**
 * Listeners add 'list' or an id, the fake observable adds entries ending in 'stale'. One shared
 * array makes the order between the two testable.
 */
let notices: string[];
let state: State;

beforeEach(() => {
  notices = [];
  // Has just the two methods that the businesses call, hence the cast below.
  const observable = {
    invalidate: () => notices.push('list stale'),
    stubbedId: (id: string) => ({ invalidateDeep: () => notices.push(`${id} stale`) }),
  };
  state = new State({
    app: 'sigilforge',
    installationId: 'device',
    observableFn: () => observable as unknown as Observable,
  });
  state.__onAppStateChange(of(a, b));
  // Applying the first document has already told the observable about a, b and the list. Clearing
  // the log leaves only what the test itself causes.
  notices.length = 0;
  state.businesses.onBusinessListChange(() => void notices.push('list'));
  state.businesses.onBusinessChange(({ id }) => void notices.push(id));
});

// Brings back the real console.error after tests that replace it.
afterEach(() => void vi.restoreAllMocks());

describe('a new document notifies listeners of', () => {
  test.each([
    { change: 'nothing if nothing has changed', next: [a, b], expected: [] },
    { change: 'a new order', next: [b, a], expected: ['list', 'list stale'] },
    { change: 'a changed business', next: [a, { ...b, title: 'New' }], expected: ['b', 'b stale'] },
    {
      change: 'a changed service',
      next: [{ ...a, services: { chat: { status: 'inactive' } } }, b],
      expected: ['a', 'a stale'],
    },
    { change: 'a new business', next: [a, b, c], expected: ['c', 'c stale', 'list', 'list stale'] },
    { change: 'a removed business', next: [a], expected: ['list', 'list stale'] },
  ])('$change', ({ next, expected }) => {
    // The state holds a, b at this point. Adding c therefore logs the business first and the list
    // second, while removing b logs the list alone.
    state.__onAppStateChange(of(...next));
    expect(notices).toEqual(expected);
  });
});

test('a failing listener does not stop an update', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  state.businesses.onBusinessChange(() => {
    throw new Error('broken');
  });
  // Adds c, changes a and drops b in one go, so the broken listener is called twice before the
  // list is complete.
  state.__onAppStateChange(of(c, { ...a, title: 'New' }));
  expect(error).toHaveBeenCalled();
  // The ids follow the record, where a was there before c. The list follows the document, where c
  // comes first.
  expect(state.businesses.ids).toEqual(['a', 'c']);
  expect(state.businesses.list.map(({ id }) => id)).toEqual(['c', 'a']);
});

test('looking up an unknown business logs an error, and the map is read-only', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  // The cast removes the read-only type, so that the write below compiles and reaches the proxy.
  const map = state.businesses.map as Record<string, unknown>;
  expect(map.gone).toBeUndefined();
  expect(error).toHaveBeenCalledWith('Trying to access business with id gone, which does not exist in the state');
  // The proxy refuses the write by returning false, which strict mode turns into a TypeError.
  expect(() => {
    map.gone = {};
  }).toThrow();
  expect(state.businesses.hasBusiness('gone')).toBe(false);
});

test('production rules block services and screens, and name the caches to clear', () => {
  const rules = [
    { ruleType: 'block_service_entirely', ruleData: { serviceName: 'chat' } },
    { ruleType: 'disable_screen', ruleData: { screenId: 'chat.Room' } },
    { ruleType: 'clear_using_cache', ruleData: { module: 'chat' } },
  ];
  state.__onAppStateChange({ ...of(a), productionRules: rules });
  expect(state.businesses.isServiceActiveForBusinessId('a', 'chat')).toBe(false);
  expect(state.productionRules.isScreenBlocked('chat.Room')).toBe(true);
  // The rule names a module but has no clearAll, so only that module's cache is listed.
  expect(state.productionRules).toMatchObject({ modulesCacheToClear: ['chat'], shouldClearAllCache: false });
  // This document has no rules, which lifts the blocks. The chat service is active again because
  // its record was never altered.
  state.__onAppStateChange(of(a));
  expect(state.businesses.isServiceActiveForBusinessId('a', 'chat')).toBe(true);
  expect(state.productionRules.isScreenBlocked('chat.Room')).toBe(false);
});

test('without a document, no user is signed in', () => {
  state.__onAppStateChange({ userInfo: { userId: 'me', email: 'me@example.com' }, appForegroundState: 'active' });
  expect(state.user.isLoggedIn && state.appStatus.isForeground).toBe(true);
  // The missing argument becomes an empty document, so values from the previous one must not
  // linger.
  state.__onAppStateChange();
  expect(state.user).toMatchObject({ isLoggedIn: false, email: undefined });
  expect(state.appStatus.isBackground).toBe(true);
});

test('a mutable state can be changed directly, but not replaced with a document', () => {
  const mock = new MutableState({ app: 'commons', installationId: '' });
  mock.user.id = 'me';
  mock.system.setApp('steward');
  // The business goes in without a document, and the lookup below still finds it.
  mock.businesses.addBusiness('a', MutableBusiness.create({ id: 'a', title: 'A', siteMemberId: 'member' }));
  expect(mock.user.isLoggedIn).toBe(true);
  expect(mock.system.app.select({ steward: () => 'steward' })).toBe('steward');
  expect(mock.businesses.map.a).toMatchObject({ title: 'A', siteMemberId: 'member' });
  // Applying even an empty document must fail with a message that contains 'mockMode'.
  expect(() => mock.__onAppStateChange({})).toThrow('mockMode');
});
