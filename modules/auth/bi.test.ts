/*
 * Checks the analytics events by reading what the test engine has recorded, with a fresh engine
 * for each test. The expected numbers are written out, so a changed event id makes a test fail.
 */
import { startTestEngine } from '@vop/engine';
import { beforeEach, expect, test } from 'vitest';
import { BiLogger } from './bi.ts';

let events: unknown[];

beforeEach(() => {
  events = startTestEngine().events;
});

test('reports a response without personal or secret data, and returns it unchanged', async () => {
  const payload = { guid: '1', email: 'a@b.c', userBName: 'Olive', uaToken: 'one', twoFAToken: 'two' };
  const value = { success: false, errorCode: 8000, payload };
  expect(await BiLogger.reportRequest({ msid: 'shop' }, async () => value)).toBe(value);
  // The request id is only known at run time. It is read from the first event and then expected in
  // both, which proves that they share it.
  const [request] = events as { requestId: string }[];
  const event = { inviteId: null, origin: 'login', requestId: request!.requestId, msid: 'shop' };
  expect(events).toEqual([
    { evid: 502, ...event },
    { evid: 507, ...event, value: { success: false, errorCode: 8000, payload: { guid: '1' } } },
  ]);
  // The fields are left out of the logged copy only; the caller still needs them.
  expect(payload.twoFAToken).toBe('two');
});

test('reports a social sign-in to both sources', () => {
  BiLogger.logSocialLoginSuccess({ loginType: 'google', isSignUp: true });
  const event = { evid: 142, socialNetwork: 'google', context: 'signup', msid: null };
  expect(events).toEqual([
    { ...event, src: 6, view: 'native' },
    { ...event, type: 'social' },
  ]);
});
