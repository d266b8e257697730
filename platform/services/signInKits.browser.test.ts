/*
 * Signs in with the Google, Apple and Facebook kits against a fake server. A sign-in waits for a
 * button, so each test starts it, presses the button and only then awaits the result.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { phone } from '../phone.ts';
import { appleKit, facebookKit, googleKit } from './signInKits.ts';

const account = { id: '7', name: 'Ada King Lovelace', email: 'ada@example.com' };

afterEach(async () => {
  vi.unstubAllGlobals();
  await phone?.reset();
});

function mockAccounts() {
  // Requests without `init` get the account list. Others get a token made of their URL and body,
  // so comparing the token also checks what was sent.
  const respond = vi.fn(async (url: string, init?: RequestInit) =>
    Response.json(init ? { token: `${url} ${init.body}` } : [account]),
  );
  vi.stubGlobal('fetch', respond);
}

const press = (name: string) => page.getByRole('button', { name }).click();

test('returns the token of the chosen account', async () => {
  mockAccounts();
  const google = googleKit.signIn();
  await press(account.email);
  const token = '/providers/google/token {"id":"7"}';
  expect(await google).toEqual({ user: account, idToken: token, serverAuthCode: token });

  const apple = appleKit.authenticate();
  await press(account.email);
  // The name is split at its first space, so the last name keeps both remaining words.
  expect(await apple).toMatchObject({ user: '7', firstName: 'Ada', lastName: 'King Lovelace' });

  const facebook = facebookKit.logIn([]);
  await press(account.email);
  expect(await facebook).toEqual({ isCancelled: false });
  const callback = vi.fn();
  const manager = facebookKit.createRequestManager();
  manager.addRequest({ path: '/me', fields: 'email,name,id', callback });
  manager.start();
  // Nothing is awaited after `start`, so the callback must have run by the time it returns.
  expect(callback).toHaveBeenCalledWith(undefined, account);
});

test.each(['Cancel', 'Fail'])('"%s" returns no account', async (button) => {
  mockAccounts();
  // The expectation is attached before the press, so the rejection is already handled when it
  // occurs.
  const google = expect(googleKit.signIn()).rejects.toThrow();
  await press(button);
  await google;
  const facebook = facebookKit.logIn([]).catch(() => 'failed');
  await press(button);
  // Facebook's kit resolves with a flag on cancel and rejects only on failure, while Google's
  // rejects in both cases.
  expect(await facebook).toEqual(button === 'Cancel' ? { isCancelled: true } : 'failed');
});
