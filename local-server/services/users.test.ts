/*
 * Tests signing in by password, social provider, emailed link and two-factor code, through
 * requests to a complete local server. Each test gets a new server and client, so accounts,
 * failure counts and sessions don't carry over. The client carries the session cookie from one
 * request to the next, while the helpers read the server's state directly for what a user would
 * find in a message. Most checks compare the numeric error code and then ask a protected route
 * whether a session exists.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { createLocalServer, type LocalServer } from './app.ts';
import { createClient } from './testing.ts';

/**
 * The password that the server is created with. signIn sends it unless a test passes another one.
 */
const password = 'correct horse';
let server: LocalServer;
let client: ReturnType<typeof createClient>;

beforeEach(async () => {
  server = await createLocalServer({ password });
  client = createClient(server);
});
// Undoes the clock change of the login link test, even if that test fails halfway.
afterEach(() => vi.useRealTimers());

/**
 * `fields` comes last, so a case can replace the password or add form fields.
 */
const signIn = (name: string, fields: Record<string, string> = {}) =>
  client.form('/hubkit/auth/sign-in', { email: `${name}@example.com`, password, ...fields });
const firstSite = () => server.state.businesses[0]!.record.businessId;
const lastMessage = () => server.state.outbox.at(-1)!;
/**
 * Uses whichever cookie the client holds now. The request counts as using the session, which
 * matters for the tests about replaced sessions.
 */
const isSignedIn = async () => (await client.request('/_api/account-settings-server/users')).status === 200;

/**
 * Gets a valid answer the way a page would: it loads the captcha page and takes the response from
 * the address that the page leads to.
 */
