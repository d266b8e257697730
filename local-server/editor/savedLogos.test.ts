/*
 * Tests the saved logo routes with requests to a local server that is created anew before each
 * test, so no logo carries over. Clients sign in by a session cookie, and the address they use
 * contains the id of the first account, which is the owner's.
 */
import { beforeEach, expect, it } from 'vitest';
import { createLocalServer, type LocalServer } from '../services/app.ts';
import { createClient } from '../services/testing.ts';

let server: LocalServer;
let logos: string;

const signIn = (name: string) => createClient(server, `vopSession=${server.signIn(`${name}@example.com`).value}`);

beforeEach(async () => {
  server = await createLocalServer();
  logos = `/sigil/forge/logos/${server.state.accounts[0]!.id}`;
});

it('keeps the last change of each field, in whatever order they arrive', async () => {
  const client = signIn('owner');
  // A precision of -4 accepts differences below 10^4 / 2, so the server's time may be up to 5
  // seconds off.
  const now = expect.closeTo(Date.now(), -4);
  expect(await client.get(`${logos}/own`)).toEqual({ now });
  // The second version wins the name (3 after 1) but loses the icon (2 after 4). The third is
  // dated an hour ahead, and the server cuts that down to its own time.
  const versions = [
    { name: { value: 'Old', at: 1 }, icon: { value: 'sun', at: 4 } },
    { name: { value: 'New', at: 3 }, icon: { value: 'moon', at: 2 } },
    { font: { value: 'bold', at: Date.now() + 3_600_000 } },
  ];
  for (const version of versions) await client.json('PATCH', `${logos}/own`, version);
  expect(await client.get(`${logos}/own`)).toEqual({
    logo: { name: { value: 'New', at: 3 }, icon: { value: 'sun', at: 4 }, font: { value: 'bold', at: now } },
    now,
  });
});

it.each([
  { what: 'a field without a time', body: { name: { value: 'Sun' } }, status: 400 },
  { what: 'far more than a logo', body: { name: { value: 'A'.repeat(20_000), at: 1 } }, status: 413 },
])('refuses $what', async ({ body, status }) => {
  expect((await signIn('owner').json('PATCH', `${logos}/own`, body)).status).toBe(status);
});

it("has a logo for each of the user's businesses, and nobody else's", async () => {
  const ids = ['owner@example.com', 'captcha@example.com'].map((email) => {
    const { id } = server.state.accounts.find((account) => account.email === email)!;
    return server.state.businesses.find(({ record }) => record.ownerId === id)!.record.businessId;
  });
  const owner = signIn('owner');
  const save = async (client: typeof owner, name?: string) =>
    (await client.json('PATCH', `${logos}/${name}`, { name: { value: name, at: 0 } })).status;
  expect([await save(owner, 'own'), await save(owner, ids[0]), await save(owner, ids[1])]).toEqual([200, 200, 403]);
  expect((await owner.get(`${logos}/${ids[0]}`)).logo.name.value).toBe(ids[0]);
  expect((await owner.get(`${logos}/own`)).logo.name.value).toBe('own');
  // The address still has the owner's id, so another user gets 403, and a client without a session
  // 401.
  expect([await save(signIn('captcha'), 'own'), await save(createClient(server), 'own')]).toEqual([403, 401]);
});
