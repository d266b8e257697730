/*
 * Tests that the server's data outlives restarts, damaged files and failed writes. Each test works
 * in its own temporary folder, through a client that keeps its cookie when the server is replaced.
 * A restart copies the data files to a new folder and starts another server there, while the
 * earlier one is never told to stop. The tests then compare what the new server answers with what
 * was confirmed before, and check what was logged.
 */
import {
  cpSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  statSync,
  truncateSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import Sqlite from 'libsql';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createLocalServer, type LocalServer } from './app.ts';
import { createClient } from './testing.ts';

const preferences = '/app-state/api/v2/user/userInfo/preferences';
const fresh = { email: 'fresh@example.com', password: 'my own password' };

/**
 * `beforeEach` sets these anew. `crash` changes `folder`, and `start` replaces `server` and
 * `client`, so tests must read them again after a restart.
 */
let root: string;
let folder: string;
let server: LocalServer;
let client: ReturnType<typeof createClient>;
const logged = vi.fn();

async function start(dataDir = folder) {
  server = await createLocalServer({ dataDir });
  // The new client takes over the cookie, so the device stays signed in if the new server still
  // knows the session.
  client = createClient(server, client?.cookie);
}

/** Simulates killing the server: the next one gets a copy of the current files. */
function crash() {
  // The copies lie in `root`, so that `afterEach` removes them all at once.
  const next = mkdtempSync(join(root, 'next-'));
  cpSync(folder, next, { recursive: true });
  folder = next;
}

async function restart() {
  crash();
  await start();
}

