/*
 * Takes users through the ways to sign in, sign up and recover an account, including the replies
 * that interrupt them. `enterEmail` and `logInAs` cover the common beginning, and each test
 * continues from the view that its account leads to. The test server is part of each scenario: its
 * experiments choose the flow, `server.force` changes a reply, and its outbox holds the codes and
 * links that a user would get by mail. Experiments have to be set before the page loads.
 */
import type { Page } from '@playwright/test';
import {
  appFor,
  coreLink,
  editor,
  expect,
  followMail,
  phone,
  press,
  requestsTo,
  stored,
  test,
  webPage,
  welcome,
} from './fixtures.ts';

/**
 * Turns `GrowthSSOAuth` into `specs.vhk.GrowthSSOAuth`, the key under which the server keeps it.
 */
const experiment = (name: string) => `specs.vhk.${name}`;
/**
 * The business that the invites lead to. The app shows it as "Cedar & Clay".
 */
const shop = '5b1e55aa-0000-4000-8000-000000000001';

const view = (page: Page, id: string) => page.getByTestId(`vop.login.${id}`);
const password = (page: Page) => view(page, 'PASSWORD_INPUT');

/** Continues from the welcome view with an email address at example.com. */
async function enterEmail(page: Page, name: string) {
  await press(page, 'Continue with Email');
  await view(page, 'EMAIL_INPUT').fill(`${name}@example.com`);
  await press(page, 'Next');
}

/**
 * Returns right after the press, because the outcome depends on the account: the editor, a
 * captcha, a code or an error. Callers wait for the one they expect.
 */
async function logInAs(page: Page, name: string, secret: string) {
  await page.goto('/');
  await enterEmail(page, name);
  await password(page).fill(secret);
  await press(page, 'Log In');
}

/**
 * `void` drops the promise of the call, which `evaluate` would otherwise wait for. Callers watch
 * the page instead. Both values travel in one array, since `evaluate` passes on a single argument.
 */
const announce = (page: Page, event: string, invite: object) =>
  page.evaluate(([event, invite]) => void engine.moduleRegistry.invoke('invites.announce', event, invite), [
    event,
    invite,
  ] as const);

test.use({ appDir: appFor('commons') });

test.beforeEach(({ server }) => {
  // The defaults for this file. A test that needs the other flow overrides them before its first
  // `goto`.
  Object.assign(server.state.experiments, {
    [experiment('GrowthUseNewAuth')]: false,
    [experiment('GrowthUseNewInviteAuth')]: false,
    [experiment('LoginResendMagicLink')]: true,
  });
});

test('only the first start waits three seconds for a link', async ({ page, server }) => {
  const start = Date.now();
  await page.goto('/');
  await expect(view(page, 'TIME_WASTER_VIEW')).toBeVisible();
  await expect(view(page, 'WELCOME_VIEW')).toBeVisible();
  // The measured time includes loading the page, so only a lower limit makes sense.
  expect(Date.now() - start).toBeGreaterThan(3000);
  await expect(view(page, 'VOP_LOGO')).toBeVisible();
  await expect(page.getByRole('link', { name: 'Terms of Use' })).toBeVisible();

  // Wraps `engine.invoke` and appends each deep link to the page title, where the test can read it
  // later. This has to follow the start, since loading a page creates a new `engine`.
  await page.evaluate(() => {
    const { invoke } = engine;
    engine.invoke = (id, ...args) => {
      if (id === 'core.handleDeepLink') document.title += ` ${(args[0] as { link: string }).link}`;
      return invoke(id, ...args);
    };
  });
  await enterEmail(page, 'owner');
  await password(page).fill(server.password);
  await press(page, 'Log In');
  await expect(editor(page)).toBeVisible();
  await expect(view(page, 'FIRST_TIME_SCREEN')).toBeHidden();
  // The title has grown by exactly one link. A second call would have added another.
  expect(await page.title()).toBe('Sigil Forge core/post-login');

  // A splash could come and go before a locator looks for it. The observer checks after each
  // change to the page and reports it as a console error.
  await page.evaluate(() => {
    new MutationObserver(() => {
      if (document.querySelector('[data-testid="vop.login.TIME_WASTER_VIEW"]')) console.error('Another splash');
    }).observe(document.body, { subtree: true, childList: true });
  });
  await coreLink(page, 'core/pre-login');
  await expect(view(page, 'WELCOME_VIEW')).toBeVisible();
});

