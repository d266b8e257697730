/*
 * Runs the request function against a mocked network and checks what is sent, logged, stored and
 * returned. Each test calls start() to install the function over the mock, and a second start() in
 * the same test stands for a restart, since storage is cleared only after the test. To make the
 * queue send, a test first lets a request fail, then reports a connection through setConnected or
 * a launch. Sending runs in the background, so such tests wait for the storage or the mock to
 * reach the expected state.
 */
import { inspect } from 'node:util';
import { deviceStorage, sealedStorage, startPhone } from '@vop/platform';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { setHosts } from '../../base/hosts.ts';
import { tearDown } from '../../base/tearDown.ts';
import type { EngineModuleRegistry } from '../../modules/ModuleRegistry.ts';
import { MutableExperiments } from '../../testing/mutable.ts';
import { resetHubKitStorage } from '../storage/moduleStorage.ts';
import { noteServerTime } from './serverTime.ts';
import { VopFetch } from './VopFetch.ts';

const endpoint = 'https://apps.example.com/subscribe';
const noNetwork = () => Promise.reject(new TypeError('Failed to fetch'));
/**
 * A constructed Response has an empty url without a setter, so the url is defined on the object
 * itself.
 */
const createResponse = (headers: Record<string, string> = {}) =>
  Object.defineProperty(new Response('{}', { headers }), 'url', { value: endpoint });

const network = vi.fn<(url: string, options: RequestInit) => Promise<Response>>();
const log = vi.fn();
const experiments = new MutableExperiments();
let stopPhone: () => void;

/** Installs the request function, like a start of the app. */
async function start(methods: Record<string, (result: unknown) => void> = {}) {
  // Undoes the last start, so that a second start wraps the mocked fetch again and not the earlier
  // instance's function.
  tearDown();
  let setConnected: (isConnected: boolean) => void = () => {};
  const vopFetch = await VopFetch.newVopFetchAndSwizzle({
    networkConnectionListener: {
      addBroadcastListener(listener) {
        setConnected = listener;
        return { remove() {} };
      },
    },
    bi: { log },
    engineState: { experiments },
    invoke: ((id: string, result: unknown) => methods[id]?.(result)) as EngineModuleRegistry['invoke'],
    hasMethod: (id: string) => id in methods,
    sessionIDService: { sessionID: () => 'session' },
    app: 'sigilforge',
  });
  return { vopFetch, setConnected };
}

const sent = () => network.mock.calls.map(([url, options]) => new Request(url, options));

beforeEach(() => {
  setHosts({
    analytics: 'https://apps.example.com/collect',
    connectivityCheck: 'https://check.test/',
    mainDomain: 'example.com',
    serviceDomains: ['example.com', 'services.test'],
  } as Parameters<typeof setHosts>[0]);
  vi.stubGlobal(
    'fetch',
    network.mockImplementation(async () => createResponse()),
  );
  stopPhone = startPhone({} as Parameters<typeof startPhone>[0]);
});

afterEach(async () => {
  // Puts back the fetch that start() found, which is why it comes before the globals are
  // unstubbed; afterwards it would install the mock again.
  tearDown();
  stopPhone();
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  network.mockReset();
  log.mockReset();
  await deviceStorage.clear();
  await sealedStorage.clear();
});

