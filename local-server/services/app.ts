import { randomBytes } from 'node:crypto';
import { debuglog } from 'node:util';
import { createAdaptorServer, type ServerType } from '@hono/node-server';
import { Hono } from 'hono';
import { createMiddleware } from 'hono/factory';
import { routePath } from 'hono/route';
import { editorRoutes } from '../editor/routes.ts';
import { openSession } from './access.ts';
import { accountRoutes } from './account.ts';
import { businessesRoutes } from './businesses.ts';
import { captchaRoutes } from './captcha.ts';
import { collectRoutes } from './collect.ts';
import type { Database } from './database.ts';
import { appFiles } from './files.ts';
import type { BuiltApp } from './firstScreen.ts';
import { keepState } from './keptState.ts';
import { mailRoutes } from './mail.ts';
import { mediaRoutes } from './media.ts';
import { pagesRoutes } from './pages.ts';
import { hashPassword } from './passwords.ts';
import { pushRoutes } from './push.ts';
import { createRules, type Rule } from './rules.ts';
import { guide, seed } from './seed.ts';
import { socialRoutes } from './social.ts';
import { findAccount, type ServerState } from './state.ts';
import { usersRoutes } from './users.ts';

export interface LocalServer {
  /** Answers a request without a network: `app.request(path, init)`. */
  app: Hono;
  /** The password of every seeded account. */
  password: string;
  /** The data of all services. Tests read and change it directly. */
  state: ServerState;
  /** Changes the answers to matching requests until the result is called. */
  force(rule: Rule): () => void;
  /** Opens a session and gives its cookie. */
  signIn(email: string): { name: string; value: string };
  /** Listens on 127.0.0.1 and gives the origin. Without a port it takes the last one, or at first any that is free. */
  start(port?: number): Promise<string>;
  /** Refuses connections; state and port stay for the next start. */
  stop(): Promise<void>;
}

/** The routes of all services. Each group gets the state and asks `requireSession` or `requireInstance` itself. */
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
  editorRoutes,
];

const log = debuglog('local-server');

/** Names the route, never the path, query, headers or body: they hold ids and one-time secrets. */
const logged = createMiddleware(async (c, next) => {
  await next();
  log('%s %s %d', c.req.method, routePath(c), c.res.status);
});

/** Without this check, a page from elsewhere could have its own host name lead here, and read what is the user's. */
const isOwnHost = (address: string) => /^(127\.0\.0\.1|(.+\.)?localhost)$/.test(new URL(address).hostname);

/** Otherwise a form on a page from elsewhere could sign the user in as somebody else. Only browsers name an origin. */
const ownPagesOnly = createMiddleware(async (c, next) => {
  const origin = c.req.header('Origin');
  const isRead = c.req.method === 'GET';
  if (isRead || origin === undefined || origin === new URL(c.req.url).origin) return next();
  return c.json({ message: 'Unknown origin' }, 403);
});

const neverStored = createMiddleware(async (c, next) => {
  await next();
  if (!c.res.headers.has('Cache-Control')) c.header('Cache-Control', 'no-store');
});

/** Undefined where the database has no binary for this system. */
const findDatabase = (folder: string): Promise<Database | undefined> =>
  import('./database.ts').then(
    ({ openDatabase }) => openDatabase(folder),
    (error) =>
      void console.warn(`No database runs on this system, so accounts are lost when the server stops. ${error}`),
  );

/** Without a built app, only the services answer. */
export async function createLocalServer(
  options: Partial<BuiltApp> & {
    /** Random when absent. */
    password?: string;
    /** Where accounts and what belongs to them outlive the server. Without it they are in memory only. */
    dataDir?: string;
  } = {},
): Promise<LocalServer> {
  const password = options.password ?? randomBytes(6).toString('hex');
  const [passwordHash, database] = await Promise.all([
    hashPassword(password),
    options.dataDir === undefined ? undefined : findDatabase(options.dataDir),
  ]);
  const state = seed(passwordHash);
  const rules = createRules();

  const app = new Hono().use(logged, rules.apply, ownPagesOnly, neverStored);
  if (database) app.use(keepState(state, database));
  for (const routes of services) app.route('/', routes(state));
  if (options.appDir) app.route('/', appFiles(state, { ...options, appDir: options.appDir }));
  // Apps ask for this page to learn whether they are connected.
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
      if (!account) throw new Error(`No account has the address ${email}`);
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

/** What a person needs to know to try the app. */
export function greeting({ password }: LocalServer): string {
  const widest = Math.max(...guide.map(({ email }) => email.length));
  return [
    `Sigil Forge is ready. Sign up, or sign in with the password ${password} as`,
    '',
    ...guide.map(({ email, about }) => `  ${email.padEnd(widest)}  ${about}`),
    '',
    'Mails and codes arrive at /mail.',
  ].join('\n');
}