test('a new user signs up, and both passwords must match', async ({ page }) => {
  await page.goto('/');
  await enterEmail(page, 'fresh');
  await expect(page.getByText('Create Your Password')).toBeVisible();
  await password(page).fill('long enough');
  // Differs from the password by one space at the end, so the comparison must not trim its input.
  await view(page, 'PASSWORD_CONFIRM_INPUT').fill('long enough ');
  await press(page, 'Sign Up');
  await expect(page.getByRole('alertdialog', { name: "Passwords don't match" })).toBeVisible();
  await press(page, 'OK');
  await view(page, 'PASSWORD_CONFIRM_INPUT').fill('long enough');
  await page.keyboard.press('Enter');
  await expect(editor(page)).toBeVisible();
});

test('an email address that has been taken meanwhile shows an error below its field', async ({ page, server }) => {
  await page.goto('/');
  await enterEmail(page, 'fresh');
  await password(page).fill('long enough');
  await view(page, 'PASSWORD_CONFIRM_INPUT').fill('long enough');
  // Set only now, after the address was accepted as new. The sign-up then fails as if someone else
  // had registered it in between.
  server.force({ path: '/hubkit/auth/sign-in', reply: { errorCode: 9971 } });
  await press(page, 'Sign Up');
  await expect(view(page, 'EMAIL_INPUT')).toHaveAccessibleDescription('That email is already in our system.');
  // The user returns to the first step and finds the address still filled in, ready to be
  // corrected.
  await expect(view(page, 'EMAIL_INPUT')).toHaveValue('fresh@example.com');
});

test('the next attempt after a captcha includes its token', async ({ page, server }) => {
  const captcha = webPage(page, 'One more step');
  await logInAs(page, 'captcha', server.password);
  await expect(captcha.getByLabel("I'm not a robot")).toBeVisible();
  // Leaving the captcha unsolved leads back to an empty password field, and the next attempt
  // brings the captcha up again.
  await phone(page, 'back');
  await expect(password(page)).toHaveValue('');
  await password(page).fill(server.password);
  await press(page, 'Log In');
  await captcha.getByLabel("I'm not a robot").check();
  await captcha.getByRole('link', { name: 'Continue' }).click();
  // Solving the captcha does not sign the user in. It takes another attempt with the password.
  await password(page).fill(server.password);
  await press(page, 'Log In');
  await expect(editor(page)).toBeVisible();
});

test('a two-factor account can sign in with a resent code', async ({ page, server }) => {
  await logInAs(page, 'twofactor', server.password);
  const code = page.getByLabel('6-DIGIT CODE');
  await code.fill('000000');
  await press(page, 'Verify');
  await expect(page.getByText('Wrong verification code. Please try again.')).toBeVisible();
  await press(page, 'Resend code');
  await expect(page.getByText('Verification code was resent to •••• 0142')).toBeVisible();
  // Read after the message about the resent code, so the newest mail is the second one and not the
  // first.
  await code.fill(server.state.outbox.at(-1)!.code!);
  await page.keyboard.press('Enter');
  await expect(editor(page)).toBeVisible();
});

