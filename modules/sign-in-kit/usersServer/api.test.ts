import { beforeEach, expect, test, vi } from 'vitest';
import { createUsersServerApi } from './api.ts';
import { createUsersServerHttp } from './http.ts';

const http = createUsersServerHttp();
const api = createUsersServerApi({
  http,
  getHosts: () => ({ users: 'https://users', apps: 'https://apps', account: 'https://account' }),
  loginLinkMail: () => ({ fields: { mediaId: 1 }, query: '?metaSiteId=shop' }),
});

const request = vi.fn<(url: string, init: { method: string; headers: object; body?: string }) => Promise<Response>>();
const respond = (body: unknown) => request.mockResolvedValue(Response.json(body));

beforeEach(() => {
  vi.stubGlobal('fetch', request);
  vi.spyOn(console, 'log').mockImplementation(() => {});
  request.mockReset();
  http.PX_TOKEN = undefined;
});

const social = 'accept=json&orgDocID=vop-app&rememberMe=true&sendEmail=false&sendMail=false';

test.each([
  {
    call: () => api.performEmailLogin({ email: 'a+b@c.d', password: ' p&w ', metaSiteId: undefined }),
    sent: `POST https://users/hubkit/auth/sign-in ${social}&email=a%2Bb%40c.d&password=%20p%26w%20`,
  },
  {
    call: () => api.performGoogleLogin({ id: '1', email: 'a@b.c', idToken: 'token' }, 'nb'),
    sent: `POST https://users/hubkit/social/sign-in/google? ${social}&id_token=token&redirectUri=&overrideLocale=nb`,
  },
  {
    call: () => api.performFacebookLogin({ token: 'token', userId: '1', password: 'secret', metaSiteId: 'shop' }, 'en'),
    sent: `POST https://users/hubkit/social/sign-in/extendedFacebook? ${social}&access_token=token&user_id=1&password=secret&metaSiteId=shop&overrideLocale=en`,
  },
  {
    call: () => api.performAppleLogin({ user: '1', identityToken: 'token' }, 'en'),
    sent: `POST https://users/hubkit/api/social/sign-in/apple ${social}&user=1&identityToken=token&overrideLocale=en`,
  },
  { call: () => api.getEmailStatus('a@b.c'), sent: 'GET https://users/auth/status/?email=a%40b.c ' },
  {
    call: () => api.connectSiteMember({ metaSiteId: 'shop' }),
    sent: 'POST https://users/vop-sm/api/hubkit/connectWithSession metaSiteId=shop',
  },
  {
    call: () => api.connectSiteMember({ metaSiteId: 'shop', password: 'secret' }),
    sent: 'POST https://users/vop-sm/api/hubkit/connect metaSiteId=shop&password=secret',
  },
  { call: () => api.isUserEmailVerified(), sent: 'GET https://account/_api/account-settings-server/users ' },
  {
    call: () => api.sendLoginMagicLinkEmail({ encryptedToken: 'token' }),
    sent: 'POST https://apps/clubs/api/v1/users/login/send?metaSiteId=shop {"encryptedToken":"token","mediaId":1}',
  },
  { call: () => api.useMagicLink('../a?b'), sent: 'GET https://users/auth/hubkit/magiclink/..%2Fa%3Fb ' },
  {
    call: () => api.verify2FACode('123456', 'token'),
    sent: 'POST https://users/auth/m/verifycodeandlogin code=123456&twoFAToken=token&rememberMe=true',
  },
])('sends $sent', async ({ call, sent }) => {
  respond({});
  await call();
  expect(request.mock.calls.map(([url, { method, body = '' }]) => `${method} ${url} ${body}`)).toEqual([sent]);
});

test("sends the bot protection's token with every POST, but with no GET", async () => {
  respond({});
  http.PX_TOKEN = 'px';
  await api.sendLoginMagicLinkEmail({ userId: '1' });
  await api.logout();
  expect(request.mock.calls.map(([, { headers }]) => 'x-px-access-token' in headers)).toEqual([true, false]);
});

test.each([
  { payload: { userAuthStatus: { userId: '1' } }, status: 'VOP_USER' },
  { payload: { userAuthStatus: { userId: '' }, memberAuthStatus: { memberId: '2' } }, status: 'SITE_MEMBER' },
  { payload: { userAuthStatus: { userId: '1' }, memberAuthStatus: { memberId: '2' } }, status: 'VOP_AND_SITE_MEMBER' },
  { payload: { userAuthStatus: {} }, status: 'NO_VOP_NO_SITE_MEMBER' },
  { payload: {}, errorCode: 30000 },
])('reads $payload as $status', async ({ payload, ...result }) => {
  respond({ success: true, payload });
  expect(await api.getEmailStatus('a@b.c')).toMatchObject(result);
});

test.each([
  { name: 'performEmailLogin', result: { success: false, errorCode: 30000, errorDescription: 'Error: gone' } },
  { name: 'getEmailStatus', result: { success: false, errorCode: 30000, errorDescription: 'Error: gone' } },
  { name: 'shouldConnectUser', result: { errorCode: 30000, errorDescription: 'Error: gone' } },
  { name: 'isUserEmailVerified', result: { errorCode: 30000, errorDescription: 'Error: gone' } },
  { name: 'forgotPassword', result: { ok: false, response: { errorCode: 30000 }, error: new Error('gone') } },
  { name: 'sendConfirmationEmail', result: { ok: false, response: { errorCode: 30000 } } },
  { name: 'verify2FACode', result: { success: false } },
  { name: 'logout', result: { error: new Error('gone') } },
] as const)('$name returns an error if there is no response', async ({ name, result }) => {
  request.mockRejectedValue(new Error('gone'));
  expect(await (api[name] as (argument: unknown) => Promise<unknown>)({})).toEqual(result);
});

test("doesn't report success for an HTML page instead of JSON", async () => {
  request.mockImplementation(async () => new Response('<html>'));
  expect(await api.useMagicLink('1')).toEqual({});
  expect(await api.resend2FAToken('token')).toEqual({ success: false });
  expect(await api.forgotSitePassword('a@b.c', 'shop', 'members')).toMatchObject({ ok: false });
});

test.each([
  [200, {}, true],
  [200, { error: 'unknown user' }, false],
  [500, { message: 'out of order' }, false],
])('with the response %i %o, the login link was sent: %s', async (status, body, ok) => {
  request.mockResolvedValue(Response.json(body, { status }));
  expect(await api.sendLoginMagicLinkEmail({ userId: '1' })).toEqual({ ok, response: body });
});

test.each(['', '.', '..'])('refuses the login link "%s" without a request', async (passportId) => {
  expect(await api.useMagicLink(passportId)).toMatchObject({ success: false, errorCode: 30000 });
  expect(request).not.toHaveBeenCalled();
});
