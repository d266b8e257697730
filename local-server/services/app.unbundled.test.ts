/*
 * Tests the assembled server from the outside, partly over a real port and partly in-process
 * through app.request. A new server before each test keeps sessions, rules and stored data from
 * leaking between tests. Tests that need a data folder or a built app create a second server of
 * their own. The network is used where a refused connection, a Host header or a real browser
 * matters.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { get, type IncomingMessage } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { gunzipSync } from 'node:zlib';
import { chromium } from 'playwright-core';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { browserArgs, browserPath } from '../../build/tests/browser.ts';
import { createLocalServer, type LocalServer } from './app.ts';
import { createClient } from './testing.ts';

let server: LocalServer;
beforeEach(async () => {
  server = await createLocalServer();
});
// Stopping a server that never started resolves at once, so tests that only use app.request can
// share this hook.
afterEach(() => server.stop());

it('refuses connections while stopped, and restarts with the same state and port', async () => {
  const origin = await server.start();
  // Changed directly in memory, so finding it in a response after the restart shows that the state
  // survived the stop.
  server.state.experiments.tried = true;
  await server.stop();
  await expect(fetch(origin)).rejects.toThrow();
  // Without an argument, start uses the port remembered from the first start, which is why the
  // origin has to be identical.
  expect(await server.start()).toBe(origin);
  const document = await (await fetch(`${origin}/app-state/api/v2/app`)).json();
  expect(document.featureConfig.tried).toBe('true');
});

it('works in memory if the database does not support the system, and logs a warning', async () => {
  // The server imports its database module dynamically inside createLocalServer, so a mock
  // registered this late still takes effect. With a static import at the top of app.ts, the module
  // would already be loaded.
  vi.doMock('libsql', () => {
    throw new Error('No binary');
  });
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const { app } = await createLocalServer({ dataDir: join(tmpdir(), 'never-made') });
  expect(warn).toHaveBeenCalledWith(expect.stringContaining('No database'));
  const body = new URLSearchParams({ email: 'fresh@example.com', password: 'secret', overrideLocale: 'en' });
  expect(await (await app.request('/hubkit/auth/sign-in', { method: 'POST', body })).json()).toMatchObject({
    success: true,
  });
  vi.doUnmock('libsql');
  vi.restoreAllMocks();
});

it('applies the first matching rule', async () => {
  const origin = await server.start();
  const ask = (path: string) => fetch(origin + path);
  // This rule and the next both match /m/signout. The earlier one wins, but its single use is
  // spent on the first request, so the second request falls through to the pattern and gets 503.
  server.force({ path: '/m/signout', times: 1, reply: { errorCode: 9990 } });
  const restore = server.force({ path: /^\/m\//, method: 'GET', reply: { status: 503 } });
  server.force({ path: '/about/privacy', delay: 1, reply: { status: 200, body: '<p>Later</p>' } });
  server.force({ path: '/lmon', reply: 'drop' });

  expect(await (await ask('/m/signout')).json()).toMatchObject({ success: false, errorCode: 9990 });
  const failed = await ask('/m/signout');
  // The rule gave only a status, so the body is the default one for forced replies.
  expect([failed.status, await failed.json()]).toEqual([503, { message: 'Forced' }]);
  // With the first rule used up and this one removed, the same path reaches the real sign-out
  // route again.
  restore();
  expect(await (await ask('/m/signout')).json()).toMatchObject({ success: true });
  expect(await (await ask('/about/privacy')).text()).toBe('<p>Later</p>');
  // A dropped connection has no response at all, so fetch rejects instead of returning a status.
  await expect(ask('/lmon')).rejects.toThrow();
});

// The last host begins with localhost but belongs to another domain. It gets 421 because the host
// pattern is anchored at both ends and accepts localhost only as the final label.
it.each([
  ['127.0.0.1', 200],
  ['screens.localhost', 200],
  ['elsewhere.example', 421],
  ['localhost.elsewhere.example', 421],
])('only accepts its own host names: %s gets %i', async (host, status) => {
  const address = `${await server.start()}/about/privacy`;
  const reply = await new Promise<IncomingMessage>((resolve) => get(address, { headers: { host } }, resolve));
  // Discards the body. An unread response would keep its socket occupied.
  reply.resume();
  expect(reply.statusCode).toBe(status);
});

it.each([
  ['our own page', 'http://localhost', 200],
  ['another site', 'https://elsewhere.example', 403],
  ['a page that hides its origin', 'null', 403],
])('only accepts forms from its own pages: %s (%s) gets %i', async (_page, origin, status) => {
  const body = new URLSearchParams({ email: 'owner@example.com', password: server.password });
  const reply = await server.app.request('/hubkit/auth/sign-in', { method: 'POST', headers: { Origin: origin }, body });
  // The number of sessions shows that a refused form had no effect, beyond the status of its
  // response.
  expect([reply.status, server.state.sessions.size]).toEqual([status, status === 200 ? 1 : 0]);
});

const businessPath = '/app-state/api/v2/user/businesses/5b1e55aa-0000-4000-8000-000000000001';
/**
 * This is well-formed JSON, 5000 arrays deep, so a parser accepts it and the 400 has to come from
 * a limit on depth.
 */
