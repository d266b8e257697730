import { createHash, randomBytes } from 'node:crypto';
import type { Context } from 'hono';
import { getCookie, setCookie } from 'hono/cookie';
import { createMiddleware } from 'hono/factory';
import { succeed } from './envelope.ts';
import type { Account, Business, ServerState } from './state.ts';
import { expiryOf, issue, read } from './tokens.ts';

/** Browsers share cookies between all ports of a host, but each port can have a server of its own. */
export const cookieName = (c: Context, name: 'vopSession' | 'vopUser') => name + new URL(c.req.url).port;

const month = 30 * 24 * 60 * 60;

/** Sessions are stored under a hash, so that nobody who reads the data can use them. */
const hashSession = (cookie: string) => createHash('sha256').update(cookie).digest('base64url');

export function openSession(state: ServerState, account: Account): string {
  const cookie = randomBytes(32).toString('base64url');
  state.sessions.set(hashSession(cookie), { userId: account.id });
  return cookie;
}

export const isSession = (state: ServerState, cookie: string) => state.sessions.has(hashSession(cookie));

export const giveCookie = (c: Context, session: string, remember: boolean) =>
  setCookie(c, cookieName(c, 'vopSession'), session, {
    httpOnly: true,
    sameSite: 'Strict',
    path: '/',
    ...(remember && { maxAge: month }),
  });

const sessionOf = (c: Context) => getCookie(c, cookieName(c, 'vopSession')) ?? '';

/** The cookie stays: an answer that comes late would take it from a newer session. */
export function endSession(c: Context, state: ServerState) {
  state.sessions.delete(hashSession(sessionOf(c)));
}

export const signedIn = (c: Context, state: ServerState): Account | undefined => {
  const session = state.sessions.get(hashSession(sessionOf(c)));
  return session && state.accounts.find(({ id }) => id === session.userId);
};

/** Ends every successful sign-in: the session is open, the reply says whose it is. */
export function welcome(
  c: Context,
  state: ServerState,
  account: Account,
  { remember, payload, action }: { remember: boolean; payload?: object; action?: 'login' | 'register' },
) {
  endSession(c, state);
  giveCookie(c, openSession(state, account), remember);
  const facts = {
    guid: account.id,
    mailStatus: mailStatus(account),
    regColor: account.student ? 'EDUCATION_STUDENT' : '',
  };
  return succeed(c, { ...facts, ...payload }, { action });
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
 * Lets a request pass with a signed instance of a business, or with a session and the name of a business that its
 * user owns. A successful reply brings a fresh instance along. Errors have no fields, since one caller reads the body
 * whatever the status.
 */
export const requireInstance = (state: ServerState) =>
  createMiddleware<{ Variables: { account: Account; business: Business } }>(async (c, next) => {
    const authorization = c.req.header('Authorization');
    const instance = authorization ? await read(state, 'instance', authorization) : undefined;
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
