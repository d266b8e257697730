/*
 * Runs the app's `fetch` through the networking layer down to a mock of the browser's own, so that
 * the tests control both ends. Requests go from the global `fetch` to `networking.sendRequest`,
 * which some tests wrap to change the request, and from there to the mock. The mock, the wrapper
 * and the clock are shared between tests, so `afterEach` restores them.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { phone } from '../phone.ts';
import { startPhone } from '../startPhone.ts';
import { networking } from './networking.ts';

const googleClientId = { android: 'g', ios: 'g' };
const app = {
  kind: 'one',
  bundleId: 'a.b',
  version: '1.0.0',
  buildNumber: '1',
  providers: '/p',
  mailApp: '/m',
  googleClientId,
};
const browserFetch = vi.fn<typeof fetch>();
const { sendRequest } = networking;
let stop: () => void;

beforeEach(() => {
  vi.stubGlobal('fetch', browserFetch);
  // The layer keeps the global `fetch` that it finds when it is installed, so the stub has to be
  // there first.
  stop = startPhone(app);
});

afterEach(async () => {
  // Undoing the layer puts the stub back, so the globals can only be unstubbed after it.
  stop();
  networking.sendRequest = sendRequest;
  browserFetch.mockReset();
  vi.unstubAllGlobals();
  vi.useRealTimers();
  await phone?.reset();
});

/** A server that never responds. */
const neverRespond: typeof fetch = (_url, init) =>
  new Promise((_resolve, reject) => {
    init?.signal?.addEventListener('abort', () => reject(init.signal?.reason));
  });

test('calls onCreated before the request is sent, and listeners before the caller gets the response', async () => {
  const order: string[] = [];
  networking.sendRequest = (request, onCreated) =>
    sendRequest({ ...request, headers: { ...request.headers, added: 'yes' } }, (id) => {
      order.push('created');
      // `fetch` registers its caller in this callback. If the id weren't passed on, its promise
      // would never settle.
      onCreated(id);
    });
  networking.addListener('response', ({ status, headers }) => order.push(`received ${status} ${headers['x-answer']}`));
  browserFetch.mockImplementation(async () => {
    order.push('sent');
    return new Response('body', { status: 201, headers: { 'X-Answer': '42' } });
  });

  const response = await fetch('https://a.example/', { method: 'POST', headers: { 'X-Own': '1' } });
  order.push(await response.text());
  expect(order).toEqual(['created', 'sent', 'received 201 42', 'body']);
  expect(browserFetch.mock.lastCall?.[1]).toMatchObject({ method: 'POST', headers: { 'x-own': '1', added: 'yes' } });
});

test('all network failures have the same message, including timeouts', async () => {
  const failure = new TypeError('Network request failed');
  browserFetch.mockRejectedValueOnce(new TypeError('Failed to fetch'));
  await expect(fetch('https://a.example/')).rejects.toThrow(failure);

  phone?.set({ connection: 'none' });
  await expect(fetch('https://a.example/')).rejects.toThrow(failure);
  phone?.set({ connection: 'wifi' });

  vi.useFakeTimers();
  // `fetch` asks for a timeout of 0, which means no limit, so the wrapper sets one.
  networking.sendRequest = (request, onCreated) => sendRequest({ ...request, timeout: 30_000 }, onCreated);
  browserFetch.mockImplementation(neverRespond);
  // The expectation comes before the clock moves, so that the rejection already has a handler when
  // it happens.
  const timedOut = expect(fetch('https://a.example/')).rejects.toThrow(failure);
  await vi.advanceTimersByTimeAsync(30_000);
  await timedOut;
});

test('a response may take long, but not stop', async () => {
  vi.useFakeTimers();
  networking.sendRequest = (request, onCreated) => sendRequest({ ...request, timeout: 30_000 }, onCreated);
  let server: ReadableStreamDefaultController<Uint8Array> | undefined;
  browserFetch.mockImplementation(async (_url, init) => {
    const start = (controller: typeof server) => {
      server = controller;
      // The mock's stream knows nothing of the signal, so an abort has to break off the body here.
      init?.signal?.addEventListener('abort', () => server?.error(init.signal?.reason));
    };
    return new Response(new ReadableStream({ start }));
  });
  const load = async () => (await fetch('https://a.example/')).text();

  const whole = load();
  for (const part of ['a', 'b', 'c']) {
    // Each part arrives after 20 seconds and restarts the 30-second timeout, so a response that
    // takes 60 seconds still succeeds.
    await vi.advanceTimersByTimeAsync(20_000);
    server?.enqueue(new TextEncoder().encode(part));
  }
  server?.close();
  await expect(whole).resolves.toBe('abc');

  const stopped = expect(load()).rejects.toThrow('Network request failed');
  await vi.advanceTimersByTimeAsync(30_000);
  await stopped;
});

test('rejects with an AbortError if the caller aborts', async () => {
  browserFetch.mockImplementation(neverRespond);
  const controller = new AbortController();
  const request = fetch('https://a.example/', { signal: controller.signal });
  // When the caller's own signal is aborted, `load` rethrows the error as it is instead of
  // wrapping it as a network failure.
  controller.abort();
  await expect(request).rejects.toMatchObject({ name: 'AbortError' });
});
