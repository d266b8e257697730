import { createHash, randomBytes } from 'node:crypto';
import type { Context } from 'hono';
import { getCookie, setCookie } from 'hono/cookie';
import { createMiddleware } from 'hono/factory';
import { succeed } from './envelope.ts';
import type { Account, Business, ServerState } from './state.ts';
import { expiryOf, issue, readToken } from './tokens.ts';

/** Browsers share cookies between all ports of a host, but each port can have a server of its own. */
export const cookieName = (c: Context, name: 'vopSession' | 'vopUser') => name + new URL(c.req.url).port;

const month = 30 * 24 * 60 * 60;

/** Sessions are stored as hashes, so that the stored data doesn't reveal any cookies. */
const hashSession = (cookie: string) => createHash('sha256').update(cookie).digest('base64url');

export function openSession(state: ServerState, account: Account, replaces?: string): string {
  const cookie = randomBytes(32).toString('base64url');
  state.sessions.set(hashSession(cookie), { userId: account.id, replaces });
  return cookie;
}

export const isSession = (state: ServerState, cookie: string) => state.sessions.has(hashSession(cookie));

export const setSessionCookie = (c: Context, session: string, remember: boolean) =>
  setCookie(c, cookieName(c, 'vopSession'), session, {
    httpOnly: true,
    sameSite: 'Strict',
    path: '/',
    ...(remember && { maxAge: month }),
  });

const sessionIdOf = (c: Context) => hashSession(getCookie(c, cookieName(c, 'vopSession')) ?? '');

/** The first use of a session ends the previous one. A sign-in doesn't, because the response may get lost. */
function findSession(c: Context, state: ServerState) {
  const session = state.sessions.get(sessionIdOf(c));
  if (session?.replaces) {
    state.sessions.delete(session.replaces);
    delete session.replaces;
  }
  return session;
}

/** Doesn't delete the cookie, because a late response would delete the cookie of a newer session. */
export function endSession(c: Context, state: ServerState) {
  findSession(c, state);
  state.sessions.delete(sessionIdOf(c));
}

export const signedIn = (c: Context, state: ServerState): Account | undefined => {
  const session = findSession(c, state);
  return session && state.accounts.find(({ id }) => id === session.userId);
};

/** The last step of every successful sign-in. Starts a session, and responds with the user's data. */
export function completeSignIn(
  c: Context,
  state: ServerState,
  account: Account,
  { remember, payload, action }: { remember: boolean; payload?: object; action?: 'login' | 'register' },
) {
  const replaced = findSession(c, state) && sessionIdOf(c);
  setSessionCookie(c, openSession(state, account, replaced), remember);
  const user = {
    guid: account.id,
    mailStatus: mailStatus(account),
    regColor: account.student ? 'EDUCATION_STUDENT' : '',
  };
  return succeed(c, { ...user, ...payload }, { action });
}

export const mailStatus = (account: Account) => (account.confirmed ? 'VERIFIED_OPT_IN' : 'UNVERIFIED');

export const requireSession = (state: ServerState) =>
  createMiddleware<{ Variables: { account: Account } }>(async (c, next) => {
    const account = signedIn(c, state);
    if (!account) return c.json({}, 401);
    c.set('account', account);
    return next();
  });

export const signInstance = (state: ServerState, account: Account, business: Business, serviceType = 'business') =>
  issue(
    state,
    'instance',
    { businessId: business.record.businessId, userId: account.id, serviceType },
    state.instanceLifetime,
  );

/**
 * Requires a signed instance of a business, or a session together with the id of a business that the user owns.
 * Successful responses contain a new instance. Errors contain an empty object, because one caller doesn't check the
 * status.
 */
export const requireSignedInstance = (state: ServerState) =>
  createMiddleware<{ Variables: { account: Account; business: Business } }>(async (c, next) => {
    const authorization = c.req.header('Authorization');
    const instance = authorization ? await readToken(state, 'instance', authorization) : undefined;
    const account = authorization ? state.accounts.find(({ id }) => id === instance?.userId) : signedIn(c, state);
    const businessId = authorization ? instance?.businessId : c.req.header('x-vop-app-metasiteid');
    if (!account || !businessId) return c.json({}, 401);
    const business = state.businesses.find(({ record }) => record.businessId === businessId);
    if (business?.record.ownerId !== account.id) return c.json({}, 403);
    c.set('account', account);
    c.set('business', business);
    await next();
    if (c.res.status !== 200) return;
    const fresh = await signInstance(state, account, business, instance?.serviceType);
    c.header('Authorization', fresh);
    c.header('x-signed-instance-exp', String(expiryOf(fresh)));
  });
