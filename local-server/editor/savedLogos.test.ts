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

it('keeps the last change, even if an earlier one arrives later', async () => {
  const client = signIn('owner');
  const save = async (name: string, at: number) =>
    (await client.json('PUT', `${logos}/own`, { draft: { name }, at })).json();
  const now = expect.closeTo(Date.now(), -4);
  expect(await client.get(`${logos}/own`)).toEqual({ now });
  for (const { name, at, kept } of [
    { name: 'first', at: 2, kept: 'first' },
    { name: 'earlier', at: 1, kept: 'first' },
    { name: 'first, at the next step', at: 2, kept: 'first, at the next step' },
    { name: 'from a clock that is fast', at: Date.now() + 3_600_000, kept: 'from a clock that is fast' },
    { name: 'last', at: Date.now() + 60_000, kept: 'last' },
  ]) {
    expect((await save(name, at)).logo.draft).toEqual({ name: kept });
  }
  expect(await client.get(`${logos}/own`)).toEqual({ logo: { draft: { name: 'last' }, at: now }, now });
});

it.each([
  { what: 'no logo', body: { draft: 'logo', at: 1 }, status: 400 },
  { what: 'no time', body: { draft: {} }, status: 400 },
  { what: 'far more than a logo', body: { draft: { name: 'A'.repeat(20_000) }, at: 1 }, status: 413 },
])('refuses $what', async ({ body, status }) => {
  expect((await signIn('owner').json('PUT', `${logos}/own`, body)).status).toBe(status);
});

it("has a logo for each of the user's businesses, and nobody else's", async () => {
  const ids = ['owner@example.com', 'captcha@example.com'].map((email) => {
    const { id } = server.state.accounts.find((account) => account.email === email)!;
    return server.state.businesses.find(({ record }) => record.ownerId === id)!.record.businessId;
  });
  const owner = signIn('owner');
  const save = async (client: typeof owner, name?: string) =>
    (await client.json('PUT', `${logos}/${name}`, { draft: { name }, at: 0 })).status;
  expect([await save(owner, 'own'), await save(owner, ids[0]), await save(owner, ids[1])]).toEqual([200, 200, 403]);
  expect((await owner.get(`${logos}/${ids[0]}`)).logo.draft.name).toBe(ids[0]);
  expect((await owner.get(`${logos}/own`)).logo.draft.name).toBe('own');
  expect([await save(signIn('captcha'), 'own'), await save(createClient(server), 'own')]).toEqual([403, 401]);
});
