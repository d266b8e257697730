import { inspect } from 'node:util';
import { deviceStorage, sealedStorage, startPhone } from '@vop/platform';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { setHosts } from '../../base/hosts.ts';
import { tearDown } from '../../base/tearDown.ts';
import type { EngineModuleRegistry } from '../../modules/ModuleRegistry.ts';
import { MutableExperiments } from '../../testing/mutable.ts';
import { resetHubKitStorage } from '../storage/moduleStorage.ts';
import { VopFetch } from './VopFetch.ts';

const address = 'https://apps.example.com/subscribe';
const noNetwork = () => Promise.reject(new TypeError('Failed to fetch'));
const answer = (headers: Record<string, string> = {}) =>
  Object.defineProperty(new Response('{}', { headers }), 'url', { value: address });

const network = vi.fn<(url: string, options: RequestInit) => Promise<Response>>();
const log = vi.fn();
const experiments = new MutableExperiments();
let stopPhone: () => void;

/** Installs the request function, like a start of the app. */
async function start(methods: Record<string, (result: unknown) => void> = {}) {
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

const sent = () => network.mock.calls.map(([url, { headers }]) => ({ url, headers: new Headers(headers) }));

beforeEach(() => {
  setHosts({
    analytics: 'https://apps.example.com/collect',
    connectivityCheck: 'https://check.test/',
    mainDomain: 'example.com',
    serviceDomains: ['example.com', 'services.test'],
  } as Parameters<typeof setHosts>[0]);
  vi.stubGlobal(
    'fetch',
    network.mockImplementation(async () => answer()),
  );
  stopPhone = startPhone({} as Parameters<typeof startPhone>[0]);
});

afterEach(async () => {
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
  test.each([
    { replies: [500], attempts: 1, event: { retryIndex: 0, isSuccess: true } },
    { replies: [undefined, 200], attempts: 2, event: { retryIndex: 1, isSuccess: true } },
    { replies: [undefined, undefined, 200], attempts: 2, event: { retryIndex: 1, isSuccess: false } },
  ])('with one retry gets $replies: $attempts attempts', async ({ replies, attempts, event }) => {
    vi.useFakeTimers();
    for (const status of replies) {
      network.mockImplementationOnce(status ? async () => new Response(null, { status }) : noNetwork);
    }
    const { vopFetch } = await start();
    const outcome = vopFetch.fetch(address, { retryCount: 1 }).then(
      () => true,
      () => false,
    );
    await vi.advanceTimersByTimeAsync(500);
    expect(await outcome).toBe(event.isSuccess);
    expect(network).toHaveBeenCalledTimes(attempts);
    expect(log.mock.calls).toEqual([[expect.objectContaining({ countRetry: 1, ...event })]]);
  });

  test('of the analytics has no event of its own, unlike others to the same host', async () => {
    const { vopFetch } = await start();
    await vopFetch.fetch('https://apps.example.com/collect/hubkit');
    await vopFetch.fetch('https://check.test/');
    expect(log).not.toHaveBeenCalled();
    await vopFetch.fetch(address);
    expect(log).toHaveBeenCalledOnce();
  });

  test.each([
    { url: 'https://apps.example.com/x', isOwn: true },
    { url: 'https://services.test/x', isOwn: false },
    { url: 'https://example.com.evil.test/x', isOwn: false },
    { url: 'https://evil.test/?next=https://example.com/', isOwn: false },
  ])('to $url tells the session: $isOwn', async ({ url, isOwn }) => {
    await start();
    await fetch(url);
    expect(sent()[0]?.headers.has('commonConfig')).toBe(isOwn);
  });

  test('of an outside library goes as it is', async () => {
    await start();
    await fetch(new URL(address));
    await fetch(new Request(address, { headers: { own: 'yes' } }));
    const [[first], [second, options]] = network.mock.calls as unknown as [[string], [Request, RequestInit?]];
    expect(first).toBe(address);
    expect(new Request(second, options).headers.get('own')).toBe('yes');
  });

  test('that fails spreads no secret', async () => {
    network.mockImplementation(noNetwork);
    const { vopFetch } = await start();
    const login = `${address}/magiclink/one-time?email=me`;
    const error = await vopFetch.fetch(login, { method: 'POST', body: 'password=123' }).catch((reason) => reason);
    expect(error).toMatchObject({ message: 'Network request failed' });
    expect(error.metadata.requestParams.body).toBe('password=123');
    expect(inspect(error) + JSON.stringify({ ...error })).not.toContain('123');
    expect(log.mock.calls[0]?.[0].url).toBe(`${address}/magiclink/:passportId`);
  });
});

describe('a request queued without a connection', () => {
  const options = {
    method: 'POST',
    headers: new Headers({ Authorization: 'secret' }),
    enableOfflineSupport: true,
    offlineHandler: 'push.subscribed',
  };

  test('survives a restart, is sent once, and its handler runs', async () => {
    network.mockImplementation(noNetwork);
    const first = await start();
    const reply = await first.vopFetch.fetch(address, options);
    expect(reply).toMatchObject({ ok: false, pending: true, offlineRequestId: expect.any(String) });
    expect(await deviceStorage.getAllKeys()).toEqual([]);

    network.mockReset().mockImplementation(async () => answer());
    const handler = vi.fn();
    const second = await start({ 'push.subscribed': handler });
    await second.vopFetch.onAppLaunched();
    second.setConnected(true);
    await vi.waitFor(() => expect(handler).toHaveBeenCalledOnce());
    expect(handler.mock.calls[0]?.[0]).toMatchObject({ url: address, offlineRequestId: reply.offlineRequestId });
    expect(sent().map(({ headers }) => headers.get('Authorization'))).toEqual(['secret']);
    expect(await sealedStorage.getAllKeys()).toEqual([]);
  });

  test('is sent, though it was not there yet when the connection came back', async () => {
    network.mockImplementationOnce(noNetwork);
    const { vopFetch, setConnected } = await start();
    await vopFetch.fetch(address, options);
    network.mockImplementationOnce(async () => {
      setConnected(true);
      await vi.waitFor(async () => expect(await sealedStorage.getAllKeys()).toEqual([]));
      return noNetwork();
    });
    await vopFetch.fetch(address, { ...options, method: 'PUT' });
    await vi.waitFor(async () => expect(await sealedStorage.getAllKeys()).toEqual([]));
    expect(network.mock.calls.map(([, { method }]) => method)).toEqual(['POST', 'PUT', 'POST', 'PUT']);
  });

  test('takes the place of all equal ones, also of one that failed again', async () => {
    network.mockImplementation(noNetwork);
    const { vopFetch, setConnected } = await start();
    const latest = { ...options, overridesSameOfflineRequest: true };
    await Promise.all([vopFetch.fetch(address, latest), vopFetch.fetch(address, latest)]);
    expect(await sealedStorage.getAllKeys()).toHaveLength(1);
    setConnected(true);
    await vi.waitFor(() => expect(network).toHaveBeenCalledTimes(3));
    await vopFetch.fetch(address, { ...latest, method: 'PUT' });
    await vopFetch.fetch(address, latest);
    expect(await sealedStorage.getAllKeys()).toHaveLength(2);

    network.mockReset().mockImplementation(async () => answer());
    setConnected(true);
    await vi.waitFor(async () => expect(await sealedStorage.getAllKeys()).toEqual([]));
    expect(network.mock.calls.map(([, { method }]) => method)).toEqual(['PUT', 'POST']);
  });

  test.each([
    { hours: 11.9, isSent: true },
    { hours: 12, isSent: false },
  ])('is sent after $hours hours: $isSent', async ({ hours, isSent }) => {
    network.mockImplementation(noNetwork);
    const { vopFetch } = await start();
    await vopFetch.fetch(address, options);
    await sealedStorage.setItem('core.PersistentQueueItem-damaged', '{');
    await sealedStorage.setItem('core.PersistentQueueItem-0', JSON.stringify({ lastUpdated: Date.now() * 2, ttl: 12 }));

    network.mockReset().mockImplementation(async () => answer());
    vi.spyOn(Date, 'now').mockReturnValue(Date.now() + hours * 3_600_000);
    const next = await start();
    await next.vopFetch.onAppLaunched();
    await vi.waitFor(async () => expect(await sealedStorage.getAllKeys()).toEqual([]));
    expect(network).toHaveBeenCalledTimes(isSent ? 1 : 0);
  });

  test('is accepted only once it is on the device', async () => {
    network.mockImplementation(noNetwork);
    const { vopFetch } = await start();
    vi.spyOn(sealedStorage, 'setItem').mockRejectedValue(new Error('full'));
    await expect(vopFetch.fetch(address, options)).rejects.toThrow('full');
  });

  test('goes out when the connection comes back while others are still being tried', async () => {
    network.mockImplementation(noNetwork);
    const { vopFetch, setConnected } = await start();
    await vopFetch.fetch(address, options);
    network.mockReset().mockImplementationOnce(() => {
      setConnected(true);
      return noNetwork();
    });
    network.mockImplementation(async () => answer());
    await vopFetch.onAppLaunched();
    await vi.waitFor(async () => expect(await sealedStorage.getAllKeys()).toEqual([]));
    expect(network).toHaveBeenCalledTimes(2);
  });

  test('leaves a silent host alone: one attempt for all of its requests, whatever others answer', async () => {
    const other = 'https://other.example.com/';
    network.mockImplementation(noNetwork);
    const { vopFetch, setConnected } = await start();
    for (let count = 0; count < 50; count++) await vopFetch.fetch(`${address}?${count}`, options);
    await vopFetch.fetch(other, options);
    network.mockReset().mockImplementation(async (url) => (url === other ? answer() : noNetwork()));
    setConnected(true);
    await vi.waitFor(async () => expect(await sealedStorage.getAllKeys()).toHaveLength(50));
    for (let count = 0; count < 10; count++) await vopFetch.fetch(other);
    const attempts = network.mock.calls.map(([url]) => url).filter((url) => url !== other);
    expect(attempts).toEqual([`${address}?0`]);
  });

  test('is not sent once it is cancelled', async () => {
    network.mockImplementationOnce(noNetwork);
    const { vopFetch, setConnected } = await start();
    vopFetch.cancelOfflineRequest(await vopFetch.fetch(address, options));
    setConnected(true);
    expect(network).toHaveBeenCalledOnce();
    expect(await sealedStorage.getAllKeys()).toEqual([]);
  });
});

test('a business’s marker becomes its newest instance, for our services only and until the user signs out', async () => {
  experiments.setEnabled('specs.vhk.authorizationProxy', true);
  network.mockImplementation(async () =>
    answer({ Authorization: 'fresh', 'x-signed-instance-exp': String(Date.now() + 60_000) }),
  );
  await start();
  const ask = (url = address) => fetch(url, { headers: { Authorization: 'auth-proxy.b1' } });
  await ask();
  await ask();
  await ask('https://evil.test/?next=https://example.com/');
  await resetHubKitStorage();
  await ask();
  const authorizations = sent().map(({ headers }) => [
    headers.get('Authorization'),
    headers.get('x-vop-app-metasiteid'),
  ]);
  expect(authorizations).toEqual([
    [null, 'b1'],
    ['fresh', null],
    ['auth-proxy.b1', null],
    [null, 'b1'],
  ]);
});