const deep = '['.repeat(5000) + ']'.repeat(5000);

it.each([
  ['without fields', 'POST', '/providers/google/token', 'null'],
  ['without fields', 'PATCH', businessPath, 'null'],
  ['without a token', 'POST', '/_api/ping/push-notifications/register', '{"token":null}'],
  ['nested too deeply', 'PATCH', businessPath, `{"clubProps":{"a":${deep}}}`],
  ['nested too deeply', 'PATCH', '/app-state/api/v2/user/userInfo/preferences', `{"userProps":{"a":${deep}}}`],
  ['nested too deeply', 'POST', '/_api/ping/push-notifications/register', `{"token":{"a":"b"},"metadata":${deep}}`],
  ['nested too deeply', 'POST', '/collect/hubkit', `{"dt":0,"g":{},"e":[{"dt":0,"f":{"evid":1,"src":1,"a":${deep}}}]}`],
])('rejects a body %s: %s %s', async (_fault, method, path, body) => {
  const { name, value } = server.signIn('owner@example.com');
  const request = { method, body, headers: { Cookie: `${name}=${value}` } };
  expect((await server.app.request(path, request)).status).toBe(400);
});

it('serves the built app with compressed, cacheable assets, and responds with 404 to unknown paths', async () => {
  const appDir = mkdtempSync(join(tmpdir(), 'app-'));
  try {
    mkdirSync(join(appDir, 'assets'));
    writeFileSync(join(appDir, 'index.html'), '<title>App</title>');
    writeFileSync(join(appDir, 'assets/main-Ab_1-x.js'), 'start()');
    // Lies beside the assets folder, as the existing target of the path with the encoded slash
    // below.
    writeFileSync(join(appDir, 'secret.json'), '{}');
    const { app } = await createLocalServer({ appDir });
    const script = await app.request('/assets/main-Ab_1-x.js');
    // app.request returns the body as the server sent it, whereas fetch would decompress it first,
    // so the test has to unzip it.
    expect(gunzipSync(await script.arrayBuffer()).toString()).toBe('start()');
    expect(script.headers.get('Cache-Control')).toBe('public, max-age=86400');
    const index = await app.request('/?link=x');
    expect([await index.text(), index.headers.get('Cache-Control')]).toEqual(['<title>App</title>', 'no-store']);
    // Covers an unknown route, an existing file reached by climbing out of the assets folder, and
    // an asset that doesn't exist. All three must look the same to the client.
    for (const path of ['/nowhere', '/assets/..%2fsecret.json', '/assets/gone.js']) {
      const missing = await app.request(path);
      expect([missing.status, await missing.json()]).toEqual([404, { message: 'Not found' }]);
      expect(missing.headers.get('Cache-Control')).toBe('no-store');
    }
  } finally {
    rmSync(appDir, { recursive: true });
  }
});

it('stores analytics events with the time when they were logged', async () => {
  const client = createClient(server);
  const send = async (events: object[]) =>
    (await client.json('POST', '/collect/hubkit', { dt: 0, g: {}, e: events })).status;
  // The offset is in milliseconds relative to the sending of the batch, so this event was logged
  // three seconds earlier.
  const event = { dt: -3000, f: { evid: 18, src: 67 } };
  expect(await send([event])).toBe(204);
  expect(await send([{ dt: 0, f: { evid: 18 } }])).toBe(400);
  // One event was accepted above, and 26 copies of the same event are refused, so the number alone
  // causes the 400.
  expect(await send(Array(26).fill(event))).toBe(400);
  // The precision of -3 allows a difference of less than 500 milliseconds, which absorbs the time
  // the test takes. The single entry also shows that the two refused batches stored nothing.
  expect(server.state.batches).toEqual([
    { path: 'hubkit', events: [{ at: expect.closeTo(Date.now() - 3000, -3), fields: event.f }] },
  ]);
});

