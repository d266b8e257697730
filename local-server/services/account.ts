/*
 * Answers requests about the signed-in user's account, and links that account to its memberships
 * of sites. Two routes let the session middleware turn away strangers with 401, while the hubkit
 * routes call signedIn themselves and report a missing session through fail. Both ways of
 * connecting write the account's id into the member record, and the connection status is derived
 * from that same record in the shared state.
 */
import { Hono } from 'hono';
import { parse } from 'hono/utils/cookie';
import { cookieName, endSession, isSession, mailStatus, requireSession, setSessionCookie, signedIn } from './access.ts';
import { fail, readForm, succeed } from './envelope.ts';
import { passwordMatches } from './passwords.ts';
import { findMember, type ServerState } from './state.ts';

/** The user's account, and its memberships of sites. */
export function accountRoutes(state: ServerState) {
  const session = requireSession(state);

  return new Hono()
    .get('/_api/account-settings-server/users', session, (c) => c.json({ mailStatus: mailStatus(c.var.account) }))

    .get('/session/api/v1/account', session, (c) =>
      c.json({ 'profile-image': { url: `${new URL(c.req.url).origin}/media/images/${c.var.account.id}` } }),
    )

    .post('/_api/vop-html-login-webapp/user/paramsToCookies', async (c) => {
      const { cookies = '' } = await readForm(c);
      const cookie = parse(cookies)[cookieName(c, 'vopSession')] ?? '';
      // The cookie value comes from the request body, so it is only set if its hash matches a
      // stored session.
      if (!isSession(state, cookie)) return c.json({}, 400);
      // Passing false leaves out maxAge, so the browser drops the cookie when its own session
      // ends.
      setSessionCookie(c, cookie, false);
      return c.json({});
    })

    .get('/m/signout', (c) => {
      endSession(c, state);
      return succeed(c);
    })

    .get('/vop-sm/api/hubkit/connectionStatus/', (c) => {
      const account = signedIn(c, state);
      if (!account) return fail(c, 'Not signed in');
      // Users who aren't members have nothing to connect, so they can continue.
      const member = findMember(state, c.req.query('metaSiteId'), account.email);
      // Only a member record that holds another user id, or none, counts as not connected.
      return succeed(c, { status: member && member.userId !== account.id ? 'NOT_CONNECTED' : 'CONNECTED' });
    })

    .post('/vop-sm/api/hubkit/connect', async (c) => {
      const { metaSiteId, password = '' } = await readForm(c);
      const account = signedIn(c, state);
      if (!account) return fail(c, 'Not signed in');
      const member = findMember(state, metaSiteId, account.email);
      if (!member) return fail(c, 'Not a member of the site');
      if (!(await passwordMatches(password, member.passwordHash))) return fail(c, 'Wrong password of the site');
      member.userId = account.id;
      return succeed(c);
    })

    .post('/vop-sm/api/hubkit/connectWithSession', async (c) => {
      const { metaSiteId } = await readForm(c);
      const account = signedIn(c, state);
      if (!account) return fail(c, 'Not signed in');
      // This route asks for no site password, so the confirmed address is the proof that the
      // membership found by email belongs to this user.
      if (!account.confirmed) return fail(c, 'The address is not confirmed');
      const member = findMember(state, metaSiteId, account.email);
      if (!member) return fail(c, 'Not a member of the site');
      member.userId = account.id;
      return succeed(c);
    });
}
