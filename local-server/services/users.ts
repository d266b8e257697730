import { randomInt } from 'node:crypto';
import { type Context, Hono } from 'hono';
import { welcome } from './access.ts';
import { captchaFault } from './captcha.ts';
import { fail, readForm, succeed } from './envelope.ts';
import { hashPassword, passwordMatches, shortestPassword } from './passwords.ts';
import { type Account, addAccount, findAccount, findMember, type ServerState, send, toAddress } from './state.ts';
import { issue, read } from './tokens.ts';

const refusalsBeforeCaptcha = 3;
const wrongCodesAllowed = 5;
const codeLifetime = 10 * 60;

/** Sign-in by password, with its second factor. */
export function usersRoutes(state: ServerState) {
  /** Refused sign-ins in a row, by address. */
  const refusals = new Map<string, number>();

  function sendCode(token: string, phone: string) {
    const code = String(randomInt(1_000_000)).padStart(6, '0');
    state.codes.set(token, { code, wrong: state.codes.get(token)?.wrong ?? 0 });
    send(state, { kind: 'code', to: phone, text: `Your verification code is ${code}`, code });
  }

  const accountOfCode = async (token: string | undefined) => {
    const claims = await read(state, 'two-factor', token);
    return claims && state.accounts.find(({ id }) => id === claims.userId);
  };

  async function signUp(c: Context, email: string, password: string, remember: boolean) {
    // Hashed first: of two equal requests at once, the second must find the address taken.
    const passwordHash = await hashPassword(password);
    if (!/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email) || findAccount(state, email))
      return fail(c, 'Address missing, malformed or taken');
    if (password.length < shortestPassword) return fail(c, 'The password is too short');
    return welcome(c, state, addAccount(state, { email, passwordHash }), { remember });
  }

  async function admit(c: Context, account: Account, remember: boolean) {
    if (account.blocked) return fail(c, 'The account is blocked');
    if (account.asks === 'reset') return fail(c, 'A new password is required');
    if (account.asks === 'confirm') return fail(c, 'The address is not confirmed');
    if (!account.phone) return welcome(c, state, account, { remember });
    const twoFAToken = await issue(state, 'two-factor', { userId: account.id }, codeLifetime);
    sendCode(twoFAToken, account.phone);
    return fail(c, 'A code is required', { twoFAToken, phoneHint: `•••• ${account.phone.slice(-4)}` });
  }

  return new Hono()
    .post('/hubkit/auth/sign-in', async (c) => {
      const form = await readForm(c);
      const email = toAddress(form.email);
      const password = form.password ?? '';
      const remember = form.rememberMe === 'true';
      const known = findAccount(state, email);
      const refused = refusals.get(email) ?? 0;
      if (known?.asks === 'captcha' || refused >= refusalsBeforeCaptcha) {
        const fault = await captchaFault(state, form['recaptchaParams.recaptcha_response_field']);
        if (fault) return fail(c, fault);
      }
      const isSignUp = form.overrideLocale !== undefined;
      // For an account that exists it counts as a sign-in: the answer to the first sign-up may have been lost.
      if (isSignUp && !known) return signUp(c, email, password, remember);

      const member = known ? undefined : findMember(state, form.metaSiteId, email);
      const passwordHash = (known ?? member)?.passwordHash;
      if (!passwordHash || !(await passwordMatches(password, passwordHash))) {
        refusals.set(email, refused + 1);
        if (isSignUp) return fail(c, 'Address missing, malformed or taken');
        return fail(c, member ? 'Wrong password of the site' : 'Wrong address or password');
      }
      refusals.delete(email);
      const account = findAccount(state, email) ?? addAccount(state, { email, passwordHash });
      if (member) member.userId = account.id;
      return admit(c, account, remember);
    })

    .post('/auth/m/verifycodeandlogin', async (c) => {
      const { code, twoFAToken = '', rememberMe } = await readForm(c);
      const account = await accountOfCode(twoFAToken);
      const sent = state.codes.get(twoFAToken);
      if (!account || !sent) return fail(c, 'Code, link or token refused');
      if (code !== sent.code) {
        sent.wrong += 1;
        if (sent.wrong === wrongCodesAllowed) state.codes.delete(twoFAToken);
        return fail(c, 'Code, link or token refused');
      }
      // The code stays good, since this answer may be lost.
      return welcome(c, state, account, { remember: rememberMe === 'true' });
    })

    .post('/auth/m/resend2facode', async (c) => {
      const { twoFAToken = '' } = await readForm(c);
      const account = await accountOfCode(twoFAToken);
      if (!account?.phone || !state.codes.has(twoFAToken)) return fail(c, 'Code, link or token refused');
      sendCode(twoFAToken, account.phone);
      return succeed(c);
    })

    .get('/auth/status/', (c) => {
      const email = toAddress(c.req.query('email'));
      const account = findAccount(state, email);
      const member = findMember(state, c.req.query('metaSiteId'), email);
      return succeed(c, {
        userAuthStatus: { userId: account?.id ?? '', hasPassword: !!account?.passwordHash },
        ...(member && { memberAuthStatus: { memberId: member.id } }),
      });
    });
}
