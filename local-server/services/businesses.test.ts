/*
 * Tests who may read and change a business, either with a session cookie or with a signed instance
 * in the Authorization header. The requests run in-process against a new server per test, with one
 * client for the owner of the sample businesses and one for a user who doesn't own the first of
 * them. Results are checked in the responses and in the server's state, which the tests read
 * directly.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createLocalServer, type LocalServer } from './app.ts';
import { createClient } from './testing.ts';
import { issue } from './tokens.ts';

const facade = '/api/v1/mobile-platform-facade/business';
let server: LocalServer;
let owner: ReturnType<typeof createClient>;
let other: ReturnType<typeof createClient>;

beforeEach(async () => {
  server = await createLocalServer();
  const as = (name: string) => createClient(server, `vopSession=${server.signIn(`${name}@example.com`).value}`);
  owner = as('owner');
  other = as('captcha');
});
// Setting the system time replaces the global Date, which would otherwise stay shifted for the
// tests that follow.
afterEach(() => vi.useRealTimers());

/**
 * Looks the business up on every call, because each test has a new state and a deletion moves
 * another business to the front.
 */
const first = () => server.state.businesses[0]!;
const firstId = () => first().record.businessId;
const instanceOf = async (client: typeof owner, id = firstId()) =>
  (await client.get(`/app-state/api/v2/user/businesses/${id}/signed-instance`)).signedInstance as string;

it("returns the user's businesses in pages, without the hidden ones", async () => {
  await owner.json('POST', `${facade}/hidden`, { businesses: { [firstId()]: true } });
  const document = await owner.get('/_api/app-state/v1/user/steward/state?paging_limit=3&paging_offset=0&os=android');
  expect(document.userInfo.email).toBe('owner@example.com');
  expect(document.hasHiddenBusinesses).toBe(true);
  expect(document.featureConfig['specs.vhk.GrowthUseNewAuth']).toBe('true');
  expect(document.businesses.businesses.map(({ title }: { title: string }) => title)).toEqual([
    'Harbor Street Bakery',
    'Green Fern Yoga',
    'Blue Heron Books',
  ]);
  // A limit of 0 returns everything. The page of three above was cut from these eight, and the
  // hidden business is missing from both.
  const all = await owner.get('/_api/app-state/v1/user/steward/state?paging_limit=0');
  expect(all.businesses.businesses).toHaveLength(8);
  expect((await owner.get('/app-state/api/v2/app')).userInfo).toBeUndefined();
  expect((await server.app.request('/_api/app-state/v1/user/steward/state')).status).toBe(401);
});

it('accepts a signed instance for its business only, and returns a new one', async () => {
  // The helpers below read this object when they are called, so replacing its Authorization later
  // makes them send the renewed instance.
  const headers = { Authorization: await instanceOf(owner) };
  // Has no cookie, so any access it gets comes from the signed instance alone.
  const anybody = createClient(server);
  // Collected before the deletion, so that the id of the removed business is still known
  // afterwards.
  const ids = server.state.businesses.map(({ record }) => record.businessId);

  const premium = await anybody.json('POST', `${facade}/about/premium`, { business_ids: ids }, headers);
  const answer: Record<string, boolean> = await premium.json();
  expect(Object.keys(answer)).toHaveLength(9);
  expect(Object.values(answer).filter(Boolean)).toHaveLength(3);

  headers.Authorization = premium.headers.get('Authorization')!;
  expect(Number(premium.headers.get('x-signed-instance-exp'))).toBeGreaterThan(Date.now());
  const provision = (businessId: string) =>
    anybody.json(
      'POST',
      '/vopapp/api/v1/businesses/provision-services',
      { businessId, requireServiceProvision: ['blog'] },
      headers,
    );
  // The instance was signed for the first business, so naming the second one in the body is
  // refused, even though the same user's instance is valid.
  expect((await provision(ids[1]!)).status).toBe(403);
  expect((await (await provision(firstId())).json()).services.blog.status).toBe('active');

  const before = first().accessedOn;
  expect((await anybody.json('POST', `${facade}/select`, {}, headers)).status).toBe(200);
  expect(first().accessedOn).toBeGreaterThan(before);

  const remove = () => anybody.request('/vopapp/api/v2/business', { method: 'DELETE', headers });
  expect((await remove()).status).toBe(204);
  expect(server.state.businesses.some(({ record }) => record.businessId === ids[0])).toBe(false);
  // The instance itself is still valid, but its business is gone. The middleware compares the
  // missing owner with the account and answers 403, not 404.
  expect((await remove()).status).toBe(403);
});

