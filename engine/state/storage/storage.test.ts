/*
 * Runs the installation id, the analytics session and the module storage against the platform's
 * storage areas. A restart is simulated by building a service again over the same storage, and
 * time passes only when a test sets the clock.
 */
import { deviceStorage } from '@vop/platform';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { initHubKitStorage, moduleStorage, resetHubKitStorage } from './moduleStorage.ts';
import { PersistenceService } from './PersistenceService.ts';
import { SessionIDService } from './SessionIDService.ts';
import { Store } from './Store.ts';

const persistenceService = new PersistenceService();
const newStore = () => Store.newStore({ persistenceService });

// Only the date is faked, so timers that the storage may use still run.
beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'] }));
afterEach(async () => {
  vi.useRealTimers();
  // The two calls clear different areas: the id and the session are in the device storage, module
  // items in the sealed storage.
  await deviceStorage.clear();
  await resetHubKitStorage();
});

test('keeps the installation id after a restart', async () => {
  const first = await newStore();
  expect((await newStore()).installationId).toBe(first.installationId);
  expect(await first.store.getInstallationId()).toBe(first.installationId);
});

describe('an analytics session', () => {
  const at = (time: string) => vi.setSystemTime(new Date(`2024-05-01T${time}`));

  // Age is rounded to minutes: 29:29 gives 29, which is below 30, but 29:30 gives 30 and ends the
  // session. The last case is only 10 minutes long but crosses midnight.
  test.each([
    { start: '10:00:00', later: '10:29:29', isSame: true },
    { start: '10:00:00', later: '10:29:30', isSame: false },
    { start: '23:50:00', later: '24:00:00', isSame: false },
  ])('of $start is the same at $later: $isSame', async ({ start, later, isSame }) => {
    at(start);
    const service = await SessionIDService.newSessionIDService({ persistenceService });
    const id = service.sessionID();
    at(later);
    // A second service has to read the session from storage, while the first one still has it in
    // memory. Both must agree.
    const restored = await SessionIDService.newSessionIDService({ persistenceService });
    expect(restored.sessionID() === id).toBe(isSame);
    expect(service.sessionID() === id).toBe(isSame);
  });
});

test('each module has its own area, whose items can expire', async () => {
  const chat = moduleStorage('chat');
  // The slash is encoded in the key, so this area doesn't lie under the prefix of `chat` and
  // survives `clearModule` below.
  const chatRooms = moduleStorage('chat/rooms');
  await chat.saveGlobal('key', { a: 1 });
  await chatRooms.saveGlobal('key', 2);
  await chat.saveByBusiness('b1', 'token', 'secret', { ttl: 0.5 });
  // A negative lifetime puts the expiry an hour into the past.
  await chat.saveByBusiness('b1', 'dead', 'secret', { ttl: -1 });
  expect(await chat.loadGlobal('key')).toEqual({ value: { a: 1 } });
  expect(await chat.loadGlobal('other')).toEqual({});
  expect(await chat.loadByBusiness('b1', 'token')).toEqual({ value: 'secret' });
  expect(await chat.loadByBusiness('b1', 'dead')).toEqual({});
  // Half an hour is 1,800,000 ms, so the clock now stands exactly at the expiry, which already
  // counts as expired.
  vi.setSystemTime(Date.now() + 1_800_000);
  expect(await chat.loadByBusiness('b1', 'token')).toEqual({});
  await initHubKitStorage();
  await chat.clearModule();
  expect(await chat.loadGlobal('key')).toEqual({});
  expect(await chatRooms.loadGlobal('key')).toEqual({ value: 2 });
});