async function solveCaptcha() {
  const page = await (await client.request('/services/third-party/mobile-captcha/0.19/captcha.html')).text();
  const address = /https:\/\/captcha-done\.invalid\/\?response=([^"]+)/.exec(page)![1]!;
  // Pluses stand for spaces in a query. They have to be replaced before decoding, or an encoded
  // plus (%2B) would become a space too.
  return decodeURIComponent(address.replaceAll('+', ' '));
}

describe('sign-in with a password', () => {
  it.each([
    ['owner', {}, 0],
    [' OWNER', {}, 0],
    ['student', {}, 0],
    ['owner', { password: 'wrong' }, 9960],
    ['nobody', {}, 9960],
    ['nopassword', {}, 9960],
    ['member', {}, 9960],
    ['captcha', {}, 9981],
    ['captcha', { 'recaptchaParams.recaptcha_response_field': 'ok +made up' }, 9982],
    ['blocked', {}, 9969],
    ['reset', {}, 9986],
    ['unconfirmed', {}, 9996],
    ['twofactor', {}, 8000],
    ['fresh', { overrideLocale: 'en' }, 0],
    ['fresh', { overrideLocale: 'en', password: 'short' }, -15007],
    ['owner', { overrideLocale: 'en' }, 0],
    ['owner', { overrideLocale: 'en', password: 'another' }, 9971],
    ['twofactor', { overrideLocale: 'en' }, 8000],
    ['no address', { overrideLocale: 'en' }, 9971],
  ])('%s %j returns error code %d', async (name, fields, errorCode) => {
    expect(await signIn(name, fields)).toMatchObject({ errorCode, success: errorCode === 0 });
    // Only code 0 may leave a session behind. Code 8000 asks for a two-factor code, so it must not
    // open one yet.
    expect(await isSignedIn()).toBe(errorCode === 0);
  });

  it('keeps the previous session until the new one is used', async () => {
    await signIn('owner');
    const previous = client.cookie;
    await signIn('student');
    const next = client.cookie;
    // The order matters: the previous session still works at first, using the next one ends it,
    // and the third step sees that it is gone.
    for (const [cookie, isOpen] of [
      [previous, true],
      [next, true],
      [previous, false],
    ] as const) {
      client.cookie = cookie;
      expect(await isSignedIn()).toBe(isOpen);
    }
  });

  it('ends sessions that were replaced before they were used', async () => {
    const cookies = [];
    for (const name of ['owner', 'student', 'both']) {
      await signIn(name);
      // Puts the newest cookie first, so the loop below uses the last session before the older
      // ones.
      cookies.unshift(client.cookie);
    }
    for (const cookie of cookies) {
      client.cookie = cookie;
      // Using the newest session ends the whole chain, including the middle one, which was never
      // used itself.
      expect(await isSignedIn()).toBe(cookie === cookies[0]);
    }
  });

  it('requires a captcha after three failures in a row, and accepts each answer once', async () => {
    for (let time = 0; time < 3; time++) await signIn('owner', { password: 'wrong' });
    // Even the right password is refused now, since the captcha check comes before the password
    // check.
    expect(await signIn('owner')).toMatchObject({ errorCode: 9981 });
    const answer = { 'recaptchaParams.recaptcha_response_field': await solveCaptcha() };
    // Code 9960 instead of 9982 shows that the captcha was accepted and only the password failed.
    // That attempt used up the answer, so the next one gets 9982 despite the right password.
    expect(await signIn('owner', { ...answer, password: 'wrong' })).toMatchObject({ errorCode: 9960 });
    expect(await signIn('owner', answer)).toMatchObject({ errorCode: 9982 });
  });

  it('creates an account for a site member, connected to the site', async () => {
    const site = { metaSiteId: firstSite() };
    expect(await signIn('member', { ...site, password: 'wrong' })).toMatchObject({ errorCode: 9984 });
    // The new account takes over the member's password, but its address starts unconfirmed, hence
    // UNVERIFIED.
    expect(await signIn('member', site)).toMatchObject({ errorCode: 0, payload: { mailStatus: 'UNVERIFIED' } });
    const status = await client.get(`/vop-sm/api/hubkit/connectionStatus/?metaSiteId=${firstSite()}`);
    expect(status.payload).toEqual({ status: 'CONNECTED' });
  });

  it('connects an account to its membership', async () => {
    const site = { metaSiteId: firstSite() };
    // A function, because the status is read again after connecting.
    const status = async () =>
      (await client.get(`/vop-sm/api/hubkit/connectionStatus/?metaSiteId=${firstSite()}`)).payload?.status;
    expect(await client.form('/vop-sm/api/hubkit/connectWithSession', site)).toMatchObject({ errorCode: 9983 });
    await signIn('both');
    // "both" has an account, so the sign-in uses that and leaves the membership alone.
    expect(await status()).toBe('NOT_CONNECTED');
    const wrong = { ...site, password: 'wrong' };
    expect(await client.form('/vop-sm/api/hubkit/connect', wrong)).toMatchObject({ errorCode: 9984 });
    // The session is enough here, without the password that the route above checks.
    expect(await client.form('/vop-sm/api/hubkit/connectWithSession', site)).toMatchObject({ errorCode: 0 });
    expect(await status()).toBe('CONNECTED');
  });
});

describe('social sign-in', () => {
  const routes = {
    google: ['/hubkit/social/sign-in/google?', 'id_token'],
    facebook: ['/hubkit/social/sign-in/extendedFacebook?', 'access_token'],
    apple: ['/hubkit/api/social/sign-in/apple', 'identityToken'],
  } as const;

  // Gets a token from the provider's route, then posts it to the sign-in route. The sign-in takes
  // the address from the token, not from the `email` field sent here. `fields` comes last, so a
  // case can replace the token itself, as "made up" does.
  async function socialSignIn(provider: keyof typeof routes, id: string, fields = {}) {
    const { token } = await (await client.json('POST', `/providers/${provider}/token`, { id })).json();
    const [path, field] = routes[provider];
    return client.form(path, { [field]: token, email: 'starter@example.com', overrideLocale: 'en', ...fields });
  }

  // "new" has no account yet and "linked" has one without a password, so both succeed at once.
  // "owner" has to send the account's password before the first link, and "private" gives no
  // address to create an account with.
  it.each([
    ['google', 'new', {}, { errorCode: 0, action: 'register' }],
    ['facebook', 'linked', {}, { errorCode: 0, action: 'login' }],
    ['apple', 'owner', {}, { errorCode: 9967 }],
    ['apple', 'owner', { password: 'wrong' }, { errorCode: 9960 }],
    ['apple', 'owner', { password }, { errorCode: 0, action: 'login' }],
    ['google', 'private', {}, { errorCode: 9971 }],
    ['google', 'new', { id_token: 'made up' }, { errorCode: 9975 }],
  ] as const)('%s, account "%s" %j', async (provider, id, fields, answer) => {
    expect(await socialSignIn(provider, id, fields)).toMatchObject(answer);
    expect(await isSignedIn()).toBe(answer.errorCode === 0);
  });

  it('recognizes a linked account', async () => {
    await socialSignIn('google', 'owner', { password });
    // Without the link stored by the first sign-in, the missing password would give 9967.
    expect(await socialSignIn('google', 'owner')).toMatchObject({ action: 'login' });
  });
});

describe('links and codes in messages', () => {
  it('set a new password, once', async () => {
    await signIn('owner');
    await client.form('/_api/vop-html-login-webapp/auth/m/forgotPassword', { email: 'owner@example.com' });
    const { link } = lastMessage();
    const save = (chosen: string) =>
      client.request(link!, { method: 'POST', body: new URLSearchParams({ password: chosen }).toString() });
    // Neither a password that is too short nor opening the page uses up the link or ends the
    // session. Only the first accepted password does both.
    await save('short');
    await client.request(link!);
    expect(await isSignedIn()).toBe(true);
    await save('chosen first');
    await save('chosen later');
    expect(await isSignedIn()).toBe(false);
    // The second choice was refused because the link had been used, so the first one stays in
    // force.
    expect(await signIn('owner', { password: 'chosen later' })).toMatchObject({ errorCode: 9960 });
    expect(await signIn('owner', { password: 'chosen first' })).toMatchObject({ errorCode: 0 });
  });

  it('confirm an address', async () => {
    expect(await client.get('/user/sendVerifyEmailHubKitWeb?email=nobody%40example.com')).toMatchObject({
      errorCode: 9966,
    });
    await client.get('/user/sendVerifyEmailHubKitWeb?email=unconfirmed%40example.com');
    await client.request(lastMessage().link!);
    // Opening the link with GET confirms nothing. It takes the POST below.
    expect(await signIn('unconfirmed')).toMatchObject({ errorCode: 9996 });
    await client.request(lastMessage().link!, { method: 'POST' });
    expect(await signIn('unconfirmed')).toMatchObject({ payload: { mailStatus: 'VERIFIED_OPT_IN' } });
  });

  it('log in, once and for 15 minutes', async () => {
    const status = await client.get('/auth/status/?email=nopassword%40example.com');
    const { userId, hasPassword } = status.payload.userAuthStatus;
    expect(hasPassword).toBe(false);
    const send = async (body: object) => (await client.json('POST', '/clubs/api/v1/users/login/send', body)).json();
    expect(await send({ userId: 'nobody' })).toHaveProperty('error');
    expect(await send({ userId })).toEqual({});
    const { passportId, encryptedToken } = lastMessage();
    const followed = await client.request(`/auth/hubkit/magiclink/${passportId}`, {
      headers: { 'Sec-Fetch-Mode': 'navigate' },
    });
    // Opening the link as a page in a browser gives 404 and no session. It also leaves the token
    // unused, so the request below can still sign in.
    expect([followed.status, server.state.sessions.size]).toEqual([404, 0]);
    expect(await client.get(`/auth/hubkit/magiclink/${passportId}`)).toMatchObject({ payload: { guid: userId } });
    expect(await client.get(`/auth/hubkit/magiclink/${passportId}`)).toMatchObject({ errorCode: 9975 });

    await send({ encryptedToken });
    // Without fake timers, this changes only the date. 16 minutes is just past the lifetime of 15.
    vi.setSystemTime(Date.now() + 16 * 60 * 1000);
    expect(await client.get(`/auth/hubkit/magiclink/${lastMessage().passportId}`)).toMatchObject({ errorCode: 9975 });
  });

  it('complete a two-factor sign-in, even twice if the response was lost, but not after five wrong codes', async () => {
    const verify = (code: string, twoFAToken: string) =>
      client.form('/auth/m/verifycodeandlogin', { code, twoFAToken, rememberMe: 'true' });
    const { twoFAToken } = (await signIn('twofactor')).payload;
    const first = lastMessage().code!;
    await client.form('/auth/m/resend2facode', { twoFAToken });
    const code = lastMessage().code!;
    // Two random codes can be equal, and then the first one would rightly be accepted.
    if (first !== code) expect(await verify(first, twoFAToken)).toMatchObject({ errorCode: 9975 });
    for (let time = 0; time < 2; time++) expect(await verify(code, twoFAToken)).toMatchObject({ errorCode: 0 });

    // A new token has its own count, so the wrong code above doesn't matter here.
    const second = (await signIn('twofactor')).payload.twoFAToken;
    for (let time = 0; time < 5; time++) await verify('wrong', second);
    expect(await verify(lastMessage().code!, second)).toMatchObject({ errorCode: 9975 });
    // After the fifth wrong code, the same token can't get a new code either, which would
    // otherwise allow more guesses.
    expect(await client.form('/auth/m/resend2facode', { twoFAToken: second })).toMatchObject({ errorCode: 9975 });
  });
});
