/*
 * Runs the sign-in services against a local server and a test engine, and checks their results,
 * the requests they send and whether the app is opened. `beforeEach` creates a new server and
 * engine and stubs `fetch`, so no session or request carries over between tests. A completed
 * sign-in shows up as a call of `handleDeepLink`. Helpers replace `fetch` or Google's sign-in
 * during a test to simulate lost responses and chosen accounts.
 */
import { inspect } from 'node:util';
import { type Hosts, setHosts, startTestEngine } from '@vop/engine';
import { createLocalServer, type LocalServer } from '@vop/local-server';
import { deviceStorage, googleKit, sealedStorage } from '@vop/platform';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { loginService } from './loginService.ts';
import { loginWithMagicLink } from './magicLinks.ts';

const origin = 'http://local.test';
const shop = '5b1e55aa-0000-4000-8000-000000000001';

let server: LocalServer;
/** The paths of all requests. */
let requests: string[];
/** Everything that was written to the console. */
let logs: unknown[];
let services: ReturnType<typeof startTestEngine>;
/**
 * Takes the place of the engine's method that opens the app. `reports()` counts its calls.
 */
const handleDeepLink = vi.fn();

/**
 * Turns names into the engine's feature flags: 'GrowthUseNewAuth' becomes the key
 * `specs.vhk.GrowthUseNewAuth` with the string 'true'.
 */
const setExperiments = (...names: string[]) =>
  services.engineState.__onAppStateChange({
    featureConfig: Object.fromEntries(names.map((name) => [`specs.vhk.${name}`, 'true'])),
  });

beforeEach(async () => {
  server = await createLocalServer();
  requests = [];
  logs = [];
  // The mock is shared by all tests, so old calls and a rejection set by a test must be dropped
  // here.
  handleDeepLink.mockReset();
  services = startTestEngine({ methods: { 'core.handleDeepLink': handleDeepLink } });
  // All hosts share one origin, so the `fetch` stub can cut it off by its length and record just
  // the path.
  setHosts({ users: origin, apps: origin, account: origin } as Hosts);

  // Keeps the session between requests. From 'a=1; Path=/' it stores 'a=1', and a response without
  // the header leaves the stored cookie as it is.
  let cookie = '';
  vi.stubGlobal('fetch', async (url: string, init: RequestInit) => {
    requests.push(url.slice(origin.length));
    const response = await server.app.request(url, { ...init, headers: { ...init.headers, Cookie: cookie } });
    cookie = response.headers.get('Set-Cookie')?.split(';')[0] ?? cookie;
    return response;
  });
  // The output is collected instead of printed, so that the last test can search it for secrets.
  for (const level of ['log', 'warn', 'error'] as const) {
    vi.spyOn(console, level).mockImplementation((...parts) => void logs.push(parts));
  }
});

// Puts back the console and `googleKit.signIn`. The stubbed `fetch` is replaced by the next
// `beforeEach`.
afterEach(() => vi.restoreAllMocks());

/**
 * The address starts with a space, so these sign-ins also cover untrimmed input. `more` is spread
 * last and can replace the right password.
 */
const as = (name: string, more?: object) => ({ email: ` ${name}@example.com`, password: server.password, ...more });
const reports = () => handleDeepLink.mock.calls.length;

test('signs in with one request and reports it once', async () => {
  const result = await loginService.loginEmail(as('owner'));
  expect(result).toMatchObject({ success: true, errorCode: 0, isUserVerified: true });
  expect(requests).toEqual(['/hubkit/auth/sign-in']);
  expect(reports()).toBe(1);
});

test.each([
  { name: 'owner', password: 'wrong', errorCode: 9960 },
  { name: 'nobody', errorCode: 9960 },
  { name: 'blocked', errorCode: 9969 },
  { name: 'captcha', errorCode: 9981 },
  { name: 'captcha', recaptchaResponse: 'forged', errorCode: 9982 },
  { name: 'reset', errorCode: 9986 },
  { name: 'unconfirmed', errorCode: 9996 },
  { name: 'twofactor', errorCode: 8000, payload: { phoneHint: '•••• 0142' } },
  { name: 'student', errorCode: 9000 },
])('$name is refused with $errorCode and stays signed out', async ({ name, errorCode, payload, ...more }) => {
  // `more` holds what a row has besides its name, code and payload, such as `password: 'wrong'`.
  const result = await loginService.loginEmail(as(name, more));
  expect(result).toMatchObject({ success: false, errorCode, ...(payload && { payload }) });
  expect(reports()).toBe(0);
  // Matters most for the student: the server accepts that account, so its session must have been
  // closed again.
  expect(server.state.sessions.size).toBe(0);
});

