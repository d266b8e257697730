/*
 * Compares the events that reach the test engine with the exact fields expected, so an extra field
 * fails a test as well.
 */
import { startTestEngine } from '@vop/engine';
import { beforeEach, expect, test } from 'vitest';
import { BiLogger } from './BiLogger.ts';

let events: unknown[];

beforeEach(() => {
  events = startTestEngine().events;
});

test('a reply is reported without what is personal or secret, and stays whole', () => {
  // Of these fields only `guid` may appear in the event.
  const payload = { guid: '1', email: 'a@b.c', userBName: 'Olive', uaToken: 'one', twoFAToken: 'two' };
  const value = { success: false, errorCode: 8000, payload };
  BiLogger.reportServerResponse({ value, requestId: 'id', msid: 'shop' });
  expect(events).toEqual([
    {
      evid: 507,
      inviteId: null,
      origin: 'login',
      requestId: 'id',
      msid: 'shop',
      value: { success: false, errorCode: 8000, payload: { guid: '1' } },
    },
  ]);
  // The sign-in still needs the token after logging, so the fields must be removed from a copy.
  expect(payload.twoFAToken).toBe('two');
});

test('a social sign-in is reported to both sources', () => {
  BiLogger.logSocialLoginSuccess({ loginType: 'google', isSignUp: true });
  // `msid` is null because a social sign-in passes no business.
  const event = { evid: 142, socialNetwork: 'google', context: 'signup', msid: null };
  expect(events).toEqual([
    { ...event, src: 6, view: 'native' },
    { ...event, type: 'social' },
  ]);
});