describe('a request', () => {
  // An HTTP status of 500 counts as success, because a response arrived. In the last row the 200
  // is never reached: attempt 0 and its one retry have both failed by then.
  test.each([
    { responses: [500], attempts: 1, event: { retryIndex: 0, isSuccess: true } },
    { responses: [undefined, 200], attempts: 2, event: { retryIndex: 1, isSuccess: true } },
    { responses: [undefined, undefined, 200], attempts: 2, event: { retryIndex: 1, isSuccess: false } },
  ])('with one retry and the responses $responses makes $attempts attempts', async ({ responses, attempts, event }) => {
    vi.useFakeTimers();
    for (const status of responses) {
      network.mockImplementationOnce(status ? async () => new Response(null, { status }) : noNetwork);
    }
    const { vopFetch } = await start();
    // Handles the rejection before the timers advance; otherwise it would surface as an unhandled
    // rejection.
    const outcome = vopFetch.fetch(endpoint, { retryCount: 1 }).then(
      () => true,
      () => false,
    );
    await vi.advanceTimersByTimeAsync(500);
    expect(await outcome).toBe(event.isSuccess);
    expect(network).toHaveBeenCalledTimes(attempts);
    // One event covers all attempts, with the index of the last one.
    expect(log.mock.calls).toEqual([[expect.objectContaining({ countRetry: 1, ...event })]]);
  });

  test('is logged, except for analytics and the connectivity check', async () => {
    const { vopFetch } = await start();
    await vopFetch.fetch('https://apps.example.com/collect/hubkit');
    await vopFetch.fetch('https://check.test/');
    expect(log).not.toHaveBeenCalled();
    await vopFetch.fetch(endpoint);
    expect(log).toHaveBeenCalledOnce();
  });

  // The session goes only to the main domain and its subdomains. A service domain isn't enough,
  // nor is the main domain's name inside a longer host name or in the query.
  test.each([
    { url: 'https://apps.example.com/x', isOwn: true },
    { url: 'https://services.test/x', isOwn: false },
    { url: 'https://example.com.evil.test/x', isOwn: false },
    { url: 'https://evil.test/?next=https://example.com/', isOwn: false },
  ])('to $url includes the session: $isOwn', async ({ url, isOwn }) => {
    await start();
    await fetch(url);
    expect(sent()[0]?.headers.has('commonConfig')).toBe(isOwn);
  });

  test('can be made with a URL or a Request object', async () => {
    await start();
    await fetch(new URL(endpoint));
    await fetch(new Request(endpoint, { headers: { own: 'yes' } }));
    // A URL is turned into a string on the way, while a Request keeps its own headers, so the two
    // calls are unpacked differently.
    const [[first], [second, options]] = network.mock.calls as unknown as [[string], [Request, RequestInit?]];
    expect(first).toBe(endpoint);
    expect(new Request(second, options).headers.get('own')).toBe('yes');
  });

  // The two options take different paths: the retry branch checks the signal before it waits, and
  // the offline branch checks it before it queues.
  test.each([{ retryCount: 1 }, { enableOfflineSupport: true }])(
    'with %o is neither repeated nor queued once the caller has aborted it',
    async (options) => {
      vi.useFakeTimers();
      const caller = new AbortController();
      network.mockImplementation(async () => {
        caller.abort();
        return noNetwork();
      });
      const { vopFetch } = await start();
      const outcome = expect(vopFetch.fetch(endpoint, { ...options, signal: caller.signal })).rejects.toThrow();
      await vi.advanceTimersByTimeAsync(500);
      await outcome;
      expect(network).toHaveBeenCalledOnce();
      expect(await sealedStorage.getAllKeys()).toEqual([]);
    },
  );

  test('leaks no secrets when it fails', async () => {
    network.mockImplementation(noNetwork);
    const { vopFetch } = await start();
    const login = `${endpoint}/magiclink/one-time?email=me`;
    const error = await vopFetch.fetch(login, { method: 'POST', body: 'password=123' }).catch((reason) => reason);
    expect(error).toMatchObject({ message: 'Network request failed' });
    expect(error.metadata.requestParams.body).toBe('password=123');
    // The metadata is readable by name but not enumerable, so neither inspect nor the spread copy
    // shows the body.
    expect(inspect(error) + JSON.stringify({ ...error })).not.toContain('123');
    expect(log.mock.calls[0]?.[0].url).toBe(`${endpoint}/magiclink/:passportId`);
  });
});