test('signs up, and returns an error if the address is taken', async () => {
  expect(await loginService.signup(as('fresh'))).toMatchObject({ success: true, isUserVerified: false });
  expect(reports()).toBe(1);
  // The password has to differ. The same address and password would count as a repeated request
  // and succeed, as the next test shows.
  const taken = await loginService.signup(as('fresh', { password: 'another' }));
  expect(taken).toMatchObject({ success: false, errorCode: 9971 });
  expect(requests).toHaveLength(2);
});

/** The server handles the next request, but its response is lost. */
function loseNextResponse() {
  const send = fetch;
  vi.stubGlobal('fetch', async (...request: Parameters<typeof fetch>) => {
    // Put back first, so that one response is lost and later requests work. `send` still stores
    // the cookie, because it finishes before the error is thrown.
    vi.stubGlobal('fetch', send);
    await send(...request);
    throw new Error('The connection was reset');
  });
}

test('a sign-up or a code succeeds when it is sent again after a lost response', async () => {
  loseNextResponse();
  expect(await loginService.signup(as('fresh'))).toMatchObject({ errorCode: 30000 });
  expect(await loginService.signup(as('fresh'))).toMatchObject({ success: true });

  const { payload } = await loginService.loginEmail(as('twofactor'));
  // The server's outbox holds the messages it has sent, and the newest one contains the code.
  const { code } = server.state.outbox.at(-1)!;
  loseNextResponse();
  expect(await loginService.loginWith2FA(code!, payload!.twoFAToken!)).toMatchObject({ success: false });
  expect(await loginService.loginWith2FA(code!, payload!.twoFAToken!)).toMatchObject({ success: true });
  // One for the repeated sign-up and one for the repeated code. The attempts without a response
  // didn't open the app.
  expect(reports()).toBe(2);
});

test('every sign-in method returns "no connection" if there is no response', async () => {
  vi.stubGlobal('fetch', () => Promise.reject(new Error('gone')));
  const failure = { errorCode: 30000 };
  expect(await loginService.loginEmail(as('owner'))).toMatchObject(failure);
  expect(await loginService.signup(as('fresh'))).toMatchObject(failure);
  expect(await loginWithMagicLink('passport')).toMatchObject(failure);
  // A password reset has another shape of result: the failure is nested in `response`, beside `ok:
  // false`.
  expect(await loginService.resetPassword('owner@example.com')).toMatchObject({ ok: false, response: failure });
  expect(reports()).toBe(0);
});

test('a two-factor account requires the right code', async () => {
  const { payload } = await loginService.loginEmail(as('twofactor'));
  const token = payload!.twoFAToken!;
  expect(await loginService.loginWith2FA('wrong', token)).toMatchObject({ success: false, errorCode: 9975 });
  expect(reports()).toBe(0);
  await loginService.resend2FAToken(token);
  // The code comes from the newest message, and the same token still works after a wrong code and
  // a resend.
  expect(await loginService.loginWith2FA(server.state.outbox.at(-1)!.code!, token)).toMatchObject({ success: true });
  expect(reports()).toBe(1);
});

/** Simulates the provider's window, where the user chooses an account. Without an id, the user closes it. */
function chooseGoogleAccount(id?: string, email = '') {
  vi.spyOn(googleKit, 'signIn').mockImplementation(async () => {
    if (!id) throw new Error('canceled');
    // Asks the server directly instead of through `fetch`, so this request isn't recorded in
    // `requests`.
    const response = await server.app.request('/providers/google/token', {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ id }),
    });
    const { token } = (await response.json()) as { token: string };
    return { user: { id, email, name: '' }, idToken: token, serverAuthCode: token };
  });
}

async function signInWithGoogle(businessId?: string) {
  // Receives the address and a `relogin` function if the account's password is needed to go on.
  const askPassword = vi.fn();
  const result = await loginService.signInWithProvider('google', { businessId }, askPassword);
  return { result, askPassword };
}

test('a Google account signs in to a new or linked account', async () => {
  for (const id of ['new', 'linked']) {
    chooseGoogleAccount(id);
    expect((await signInWithGoogle()).result).toMatchObject({ success: true, errorCode: 0 });
  }
  // One for each id, since the count isn't reset within the loop.
  expect(reports()).toBe(2);
});

test('a Google account with the address of an existing account requires its password', async () => {
  chooseGoogleAccount('owner', 'owner@example.com');
  const { result, askPassword } = await signInWithGoogle();
  // There is no result yet, because the sign-in continues through `relogin`.
  expect(result).toBeUndefined();
  const { email, relogin } = askPassword.mock.calls[0]![0];
  expect(email).toBe('owner@example.com');
  expect(await relogin('wrong')).toEqual({ errorCode: 9960 });
  // The password is right but the signal is already aborted, so the result says that the user has
  // left and the app stays closed.
  expect(await relogin(server.password, AbortSignal.abort())).toMatchObject({ hasLeft: true });
  expect(reports()).toBe(0);
  expect(await relogin(server.password)).toMatchObject({ success: true, errorCode: 0 });
  expect(reports()).toBe(1);
});

