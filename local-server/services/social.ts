/*
 * Plays the part of the social providers and signs users in with the tokens it hands out. A client
 * lists the accounts, trades an account's id for a signed token, and posts that token to the
 * provider's own sign-in path. There the token leads to an account by its stored link first, then
 * by its address, and otherwise to a new account. Accounts and links live in the shared state, and
 * completeSignIn ends each successful sign-in.
 */
import { Hono } from 'hono';
import { completeSignIn } from './access.ts';
import { fail, readBody, readForm } from './envelope.ts';
import { passwordMatches } from './passwords.ts';
import { addAccount, findAccount, type ServerState } from './state.ts';
import { issue, readToken } from './tokens.ts';

/** The path for each provider's sign-in, and the form field with its token. */
const providers: Record<string, { path: string; field: string }> = {
  google: { path: '/hubkit/social/sign-in/google', field: 'id_token' },
  facebook: { path: '/hubkit/social/sign-in/extendedFacebook', field: 'access_token' },
  apple: { path: '/hubkit/api/social/sign-in/apple', field: 'identityToken' },
};

/** The accounts that the user can choose from. They are the same for every provider. */
const providerAccounts: { id: string; name: string; email?: string }[] = [
  { id: 'new', name: 'Nora New', email: 'new@example.com' },
  { id: 'linked', name: 'Lin Linked', email: 'nopassword@example.com' },
  { id: 'owner', name: 'Olivia Owner', email: 'owner@example.com' },
  { id: 'private', name: 'Perry Private' },
];

/**
 * In seconds, as `issue` expects: 3600, or one hour.
 */
const tokenLifetime = 60 * 60;

export function socialRoutes(state: ServerState) {
  const app = new Hono()
    .get('/providers/:provider/accounts', (c) =>
      Object.hasOwn(providers, c.req.param('provider')) ? c.json(providerAccounts) : c.notFound(),
    )
    .post('/providers/:provider/token', async (c) => {
      const provider = c.req.param('provider');
      const { id } = await readBody(c);
      const providerAccount = providerAccounts.find((account) => account.id === id);
      // hasOwn turns away inherited names such as "constructor", which a plain lookup in the
      // object would find.
      if (!providerAccount || !Object.hasOwn(providers, provider)) return c.notFound();
      const { name, email } = providerAccount;
      return c.json({
        token: await issue(state, 'social', { provider, accountId: providerAccount.id, name, email }, tokenLifetime),
      });
    });

  for (const [provider, { path, field }] of Object.entries(providers)) {
    app.post(path, async (c) => {
      const form = await readForm(c);
      const remember = form.rememberMe === 'true';
      const providerAccount = await readToken(state, 'social', form[field]);
      // An invalid token gives undefined, which fails this comparison too. A valid token that was
      // issued for another provider is also refused.
      if (providerAccount?.provider !== provider) return fail(c, 'Code, link or token refused');

      const link = `${provider}:${providerAccount.accountId}`;
      // The link, such as "google:owner", comes before the address, so a linked account signs in
      // without the password check below.
      let account = state.accounts.find(({ linked }) => linked.includes(link));
      if (!account) {
        const { email, name } = providerAccount;
        if (!email) return fail(c, 'Address missing, malformed or taken');
        account = findAccount(state, email);
        if (!account) {
          const created = addAccount(state, { email, name, confirmed: true, linked: [link] });
          return completeSignIn(c, state, created, { remember, action: 'register' });
        }
        // An account with a password is linked only after the right password was sent. One without
        // a password is linked at once.
        if (account.passwordHash) {
          if (!form.password) return fail(c, 'The account has a password');
          if (!(await passwordMatches(form.password, account.passwordHash)))
            return fail(c, 'Wrong address or password');
        }
        account.linked.push(link);
      }
      if (account.blocked) return fail(c, 'The account is blocked');
      return completeSignIn(c, state, account, { remember, action: 'login' });
    });
  }
  return app;
}