describe('a request queued without a connection', () => {
  // The signal and the Headers object can't be stored as they are, so these options also test
  // their removal and conversion.
  const options = {
    method: 'POST',
    headers: new Headers({ Authorization: 'secret' }),
    signal: new AbortController().signal,
    enableOfflineSupport: true,
    offlineHandler: 'push.subscribed',
  };

  test('survives a restart, is sent once, and calls its handler', async () => {
    network.mockImplementation(noNetwork);
    const first = await start();
    const reply = await first.vopFetch.fetch(endpoint, options);
    expect(reply).toMatchObject({ ok: false, pending: true, offlineRequestId: expect.any(String) });
    // The request carries a secret header, so nothing may land outside the encrypted storage.
    expect(await deviceStorage.getAllKeys()).toEqual([]);

    network.mockReset().mockImplementation(async () => createResponse());
    const handler = vi.fn();
    const second = await start({ 'push.subscribed': handler });
    // Launch and connection both trigger sending, right after each other, and the request must
    // still go out once.
    await second.vopFetch.onAppLaunched();
    second.setConnected(true);
    await vi.waitFor(() => expect(handler).toHaveBeenCalledOnce());
    expect(handler.mock.calls[0]?.[0]).toMatchObject({ url: endpoint, offlineRequestId: reply.offlineRequestId });
    expect(sent().map(({ headers }) => headers.get('Authorization'))).toEqual(['secret']);
    expect(await sealedStorage.getAllKeys()).toEqual([]);
  });

  test('is sent even if the connection returns while it is being queued', async () => {
    network.mockImplementationOnce(noNetwork);
    const { vopFetch, setConnected } = await start();
    await vopFetch.fetch(endpoint, options);
    // While the PUT is in progress, the connection returns and the queue sends the stored POST.
    // Only then does the PUT fail, so it joins a queue that has already been sent and must trigger
    // another sending itself. That gives the order POST, PUT (both failing), POST, PUT (both
    // delivered).
    network.mockImplementationOnce(async () => {
      setConnected(true);
      await vi.waitFor(async () => expect(await sealedStorage.getAllKeys()).toEqual([]));
      return noNetwork();
    });
    await vopFetch.fetch(endpoint, { ...options, method: 'PUT' });
    await vi.waitFor(async () => expect(await sealedStorage.getAllKeys()).toEqual([]));
    expect(network.mock.calls.map(([, { method }]) => method)).toEqual(['POST', 'PUT', 'POST', 'PUT']);
  });

  test('replaces all equal requests, including one whose retry has failed', async () => {
    network.mockImplementation(noNetwork);
    const { vopFetch, setConnected } = await start();
    const latest = { ...options, overridesSameOfflineRequest: true };
    await Promise.all([vopFetch.fetch(endpoint, latest), vopFetch.fetch(endpoint, latest)]);
    expect(await sealedStorage.getAllKeys()).toHaveLength(1);
    setConnected(true);
    // Calls 1 and 2 are the first attempts, and call 3 is the failed retry from the queue.
    await vi.waitFor(() => expect(network).toHaveBeenCalledTimes(3));
    await vopFetch.fetch(endpoint, { ...latest, method: 'PUT' });
    await vopFetch.fetch(endpoint, latest);
    expect(await sealedStorage.getAllKeys()).toHaveLength(2);

    network.mockReset().mockImplementation(async () => createResponse());
    setConnected(true);
    await vi.waitFor(async () => expect(await sealedStorage.getAllKeys()).toEqual([]));
    // The new POST has replaced the retried one and stands behind the PUT, which was queued before
    // it.
    expect(network.mock.calls.map(([, { method }]) => method)).toEqual(['PUT', 'POST']);
  });

  // Twelve hours is the default lifetime and the limit is exclusive, so 11.9 is sent and 12 is
  // not.
  test.each([
    { hours: 11.9, isSent: true },
    { hours: 12, isSent: false },
  ])('is sent after $hours hours: $isSent', async ({ hours, isSent }) => {
    network.mockImplementation(noNetwork);
    const { vopFetch } = await start();
    await vopFetch.fetch(endpoint, options);
    await sealedStorage.setItem('core.PersistentQueueItem-damaged', '{');
    await sealedStorage.setItem('core.PersistentQueueItem-0', JSON.stringify({ lastUpdated: Date.now() * 2, ttl: 12 }));

    network.mockReset().mockImplementation(async () => createResponse());
    // Freezes the clock at the later time. The argument is evaluated while the new spy still calls
    // the real Date.now.
    vi.spyOn(Date, 'now').mockReturnValue(Date.now() + hours * 3_600_000);
    const next = await start();
    await next.vopFetch.onAppLaunched();
    await vi.waitFor(async () => expect(await sealedStorage.getAllKeys()).toEqual([]));
    expect(network).toHaveBeenCalledTimes(isSent ? 1 : 0);
  });

  test("rejects if the device can't store it", async () => {
    network.mockImplementation(noNetwork);
    const { vopFetch } = await start();
    // A pending reply would promise delivery of a request that was never stored, so the storage
    // error reaches the caller instead.
    vi.spyOn(sealedStorage, 'setItem').mockRejectedValue(new Error('full'));
    await expect(vopFetch.fetch(endpoint, options)).rejects.toThrow('full');
  });

  test('is sent if the connection returns while an attempt is failing', async () => {
    network.mockImplementation(noNetwork);
    const { vopFetch, setConnected } = await start();
    await vopFetch.fetch(endpoint, options);
    // The connection is reported inside the attempt that then fails. That signal must not be lost
    // because a sending is in progress: the second call to the network is the attempt it causes.
    network.mockReset().mockImplementationOnce(() => {
      setConnected(true);
      return noNetwork();
    });
    network.mockImplementation(async () => createResponse());
    await vopFetch.onAppLaunched();
    await vi.waitFor(async () => expect(await sealedStorage.getAllKeys()).toEqual([]));
    expect(network).toHaveBeenCalledTimes(2);
  });

  test('waits if another request to the same host has just failed', async () => {
    const other = 'https://other.example.com/';
    network.mockImplementation(noNetwork);
    const { vopFetch, setConnected } = await start();
    for (let count = 0; count < 50; count++) await vopFetch.fetch(`${endpoint}?${count}`, options);
    await vopFetch.fetch(other, options);
    network.mockReset().mockImplementation(async (url) => (url === other ? createResponse() : noNetwork()));
    setConnected(true);
    // The first of the 50 fails, the other 49 are left alone, and the request to the other host is
    // still sent.
    await vi.waitFor(async () => expect(await sealedStorage.getAllKeys()).toHaveLength(50));
    // Each success prompts the queue again, but ten of them must not bring the failing host
    // another attempt.
    for (let count = 0; count < 10; count++) await vopFetch.fetch(other);
    const attempts = network.mock.calls.map(([url]) => url).filter((url) => url !== other);
    expect(attempts).toEqual([`${endpoint}?0`]);
  });

  test('is not sent after it has been canceled', async () => {
    network.mockImplementationOnce(noNetwork);
    const { vopFetch, setConnected } = await start();
    vopFetch.cancelOfflineRequest(await vopFetch.fetch(endpoint, options));
    setConnected(true);
    expect(network).toHaveBeenCalledOnce();
    expect(await sealedStorage.getAllKeys()).toEqual([]);
  });
});