it('rejects instances that are missing, damaged, expired or of another kind', async () => {
  const instance = await instanceOf(owner);
  // These claims match the real business and owner, so the attempt with the kind 'account' can
  // fail only because of its kind.
  const claims = { businessId: firstId(), userId: first().record.ownerId, serviceType: 'business' };
  const select = async (Authorization?: string) => {
    const response = await createClient(server).json(
      'POST',
      `${facade}/select`,
      {},
      { ...(Authorization && { Authorization }) },
    );
    return [response.status, await response.json()];
  };
  expect(await select()).toEqual([401, {}]);
  expect(await select(`${instance.slice(0, -3)}AAA`)).toEqual([401, {}]);
  expect(await select(await issue(server.state, 'account', claims, 60))).toEqual([401, {}]);
  // The lifetime is in seconds and the clock in milliseconds. The extra 1000 moves the time one
  // second past the expiry.
  vi.setSystemTime(Date.now() + server.state.instanceLifetime * 1000 + 1000);
  expect(await select(instance)).toEqual([401, {}]);
});

it("accepts a session instead of an instance if the request contains the id of the user's business", async () => {
  const headers = { 'x-vop-app-metasiteid': firstId() };
  const response = await owner.json('POST', `${facade}/select`, {}, headers);
  expect([response.status, response.headers.has('Authorization')]).toEqual([200, true]);
  // This user is signed in too, so the status is 403 for the wrong owner and not 401.
  expect((await other.json('POST', `${facade}/select`, {}, headers)).status).toBe(403);
});

it('does not let other users access a business', async () => {
  const path = `/app-state/api/v2/user/businesses/${firstId()}`;
  // A copy is needed because first returns the live object, and comparing that with itself would
  // pass whatever had changed.
  const untouched = structuredClone(first());
  const statuses = await Promise.all([
    other.request(`/_api/app-state/v1/user/businesses/${firstId()}`),
    other.request(`${path}/signed-instance`),
    other.request(`${path}/signed-instances`),
    other.json('PATCH', path, { title: 'Mine' }),
    other.json('POST', `${facade}/pinned`, { businesses: { [firstId()]: true } }),
  ]);
  expect(statuses.map(({ status }) => status)).toEqual([403, 403, 403, 403, 403]);
  expect(first()).toEqual(untouched);
  // Swapping the last character gives an id that no business has, and this route reports that as
  // 404 to a signed-in user.
  expect((await owner.request(`${path.slice(0, -1)}x`)).status).toBe(404);
});

it('lets the owner change names and images, but not permissions', async () => {
  const path = `/app-state/api/v2/user/businesses/${firstId()}`;
  const { ownerId } = first().record;
  // Mixes valid changes with a number as the image address and two fields that clients may not
  // set. The valid ones are applied, and the others are ignored without failing the request.
  const changed = await owner.json('PATCH', path, {
    title: 'Cedar',
    imageUrl: 5,
    clubProps: { hiddenServices: { stores: true } },
    ownerId: 'somebody',
    permissions: [],
  });
  expect(await changed.json()).toMatchObject({
    title: 'Cedar',
    imageUrl: 'http://localhost/media/images/cedar-clay-logo',
    clubProps: { hiddenServices: { stores: true } },
    services: { stores: { status: 'active' } },
    ownerId,
    permissions: ['all-permissions'],
  });
});
