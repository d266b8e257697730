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
  const save = async (draft: string, at: number) => (await client.json('PUT', `${logos}/own`, { draft, at })).json();
  const now = expect.closeTo(Date.now(), -4);
  expect(await client.get(`${logos}/own`)).toEqual({ now });
  for (const { draft, at, kept } of [
    { draft: 'first', at: 2, kept: 'first' },
    { draft: 'earlier', at: 1, kept: 'first' },
    { draft: 'first, at the next step', at: 2, kept: 'first, at the next step' },
    { draft: 'from a clock that is fast', at: Date.now() + 3_600_000, kept: 'from a clock that is fast' },
    { draft: 'last', at: Date.now() + 60_000, kept: 'last' },
  ]) {
    expect((await save(draft, at)).logo.draft).toBe(kept);
  }
  expect(await client.get(`${logos}/own`)).toEqual({ logo: { draft: 'last', at: now }, now });
  expect((await client.json('PUT', `${logos}/own`, { draft: {}, at: 0 })).status).toBe(400);
});

it("has a logo for each of the user's businesses, and nobody else's", async () => {
  const ids = ['owner@example.com', 'captcha@example.com'].map((email) => {
    const { id } = server.state.accounts.find((account) => account.email === email)!;
    return server.state.businesses.find(({ record }) => record.ownerId === id)!.record.businessId;
  });
  const owner = signIn('owner');
  const save = async (client: typeof owner, name?: string) =>
    (await client.json('PUT', `${logos}/${name}`, { draft: name, at: 0 })).status;
  expect([await save(owner, 'own'), await save(owner, ids[0]), await save(owner, ids[1])]).toEqual([200, 200, 403]);
  expect((await owner.get(`${logos}/${ids[0]}`)).logo.draft).toBe(ids[0]);
  expect((await owner.get(`${logos}/own`)).logo.draft).toBe('own');
  expect([await save(signIn('captcha'), 'own'), await save(createClient(server), 'own')]).toEqual([403, 401]);
});
