/*
 * Signs users in by address and password, creates accounts, and handles two-factor codes. A
 * sign-in passes the captcha check, then the password check, then `admit`, which either refuses
 * the account, completes the sign-in or sends a code. In the last case the client gets a token,
 * and the code routes use it both to find the account and as the key in `state.codes`. Failed
 * sign-ins are counted in memory for each set of routes, while accounts, members and codes live in
 * the shared state.
 */
import { randomInt } from 'node:crypto';
import { type Context, Hono } from 'hono';
import { completeSignIn } from './access.ts';
import { captchaError } from './captcha.ts';
import { fail, readForm, succeed } from './envelope.ts';
import { hashPassword, minPasswordLength, passwordMatches } from './passwords.ts';
import { type Account, addAccount, findAccount, findMember, type ServerState, send, toAddress } from './state.ts';
import { issue, readToken } from './tokens.ts';

/**
 * After three failures in a row, the fourth attempt needs a captcha.
 */
const failuresBeforeCaptcha = 3;
const wrongCodesAllowed = 5;
/**
 * In seconds. It limits the token, not the code: a code sent again keeps the token's original
 * expiry.
 */
const codeLifetime = 10 * 60;

/** Sign-in with a password, and two-factor codes. */
export function usersRoutes(state: ServerState) {
  /** The number of consecutive failures by address. */
  const failedSignIns = new Map<string, number>();

  function sendCode(token: string, phone: string) {
    // Padding keeps six digits: 42 becomes "000042".
    const code = String(randomInt(1_000_000)).padStart(6, '0');
    // Replaces the code but keeps the count of wrong ones. Otherwise, asking for a new code would
    // give five more guesses.
    state.codes.set(token, { code, wrong: state.codes.get(token)?.wrong ?? 0 });
    send(state, { kind: 'code', to: phone, text: `Your verification code is ${code}`, code });
  }

  const findCodeOwner = async (token: string | undefined) => {
    const claims = await readToken(state, 'two-factor', token);
    return claims && state.accounts.find(({ id }) => id === claims.userId);
  };

  async function signUp(c: Context, email: string, password: string, remember: boolean) {
    // Hashes the password before checking the address, so that simultaneous requests can't create the account twice.
    const passwordHash = await hashPassword(password);
    // No await separates this check from addAccount below, so no other request can take the
    // address in between.
    if (!/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email) || findAccount(state, email))
      return fail(c, 'Address missing, malformed or taken');
    if (password.length < minPasswordLength) return fail(c, 'The password is too short');
    return completeSignIn(c, state, addAccount(state, { email, passwordHash }), { remember });
  }

  // Expects that the password has been checked. A phone number matters only once nothing else bars
  // the account.
  async function admit(c: Context, account: Account, remember: boolean) {
    if (account.blocked) return fail(c, 'The account is blocked');
    if (account.asks === 'reset') return fail(c, 'A new password is required');
    if (account.asks === 'confirm') return fail(c, 'The address is not confirmed');
    if (!account.phone) return completeSignIn(c, state, account, { remember });
    const twoFAToken = await issue(state, 'two-factor', { userId: account.id }, codeLifetime);
    sendCode(twoFAToken, account.phone);
    // The answer is a failure, but it carries the token that the client needs for the code routes.
    return fail(c, 'A code is required', { twoFAToken, phoneHint: `•••• ${account.phone.slice(-4)}` });
  }

  return new Hono()
    .post('/hubkit/auth/sign-in', async (c) => {
      const form = await readForm(c);
      const email = toAddress(form.email);
      const password = form.password ?? '';
      const remember = form.rememberMe === 'true';
      const known = findAccount(state, email);
      // Counted by address, whether or not it has an account.
      const failures = failedSignIns.get(email) ?? 0;
      if (known?.asks === 'captcha' || failures >= failuresBeforeCaptcha) {
        const error = await captchaError(state, form['recaptchaParams.recaptcha_response_field']);
        if (error) return fail(c, error);
      }
      const isSignUp = form.overrideLocale !== undefined;
      // If the account exists, signs in instead, because the response to the first sign-up may have been lost.
      if (isSignUp && !known) return signUp(c, email, password, remember);

      // Site members count only if no account has the address. Without a metaSiteId, none is
      // found.
      const member = known ? undefined : findMember(state, form.metaSiteId, email);
      const passwordHash = (known ?? member)?.passwordHash;
      if (!passwordHash || !(await passwordMatches(password, passwordHash))) {
        failedSignIns.set(email, failures + 1);
        if (isSignUp) return fail(c, 'Address missing, malformed or taken');
        return fail(c, member ? 'Wrong password of the site' : 'Wrong address or password');
      }
      // The right password ends the row of failures, even if `admit` refuses the account
      // afterwards.
      failedSignIns.delete(email);
      // Searches again, because another request may have created the account during the password
      // check. A new account takes over the member's password hash.
      const account = findAccount(state, email) ?? addAccount(state, { email, passwordHash });
      if (member) member.userId = account.id;
      return admit(c, account, remember);
    })

    .post('/auth/m/verifycodeandlogin', async (c) => {
      const { code, twoFAToken = '', rememberMe } = await readForm(c);
      const account = await findCodeOwner(twoFAToken);
      const sent = state.codes.get(twoFAToken);
      if (!account || !sent) return fail(c, 'Code, link or token refused');
      if (code !== sent.code) {
        sent.wrong += 1;
        // Without its entry, the token is of no more use: this route and the one for resending
        // both require it.
        if (sent.wrong === wrongCodesAllowed) state.codes.delete(twoFAToken);
        return fail(c, 'Code, link or token refused');
      }
      // The code remains valid, because this response may be lost.
      return completeSignIn(c, state, account, { remember: rememberMe === 'true' });
    })

    .post('/auth/m/resend2facode', async (c) => {
      const { twoFAToken = '' } = await readForm(c);
      const account = await findCodeOwner(twoFAToken);
      if (!account?.phone || !state.codes.has(twoFAToken)) return fail(c, 'Code, link or token refused');
      sendCode(twoFAToken, account.phone);
      return succeed(c);
    })

    .get('/auth/status/', (c) => {
      const email = toAddress(c.req.query('email'));
      const account = findAccount(state, email);
      const member = findMember(state, c.req.query('metaSiteId'), email);
      // An unknown address gives an empty userId rather than an error, and memberAuthStatus
      // appears only if a member was found.
      return succeed(c, {
        userAuthStatus: { userId: account?.id ?? '', hasPassword: !!account?.passwordHash },
        ...(member && { memberAuthStatus: { memberId: member.id } }),
      });
    });
}
