import { Hono } from 'hono';
import { html } from 'hono/html';
import { completeSignIn } from './access.ts';
import { fail, readForm, succeed } from './envelope.ts';
import { page } from './layout.ts';
import { hashPassword, minPasswordLength } from './passwords.ts';
import { type Account, findAccount, findMember, type Message, type ServerState, send, toAddress } from './state.ts';
import { issue, readToken } from './tokens.ts';

const loginLinkLifetime = 15 * 60;
const mailLinkLifetime = 24 * 60 * 60;
const encryptedTokenLifetime = 30 * mailLinkLifetime;

/** Sends emails, and serves the outbox and the pages that its links open. */
export function mailRoutes(state: ServerState) {
  async function sendReset(kind: 'reset' | 'site-reset', to: string, ownerId: string) {
    const link = `/mail/reset/${await issue(state, 'reset', { ownerId }, mailLinkLifetime)}`;
    send(state, { kind, to, text: 'Choose a new password with this link.', link });
  }

  async function sendLoginLink(account: Account, businessId: string | undefined) {
    const passportId = await issue(state, 'login-link', { userId: account.id, businessId }, loginLinkLifetime);
    const encryptedToken = await issue(state, 'account', { userId: account.id }, encryptedTokenLifetime);
    const link = `vopsigilforge://auth/loginMagicLink/${passportId}`;
    send(state, {
      kind: 'login-link',
      to: account.email,
      text: 'Open this link on your phone to log in.',
      link,
      passportId,
      encryptedToken,
    });
  }

  return new Hono()
    .post('/_api/vop-html-login-webapp/auth/m/forgotPassword', async (c) => {
      const account = findAccount(state, toAddress((await readForm(c)).email));
      if (!account) return fail(c, 'Unknown address');
      await sendReset('reset', account.email, account.id);
      return succeed(c);
    })

    .post('/vop-sm/api/member/sendForgotPasswordMail', async (c) => {
      const { email, metaSiteId } = await readForm(c);
      const member = findMember(state, metaSiteId, toAddress(email));
      if (!member) return fail(c, 'Unknown address');
      await sendReset('site-reset', member.email, member.id);
      return succeed(c);
    })

    .get('/user/sendVerifyEmailHubKitWeb', async (c) => {
      const account = findAccount(state, toAddress(c.req.query('email')));
      if (!account) return fail(c, 'Unknown address');
      const link = `/mail/confirm/${await issue(state, 'confirm', { userId: account.id }, mailLinkLifetime)}`;
      send(state, { kind: 'confirm', to: account.email, text: 'Confirm your address with this link.', link });
      return succeed(c);
    })

    .post('/clubs/api/v1/users/login/send', async (c) => {
      type Body = { userId?: string; encryptedToken?: string };
      const body = await c.req.json<Body | null>().catch(() => null);
      const userId = body?.userId ?? (await readToken(state, 'account', body?.encryptedToken))?.userId;
      const account = state.accounts.find(({ id }) => id === userId);
      if (!account) return c.json({ error: 'Unknown account' });
      await sendLoginLink(account, c.req.query('metaSiteId'));
      return c.json({});
    })

    .get('/auth/hubkit/magiclink/:passportId', async (c) => {
      // Only for requests by the app. A link on another site could sign the user in to a different account.
      if (c.req.header('Sec-Fetch-Mode') === 'navigate') return c.notFound();
      const passport = await readToken(state, 'login-link', c.req.param('passportId'), { once: true });
      const account = state.accounts.find(({ id }) => id === passport?.userId);
      if (!account) return fail(c, 'Code, link or token refused');
      if (account.blocked) return fail(c, 'The account is blocked');
      const metaSiteId = passport?.businessId;
      const memberId = findMember(state, metaSiteId, account.email)?.id;
      return completeSignIn(c, state, account, { remember: false, payload: { memberId, metaSiteId } });
    })

    .get('/mail', (c) =>
      c.html(
        page(
          'Mails and messages',
          state.outbox.length ? state.outbox.toReversed().map(entry) : html`<p>Nothing yet.</p>`,
        ),
      ),
    )

    .get('/mail/reset/:token', async (c) =>
      c.html((await readToken(state, 'reset', c.req.param('token'))) ? passwordForm() : staleLink()),
    )
    .post('/mail/reset/:token', async (c) => {
      const { password = '' } = await readForm(c);
      if (password.length < minPasswordLength)
        return c.html(passwordForm(`Take at least ${minPasswordLength} characters.`));
      // Hashes the password before the link is used up, so that the link still works if the server is killed meanwhile.
      const passwordHash = await hashPassword(password);
      const claims = await readToken(state, 'reset', c.req.param('token'), { once: true });
      const owner = [...state.accounts, ...state.members].find(({ id }) => id === claims?.ownerId);
      if (!owner) return c.html(staleLink());
      owner.passwordHash = passwordHash;
      if ('asks' in owner && owner.asks === 'reset') delete owner.asks;
      for (const [id, { userId }] of state.sessions) if (userId === owner.id) state.sessions.delete(id);
      return c.html(page('Your new password is set', html`<p>Go back to the app and log in with it.</p>`));
    })

    .get('/mail/confirm/:token', async (c) =>
      c.html((await readToken(state, 'confirm', c.req.param('token'))) ? confirmForm() : staleLink()),
    )
    .post('/mail/confirm/:token', async (c) => {
      const claims = await readToken(state, 'confirm', c.req.param('token'), { once: true });
      const account = state.accounts.find(({ id }) => id === claims?.userId);
      if (!account) return c.html(staleLink());
      account.confirmed = true;
      if (account.asks === 'confirm') delete account.asks;
      return c.html(page('Your address is confirmed', html`<p>Go back to the app and log in.</p>`));
    });
}

const entry = ({ at, to, text, link, code }: Message) => html`<article>
  <p><small>${to}, ${new Date(at).toLocaleTimeString('en')}</small></p>
  <p>${text}</p>
  ${link && html`<p><a href="${link}">Open the link</a></p>`}
  ${code && html`<p><code>${code}</code></p>`}
</article>`;

const passwordForm = (fault = '') =>
  page(
    'Choose a new password',
    html`<form method="post">
      <label for="password">New password</label>
      <input id="password" name="password" type="password" autocomplete="new-password" required minlength="${minPasswordLength}" />
      <p role="alert">${fault}</p>
      <button>Save</button>
    </form>`,
  );

const confirmForm = () => page('Confirm your address', html`<form method="post"><button>Confirm</button></form>`);

const staleLink = () => page('This link is used or too old', html`<p>Ask for a new one in the app.</p>`);
