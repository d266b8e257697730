import { randomBytes } from 'node:crypto';
import { debuglog } from 'node:util';
import { createAdaptorServer, type ServerType } from '@hono/node-server';
import { Hono } from 'hono';
import { createMiddleware } from 'hono/factory';
import { routePath } from 'hono/route';
import type { ReadEditorPage } from '../editor/editorPage.ts';
import { editorRoutes } from '../editor/routes.ts';
import { openSession } from './access.ts';
import { accountRoutes } from './account.ts';
import { businessesRoutes } from './businesses.ts';
import { captchaRoutes } from './captcha.ts';
import { collectRoutes } from './collect.ts';
import type { Database, Texts } from './database.ts';
import { appFiles } from './files.ts';
import { mailRoutes } from './mail.ts';
import { mediaRoutes } from './media.ts';
import type { BuiltApp } from './page.ts';
import { pagesRoutes } from './pages.ts';
import { hashPassword } from './passwords.ts';
import { persistState, restoreState } from './persistState.ts';
import { pushRoutes } from './push.ts';
import { createRules, type Rule } from './rules.ts';
import { createSamples, createState, sampleAccounts } from './seed.ts';
import { socialRoutes } from './social.ts';
import { findAccount, type ServerState } from './state.ts';
import { usersRoutes } from './users.ts';

export interface LocalServer {
  /** `app.request(path, init)` sends a request without using the network. */
  app: Hono;
  /** The password of all sample accounts. */
  password: string;
  /** The data of all services. Tests read and change it directly. */
  state: ServerState;
  /** Changes the responses to matching requests. Returns a function that removes the rule. */
  force(rule: Rule): () => void;
  /** Starts a session and returns its cookie. */
  signIn(email: string): { name: string; value: string };
  /** Listens on 127.0.0.1 and returns the origin. By default, uses the previous port, or any free one at first. */
  start(port?: number): Promise<string>;
  /** Keeps the state and the port for the next start. */
  stop(): Promise<void>;
}

/** Each service checks access itself, with `requireSession` or `requireSignedInstance`. */
const services = [
  usersRoutes,
  accountRoutes,
  socialRoutes,
  mailRoutes,
  businessesRoutes,
  collectRoutes,
  pushRoutes,
  mediaRoutes,
  captchaRoutes,
  pagesRoutes,
];

const log = debuglog('local-server');

/** Only logs the route. The path, query, headers and body contain ids and one-time secrets. */
const logRequests = createMiddleware(async (c, next) => {
  await next();
  log('%s %s %d', c.req.method, routePath(c), c.res.status);
});

/** Prevents DNS rebinding, which lets another site read the user's data by pointing its own host name here. */
const isOwnHost = (address: string) => /^(127\.0\.0\.1|(.+\.)?localhost)$/.test(new URL(address).hostname);

/**
 * Prevents other sites from submitting forms, for example to sign the user in to a different account. Clients other
 * than browsers don't send an origin.
 */
const sameOriginOnly = createMiddleware(async (c, next) => {
  const origin = c.req.header('Origin');
  const isGet = c.req.method === 'GET';
  if (isGet || origin === undefined || origin === new URL(c.req.url).origin) return next();
  return c.json({ message: 'Unknown origin' }, 403);
});

const noStore = createMiddleware(async (c, next) => {
  await next();
  if (!c.res.headers.has('Cache-Control')) c.header('Cache-Control', 'no-store');
});

/** Returns undefined if the database doesn't support this system. */
const loadDatabase = (folder: string, restore: (texts: Texts) => void): Promise<Database | undefined> =>
  import('./database.ts').then(
    ({ openDatabase }) => openDatabase(folder, restore),
    (error) =>
      void console.warn(
        `No database is available on this system, so accounts are lost when the server stops. ${error}`,
      ),
  );

/** Without a built app, only the services are available. */
export async function createLocalServer(
  options: Partial<BuiltApp> & {
    /** Random by default. */
    password?: string;
    /** The folder that stores accounts and their data. Without it, they are only kept in memory. */
    dataDir?: string;
    /** Replaces the built page of the logo editor. */
    readEditorPage?: ReadEditorPage;
  } = {},
): Promise<LocalServer> {
  const password = options.password ?? randomBytes(6).toString('hex');
  const samples = createSamples(await hashPassword(password));
  const state = createState(samples);
  const database =
    options.dataDir && (await loadDatabase(options.dataDir, (texts) => restoreState(state, samples, texts)));
  const rules = createRules();

  const app = new Hono().use(logRequests, rules.apply, sameOriginOnly, noStore);
  if (database) app.use(persistState(state, database));
  for (const routes of services) app.route('/', routes(state));
  app.route('/', editorRoutes(state, options.readEditorPage));
  if (options.appDir) app.route('/', appFiles(state, { ...options, appDir: options.appDir }));
  // Apps request this page to check their connection.
  app.get('/', (c) => c.body(null));
  app.notFound((c) => c.json({ message: 'Not found' }, 404));

  let port = 0;
  let server: ServerType | undefined;
  return {
    app,
    password,
    state,
    force: rules.force,
    signIn(email) {
      const account = findAccount(state, email);
      if (!account) throw new Error(`There is no account with the address ${email}`);
      return { name: `vopSession${port || ''}`, value: openSession(state, account) };
    },
    start: (wanted = port) =>
      new Promise((resolve, reject) => {
        server = createAdaptorServer({
          fetch: (request, env) =>
            isOwnHost(request.url)
              ? app.fetch(request, env)
              : Response.json({ message: 'Unknown host' }, { status: 421 }),
        });
        server.once('error', reject);
        server.listen(wanted, '127.0.0.1', () => {
          const address = server?.address();
          if (address && typeof address === 'object') port = address.port;
          resolve(`http://127.0.0.1:${port}`);
        });
      }),
    stop: () =>
      new Promise((resolve) => {
        if (!server) return resolve();
        server.close(() => resolve());
        if ('closeAllConnections' in server) server.closeAllConnections();
        server = undefined;
      }),
  };
}

/** Tells the user how to try the app. */
export function greeting({ password }: LocalServer): string {
  const widest = Math.max(...sampleAccounts.map(({ email }) => email.length));
  return [
    `Sigil Forge is ready. Sign up, or sign in with the password ${password} as`,
    '',
    ...sampleAccounts.map(({ email, about }) => `  ${email.padEnd(widest)}  ${about}`),
    '',
    'Emails and codes arrive at /mail.',
  ].join('\n');
}