test('a forgotten password is reset by email', async ({ page, server }) => {
  // A wrong password on purpose. The dialog that follows offers another try, from which the user
  // reaches the reset.
  await logInAs(page, 'owner', 'forgotten');
  await press(page, 'Try Again');
  await press(page, 'Forgot Password?');
  // Applies to one request only, so the first attempt fails and the second one reaches the normal
  // server.
  server.force({ path: /forgotPassword$/, times: 1, reply: { errorCode: 9966 } });
  await press(page, 'Send');
  await expect(page.getByRole('alertdialog', { name: 'Wrong Email' })).toBeVisible();
  await press(page, 'Try Again');
  // Not with the button, which ignores a second press so soon after the first.
  await view(page, 'EMAIL_INPUT').press('Enter');
  await expect(page.getByText('Sent! Check Your Email')).toBeVisible();
  // Sets the new password through the link in the mail, while the app still shows its message. The
  // login below then has to work with it.
  await followMail(page, server, 'Save', 'a new one');
  await press(page, 'Got It');
  await password(page).fill('a new one');
  await press(page, 'Log In');
  await expect(editor(page)).toBeVisible();
});

test('an unconfirmed address is confirmed by email', async ({ page, server }) => {
  await logInAs(page, 'unconfirmed', server.password);
  await press(page, 'Send Email');
  await expect(page.getByText('Email was Sent!')).toBeVisible();
  // Pressed before the link in the mail was opened, so the account is still unconfirmed. The same
  // button signs the user in once `followMail` has confirmed the address.
  await press(page, 'Done');
  await expect(page.getByRole('alertdialog', { name: "Your Account Wasn't Confirmed" })).toBeVisible();
  await press(page, 'Close');
  await followMail(page, server, 'Confirm');
  await press(page, 'Done');
  await expect(editor(page)).toBeVisible();
});

test('an account without a password signs in with a link, and can request another if that fails', async ({
  page,
  server,
}) => {
  await page.goto('/');
  await enterEmail(page, 'nopassword');
  await press(page, 'Send Link');
  await expect(page.getByText('Link Sent!')).toBeVisible();
  // Looks up the newest mail at each call. The second call therefore uses the link that was
  // requested after the first one failed.
  const openLink = () => {
    const { link, passportId, encryptedToken } = server.state.outbox.at(-1)!;
    return announce(page, 'invites.magicLinkArrived', { link, passportId, encryptedToken });
  };
  // The status is fine but the body is a page of text, so the app cannot go by the status alone.
  // With `times: 1`, the second link gets the normal reply.
  server.force({ path: /magiclink/, times: 1, reply: { status: 200, body: 'a page' } });
  await openLink();
  await press(page, 'Get New Link');
  await expect(page.getByText('Link Sent!')).toBeVisible();
  await openLink();
  await expect(editor(page)).toBeVisible();
});

test('a Google user can sign in to an existing account with its password', async ({ page, server }) => {
  await page.goto('/');
  await press(page, 'Continue with Google');
  await press(page, 'owner@example.com');
  await expect(page.getByText('Account Already Exists')).toBeVisible();
  await press(page, 'Forgot Password?');
  await expect(view(page, 'FORGOT_PASSWORD_VIEW')).toBeVisible();
  // The detour must not lose the Google sign-in: back on the password view, the password still
  // completes it.
  await phone(page, 'back');
  await password(page).fill(server.password);
  await press(page, 'Login');
  await expect(editor(page)).toBeVisible();
});