it('stores push tokens for signed-in users, and removes them even after the sign-out', async () => {
  const base = '/_api/ping/push-notifications';
  const subscription = { token: { fcmToken: 'abc' }, app: 'VopSigilForge', metadata: { locale: 'en' } };
  const client = createClient(server);
  expect((await client.json('POST', `${base}/register`, subscription)).status).toBe(401);
  client.cookie = `vopSession=${server.signIn('owner@example.com').value}`;
  await client.json('POST', `${base}/register`, subscription);
  expect(server.state.pushTokens.get('abc')).toMatchObject({ app: 'VopSigilForge', metadata: { locale: 'en' } });
  await client.get('/m/signout');
  // The client still sends its cookie, but the sign-out deleted the session behind it.
  // Unregistering therefore has to work by the push token alone.
  expect((await client.json('POST', `${base}/unregister`, subscription)).status).toBe(200);
  expect(server.state.pushTokens.size).toBe(0);
});

it('serves images, partial videos, maps, places and fonts', async () => {
  // The range goes along with every request, but only the video answers with 206. The other paths
  // ignore it.
  const part = { headers: { Range: 'bytes=0-99' } };
  const statuses = {
    '/media/images/any': 200,
    '/media/images/missing': 404,
    '/media/videos/any': 206,
    '/maps/static?place=Paris&width=300': 200,
    '/maps/static?place=nowhere': 404,
    '/unpkg-semver/vop-hub-kit-assets/assets/fonts/Comic%20Sans%20MS.ttf': 200,
    '/unpkg-semver/vop-hub-kit-assets/assets/fonts/Other.ttf': 404,
  };
  // Pairs each path with its status, so that a failed comparison names the path that differs.
  const asked = Object.keys(statuses).map(async (path) => [path, (await server.app.request(path, part)).status]);
  expect(Object.fromEntries(await Promise.all(asked))).toEqual(statuses);
  const found = await createClient(server).get('/maps/places?input=rivoli');
  expect(found.predictions[0].structured_formatting.main_text).toBe('Rue de Rivoli 50');
  // Two numbers are treated as coordinates instead of a name, and the nearby place comes first.
  const near = await createClient(server).get('/maps/places?input=52.5,13.4');
  expect(near.predictions[0].place_id).toBe('berlin');
});

it('passes the captcha answer to the surrounding page', async () => {
  const origin = await server.start();
  const browser = await chromium.launch({ executablePath: browserPath(), args: browserArgs });
  try {
    const page = await browser.newPage();
    await page.goto(`${origin}/about/privacy`);
    // Deliberately not awaited. The promise stays pending until the frame tries to navigate, which
    // only happens after the clicks below, so waiting here would block the test.
    const left = page.evaluate(
      () =>
        new Promise<string>((resolve) => {
          const frame = document.createElement('iframe');
          frame.src = '/unpkg/@vop/mobile-recaptcha@1.0.0/recaptcha.html';
          frame.onload = () => {
            // The listener belongs to the window of the loaded document, so it can only be added
            // once the frame has loaded.
            const { navigation } = frame.contentWindow as unknown as { navigation: EventTarget };
            navigation.addEventListener('navigate', (event) => {
              // Cancels the navigation, because the host under .invalid can't be resolved. Only
              // the destination address is needed, as it carries the answer.
              event.preventDefault();
              resolve((event as unknown as { destination: { url: string } }).destination.url);
            });
          };
          document.body.append(frame);
        }),
    );
    const frame = page.frameLocator('iframe');
    await frame.getByLabel("I'm not a robot").check();
    await frame.getByRole('link', { name: 'Continue' }).click();
    const address = new URL(await left);
    expect(address.origin).toBe('https://captcha-done.invalid');

    // Sends the same captcha answer on each call. The first sign-in succeeds and the second is
    // refused, so an answer counts only once.
    const signIn = () =>
      createClient(server).form('/hubkit/auth/sign-in', {
        email: 'captcha@example.com',
        password: server.password,
        'recaptchaParams.recaptcha_response_field': address.searchParams.get('response')!,
      });
    expect(await signIn()).toMatchObject({ errorCode: 0 });
    expect(await signIn()).toMatchObject({ errorCode: 9982 });
  } finally {
    await browser.close();
  }
});