beforeEach(async () => {
  root = mkdtempSync(join(tmpdir(), 'data-'));
  folder = join(root, 'data');
  logged.mockReset();
  // Warnings and errors go to the same mock, so a test can check that nothing else was logged.
  for (const level of ['warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(logged);
  // Drops the previous test's client. Otherwise `start` would pass its cookie on.
  client = createClient({ app: undefined as never });
  await start();
});
afterEach(() => {
  vi.restoreAllMocks();
  rmSync(root, { recursive: true });
});

const signIn = (fields: Record<string, string>) => client.form('/hubkit/auth/sign-in', fields);
const signUp = () => signIn({ ...fresh, overrideLocale: 'en' });
const userProps = async () =>
  (await client.get('/_api/app-state/v1/user/state')).userInfo?.preferences.userProps as object | undefined;
const saveProps = async (props: object) => (await client.json('PATCH', preferences, { userProps: props })).status;
const sendReset = (email: string) => client.form('/_api/vop-html-login-webapp/auth/m/forgotPassword', { email });
/**
 * Uses the link of the latest message. Failures are ignored, because some tests use a link that
 * must no longer work, and check the effect afterwards.
 */
const choosePassword = (password: string) =>
  client.form(server.state.outbox.at(-1)!.link!, { password }).catch(() => {});

/**
 * Returns a function that takes the file, so that it fits into the table of damages below.
 */
const change = (sql: string) => (file: string) => {
  const database = new Sqlite(file);
  database.exec(sql);
  database.close();
};

it('keeps all confirmed changes, in files that only their owner can read', async () => {
  await signUp();
  expect(await saveProps({ logo: 'sun' })).toBe(200);
  await client.json('POST', '/_api/ping/push-notifications/register', { token: { fcmToken: 'abc' }, app: 'a' });
  await restart();
  expect(await userProps()).toEqual({ logo: 'sun' });
  expect([...server.state.pushTokens.keys()]).toEqual(['abc']);

  // The same link is used twice. It must survive the first restart, and the second restart must
  // not make it usable again, so the first password stays.
  await sendReset(fresh.email);
  await restart();
  await choosePassword('chosen first');
  await restart();
  await choosePassword('chosen later');
  expect(await signIn({ ...fresh, password: 'chosen first' })).toMatchObject({ success: true });

  const files = readdirSync(folder).map((name) => join(folder, name));
  // The mask keeps the permissions of the group and of others. The three zeros are for the folder
  // and its two files.
  expect([folder, ...files].map((path) => statSync(path).mode & 0o077)).toEqual([0, 0, 0]);
  const session = client.cookie.split('=')[1]!;
  // Latin-1 turns each byte into one character, so a binary file can be searched for the session's
  // text.
  for (const file of files) expect(readFileSync(file, 'latin1')).not.toContain(session);
  expect(logged).not.toHaveBeenCalled();
});

it('resets the sample accounts to their descriptions', async () => {
  // Changes the sample accounts in ways that contradict their descriptions: they get passwords,
  // and one gets confirmed below.
  for (const name of ['reset', 'unconfirmed', 'nopassword']) {
    await sendReset(`${name}@example.com`);
    await choosePassword('my own password');
  }
  await client.get('/user/sendVerifyEmailHubKitWeb?email=unconfirmed%40example.com');
  await client.request(server.state.outbox.at(-1)!.link!, { method: 'POST' });
  await signIn({ email: 'owner@example.com', password: server.password });
  await saveProps({ logo: 'sun' });
  const { businessId } = server.state.businesses[1]!.record;
  await client.json('PATCH', `/app-state/api/v2/user/businesses/${businessId}`, { title: 'Renamed' });
  await client.request('/vopapp/api/v2/business', {
    method: 'DELETE',
    headers: { 'x-vop-app-metasiteid': server.state.businesses[0]!.record.businessId },
  });
  // `restart` replaces `server`, so the old password has to be kept here.
  const before = server.password;
  await restart();

  expect(await userProps()).toEqual({ logo: 'sun' });
  const { businesses } = (await client.get('/_api/app-state/v1/user/state')).businesses;
  // The deleted business is back, otherwise there would be 8. The renamed one keeps its title,
  // because stored fields of businesses take precedence over the samples.
  expect(businesses).toHaveLength(9);
  expect(businesses).toContainEqual(expect.objectContaining({ title: 'Renamed' }));
  const codes = { owner: 0, reset: 9986, unconfirmed: 9996, nopassword: 9960, twofactor: 8000 };
  for (const [name, errorCode] of Object.entries(codes))
    expect(await signIn({ email: `${name}@example.com`, password: server.password })).toMatchObject({ errorCode });
  // The sample accounts take the password of the current server, so that of the previous one stops
  // working.
  expect(await signIn({ email: 'owner@example.com', password: before })).toMatchObject({ errorCode: 9960 });
});

it('separates the data of two simultaneous servers, and restores that of the first', async () => {
  await signUp();
  const { cookie } = client;
  // Starts a second server in the same folder, without `crash`, so it has to use another file than
  // the first.
  await start();
  expect(logged.mock.calls).toEqual([[expect.stringContaining('2.db')]]);
  expect(await userProps()).toBeUndefined();
  await signIn({ email: 'owner@example.com', password: server.password });
  // The sign-in at the second server replaced the cookie. The first server's session is needed to
  // see whose data the restarted server loads.
  client.cookie = cookie;
  await restart();
  expect(await userProps()).toEqual({});
});

// The damages range from an unreadable file to valid JSON of the wrong shape, which is only
// noticed when the records are loaded.
it.each([
  ['empty', (file: string) => truncateSync(file)],
  ['cut off', (file: string) => truncateSync(file, 5000)],
  ['not a database', (file: string) => writeFileSync(file, 'Not a database. '.repeat(1000))],
  ['missing table', change('DROP TABLE state')],
  ['broken text', change("UPDATE state SET content = '[{'")],
  ['invalid UTF-8', change("UPDATE state SET content = CAST(x'22ff22' AS TEXT)")],
  ['no list', change("UPDATE state SET content = 'null' WHERE name = 'sessions'")],
  ['incomplete record', change("UPDATE state SET content = '[{}]' WHERE name = 'businesses'")],
])('renames a damaged file (%s), and logs an error', async (_damage, damage) => {
  await signUp();
  crash();
  damage(join(folder, '1.db'));
  // Read after the damage but before the start, to prove that the file is set aside unchanged.
  const damaged = readFileSync(join(folder, '1.db'));
  await start();
  const [aside] = readdirSync(folder).filter((name) => name.includes('damaged'));
  expect(readFileSync(join(folder, aside!))).toEqual(damaged);
  expect(logged.mock.calls).toEqual([[expect.stringContaining(aside!)]]);
  expect(await signUp()).toMatchObject({ success: true });
});

it('adds fields and sample accounts that the stored data lacks', async () => {
  await signUp();
  crash();
  const file = join(folder, '1.db');
  // `$[#-1]` is the last account, which has just signed up, and `$[0]` is the first sample
  // account.
  change("UPDATE state SET content = json_remove(content, '$[#-1].userProps', '$[0]') WHERE name = 'accounts'")(file);
  change("UPDATE state SET content = json_remove(content, '$[0].record.members') WHERE name = 'businesses'")(file);
  await start();
  expect(await userProps()).toEqual({});
  await signIn({ email: 'owner@example.com', password: server.password });
  const { businesses } = await client.get('/_api/app-state/v1/user/state');
  // The first sample business has 12 members, and the missing field is filled in from there.
  expect(businesses.businesses[0].members).toEqual({ count: 12 });
});

it('finds logos that earlier versions stored as properties', async () => {
  await signUp();
  await saveProps({ sigilForgeLogo: { at: 1, draft: '{"design":{"name":"Sun"},"trade":"cafe"}' } });
  await restart();
  // The fields of `design` and the other answers end up side by side, each with the time of the
  // whole draft.
  const logo = { name: { value: 'Sun', at: 1 }, trade: { value: 'cafe', at: 1 } };
  expect(await client.get(`/sigil/forge/logos/${server.state.accounts.at(-1)!.id}/own`)).toMatchObject({ logo });
});

it('still serves reads if the folder is read-only', async () => {
  await signUp();
  await saveProps({ logo: 'sun' });
  crash();
  // Stands in for a read-only folder, which wouldn't stop root.
  rmSync(join(folder, '1.lock'));
  mkdirSync(join(folder, '1.lock'));
  await start();
  expect(await userProps()).toEqual({ logo: 'sun' });
  expect(await saveProps({ logo: 'star' })).toBe(507);
  // A sign-in counts as a change too, so it gets the error instead of a session.
  expect(await signIn(fresh)).toEqual({ message: 'The change could not be written' });
});

it('does not start without data that it cannot read', async () => {
  crash();
  rmSync(join(folder, '1.db'));
  // A folder in place of the database can't be opened at all. Unlike a damaged file, this must
  // stop the start.
  mkdirSync(join(folder, '1.db'));
  await expect(start()).rejects.toThrow('Unable to open');
});

it('still serves reads if the disk is full, and rejects changes that it cannot store', async () => {
  await signUp();
  await saveProps({ logo: 'sun' });
  const file = join(folder, '1.db');
  // The trigger makes each insert fail as if the disk were full, while reads still work.
  change("CREATE TRIGGER full BEFORE INSERT ON state BEGIN SELECT RAISE(FAIL, 'disk is full'); END")(file);

  // This request finds its account before another one fails, and changes it afterwards.
  let finishBody = () => {};
  // The constructor calls `start` at once, so `finishBody` is already the real function when the
  // request is sent.
  const body = new ReadableStream({
    start(controller) {
      finishBody = () => {
        controller.enqueue(new TextEncoder().encode('{"userProps":{"logo":"moon"}}'));
        controller.close();
      };
    },
  });
  const slow = client.request(preferences, { method: 'PATCH', body, duplex: 'half' } as RequestInit);
  // Lets the slow request run until it waits for its body.
  await new Promise(setImmediate);

  expect(await saveProps({ logo: 'star' })).toBe(507);
  const refused = await client.request('/m/signout');
  // The refused sign-out must not send its cookie either, or the browser would lose a session that
  // the server still has.
  expect([refused.status, refused.headers.get('Set-Cookie')]).toEqual([507, null]);
  expect(await userProps()).toEqual({ logo: 'sun' });

  change('DROP TRIGGER full')(file);
  finishBody();
  // Writing works again, but the failure in between has replaced the account that this request had
  // found. Its change would be lost, so it must not be confirmed.
  expect((await slow).status).toBe(507);
  expect(await saveProps({ logo: 'star' })).toBe(200);
  await restart();
  expect(await userProps()).toEqual({ logo: 'star' });
});

it('rejects a change that JSON cannot express, and continues', async () => {
  await signUp();
  // `JSON.stringify` throws on a BigInt. The first save fails, which restores the last stored
  // state without the BigInt, so the second one succeeds.
  server.state.accounts[0]!.userProps.count = 1n;
  expect(await saveProps({ logo: 'sun' })).toBe(507);
  expect(await saveProps({ logo: 'star' })).toBe(200);
});