test("replaces the placeholder in a header with the business's latest instance, only for our services, and until it expires or the user signs out", async () => {
  experiments.setEnabled('specs.vhk.authorizationProxy', true);
  network.mockImplementation(async () =>
    createResponse({ Authorization: 'fresh', 'x-signed-instance-exp': String(Date.now() + 60_000) }),
  );
  await start();
  const request = (url = endpoint) => fetch(url, { headers: { Authorization: 'auth-proxy.b1' } });
  await request();
  await request();
  // Moves the known server time about 120 seconds ahead, past the instance's 60 seconds, although
  // the device's clock stays the same.
  const date = new Date(Date.now() + 120_000).toUTCString();
  noteServerTime(new Response('', { headers: { date } }), Date.now());
  await request();
  // Here the service domain appears only in the query, so the header passes through with its
  // placeholder.
  await request('https://evil.test/?next=https://example.com/');
  await resetHubKitStorage();
  await request();
  const authorizations = sent().map(({ headers }) => [
    headers.get('Authorization'),
    headers.get('x-vop-app-metasiteid'),
  ]);
  // Where no instance is usable, the Authorization header is missing and the business id goes in
  // its own header instead.
  expect(authorizations).toEqual([
    [null, 'b1'],
    ['fresh', null],
    [null, 'b1'],
    ['auth-proxy.b1', null],
    [null, 'b1'],
  ]);
});