test.describe('with an invite', () => {
  // The business is not one of the user's.
  test.use({ expectedErrors: ['Trying to access business'] });

  test('an invite waits for the next sign-in, and is only passed on once', async ({ page, server }) => {
    await logInAs(page, 'owner', server.password);
    await expect(editor(page)).toBeVisible();
    // Arrives while a user is signed in, so nothing is shown yet. The invite appears after the
    // logout in the next line.
    await announce(page, 'invites.inviteArrived', { link: 'https://invite', inviteId: '7', businessId: shop });
    await coreLink(page, 'core/pre-login');
    await expect(page.getByText('Join Cedar & Clay')).toBeVisible();

    await enterEmail(page, 'both');
    await expect(page.getByText("You're Already a Member of This Website")).toBeVisible();
    await press(page, 'Continue');
    await password(page).fill(server.password);
    await press(page, 'Log In');
    await expect(editor(page)).toBeVisible();
    // The member that was added last now belongs to a user, which shows that the invite was
    // accepted on the server.
    expect(server.state.members.at(-1)!.userId).toBeDefined();
    await coreLink(page, 'core/pre-login');
    // The plain welcome view is back. The invite has been used and must not come up again.
    await expect(view(page, 'VOP_LOGO')).toBeVisible();
    expect(await page.evaluate(() => engine.moduleRegistry.invoke('invites.getHandled'))).toEqual([
      { link: 'https://invite', origin: 'email' },
    ]);

    // With nobody signed in, a new invite is shown at once, without another logout.
    await announce(page, 'invites.inviteArrived', { link: 'https://other', inviteId: '8', businessId: shop });
    await expect(page.getByText('Join Cedar & Clay')).toBeVisible();
  });
});

test.describe('without a connection', () => {
  test.use({ expectedErrors: ['Failed to load resource'] });

  test('every button asks the user to get online, and nothing is sent', async ({ page, context, server }) => {
    // Has to happen online, since the code view only opens after the server has accepted the
    // password.
    await logInAs(page, 'twofactor', server.password);
    await expect(page.getByLabel('6-DIGIT CODE')).toBeVisible();
    await context.setOffline(true);
    // Collects requests from now on, so those of the login above do not count.
    const requests = requestsTo(page, /^\/(auth|hubkit|user|vop-sm)\//);
    const toast = page.getByText('Get online to log in');
    await page.getByLabel('6-DIGIT CODE').fill('000000');
    for (const name of ['Verify', 'Resend code']) {
      await press(page, name);
      await expect(toast).toBeVisible();
      // Waits until the message is gone. Otherwise the one from the first button could pass for
      // that of the second.
      await expect(toast).toBeHidden();
    }
    await phone(page, 'back');
    await password(page).fill('secret');
    await press(page, 'Log In');
    await expect(toast).toBeVisible();
    await press(page, 'Forgot Password?');
    await press(page, 'Send');
    await expect(page.getByText('Get online to reset your password')).toBeVisible();
    expect(requests).toEqual([]);
  });
});

test('two presses send one request', async ({ page, server }) => {
  const signIn = '/hubkit/auth/sign-in';
  // Keeps the first request pending for 300 milliseconds, so that the second press falls within
  // it.
  server.force({ path: signIn, delay: 300 });
  const requests = requestsTo(page, new RegExp(signIn));
  await logInAs(page, 'owner', server.password);
  await password(page).press('Enter');
  await expect(editor(page)).toBeVisible();
  expect(requests).toHaveLength(1);
});

test("a logout after a restart removes the user's name from the other apps", async ({ page, server }) => {
  // Switches to the other login flow, whose labels differ from those that `enterEmail` and
  // `logInAs` expect. The steps are therefore written out here.
  Object.assign(server.state.experiments, {
    [experiment('GrowthUseNewAuth')]: true,
    [experiment('GrowthSSOAuth')]: true,
  });
  await page.goto('/');
  await welcome(page).click();
  await press(page, 'Log in with Email');
  await page.getByLabel('Enter your email').fill('owner@example.com');
  await press(page, 'Continue');
  // `exact` matters because names otherwise also match as part of a longer one.
  await page.getByRole('textbox', { name: 'Enter your password', exact: true }).fill(server.password);
  await press(page, 'Log In');
  await expect.poll(() => stored(page)).toContain('vop.auth.sso_data');

  // A reload empties the memory of the page. The logout must then find the data to remove in the
  // storage.
  await page.reload();
  await expect(editor(page)).toBeVisible();
  await coreLink(page, 'core/pre-login');
  await expect(welcome(page)).toBeVisible();
  await expect.poll(() => stored(page)).not.toContain('vop.auth.sso_data');
});