test("closing Google's window cancels the sign-in", async () => {
  chooseGoogleAccount();
  expect((await signInWithGoogle()).result).toBeUndefined();
  // Without a Google token there is nothing to send to the server.
  expect(requests).toEqual([]);
});

test("an invite's business must be connected first, with every sign-in method", async () => {
  const member = server.state.members[0]!;
  const unconnected = { success: true, shouldConnectUser: true, onVerifySuccess: expect.any(Function) };

  expect(await loginService.loginEmail(as('both', { businessId: shop }))).toMatchObject(unconnected);
  // The same member gets the address of each new account before it signs in, so that every account
  // meets an existing member of the shop.
  member.email = 'fresh@example.com';
  expect(await loginService.signup(as('fresh', { businessId: shop }))).toMatchObject({
    ...unconnected,
    isUserVerified: false,
  });
  member.email = 'new@example.com';
  chooseGoogleAccount('new');
  const { result } = await signInWithGoogle(shop);
  expect(result).toMatchObject({ ...unconnected, isUserVerified: true });
  // Three sign-ins have succeeded, but none may open the app before the business is connected.
  expect(reports()).toBe(0);

  expect(await loginService.connectSiteMember(shop)).toMatchObject({ success: true });
  // Resumes the Google sign-in that was held back, which now opens the app once.
  await result!.onVerifySuccess!();
  expect(reports()).toBe(1);
});

test('reports a failure of the engine after the sign-in', async () => {
  handleDeepLink.mockRejectedValue(new Error('no state'));
  // The email sign-in rejects with the engine's error, while the provider sign-in below returns it
  // as a result with a description and no code.
  await expect(loginService.loginEmail(as('owner'))).rejects.toThrow('no state');
  chooseGoogleAccount('new');
  expect((await signInWithGoogle()).result).toMatchObject({ errorCode: undefined, errorDescription: 'no state' });
});

// Covers all four combinations of the two experiments.
test.each([[], ['GrowthUseNewAuth'], ['GrowthDeprecateOldLogin'], ['GrowthUseNewAuth', 'GrowthDeprecateOldLogin']])(
  'sends one confirmation email with the experiments %s %s',
  async (...experiments) => {
    setExperiments(...experiments);
    // The older module only forwards the request to this one if both experiments are on.
    const sendAsOldModule = ({ email }: { email: string }) =>
      experiments.length === 2
        ? loginService.sendConfirmationEmail(email)
        : fetch(`${origin}/user/sendVerifyEmailHubKitWeb?email=${email}`, {}).then(() => ({ ok: true }));
    // The registered function returns the method itself, hence a function within a function.
    engine.moduleRegistry.__registerMethod('login.sendEmailConfirmation', () => sendAsOldModule);
    expect(await loginService.sendConfirmationEmail('unconfirmed@example.com')).toMatchObject({ ok: true });
    // An empty list would mean that neither module sent the email, and two entries that both did.
    expect(server.state.outbox.map(({ kind }) => kind)).toEqual(['confirm']);
  },
);

test('sends a delayed registration event once', async () => {
  const log = vi.fn();
  engine.moduleRegistry.__registerMethod('invites.logBranchEvent', () => log);
  setExperiments('LogBranchRegistrationDelayed');
  await loginService.signup(as('fresh'));
  // With the experiment on, the sign-up just stores that a report is pending.
  expect(log).not.toHaveBeenCalled();
  await loginService.reportRegistrationEventDelayed('user');
  // The first call has cleared the pending mark, so this one sends nothing.
  await loginService.reportRegistrationEventDelayed('user');
  expect(log.mock.calls).toEqual([['COMPLETE_REGISTRATION', { overrideIdentity: 'user' }]]);
});

test('neither passwords nor tokens are logged or stored', async () => {
  await loginService.loginEmail(as('owner', { password: 'wrong-secret' }));
  const { payload } = await loginService.loginEmail(as('twofactor'));
  await loginService.signup(as('fresh'));
  chooseGoogleAccount('owner', 'owner@example.com');
  const { askPassword } = await signInWithGoogle();
  const { relogin } = askPassword.mock.calls[0]![0];
  // From here on requests fail, so the password and the two-factor token also pass through the
  // error handling.
  vi.stubGlobal('fetch', () => Promise.reject(new Error('gone')));
  await relogin(server.password);
  await loginService.loginWith2FA('123456', payload!.twoFAToken!);

  const stored = await Promise.all(
    [deviceStorage, sealedStorage].map(async (store) => store.getMany(await store.getAllKeys())),
  );
  // `depth: null` and `showHidden` also reveal deeply nested values and properties that aren't
  // enumerable, such as an error's message.
  const traces = inspect([logs, services.events, stored], { depth: null, showHidden: true });
  for (const secret of ['wrong-secret', server.password, payload!.twoFAToken!]) expect(traces).not.toContain(secret);
});
