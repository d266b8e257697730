/*
 * Drives the sign-in and sign-up screens in a real browser against a local server, and checks both
 * what the user sees and what the server recorded. Most tests pass through the same chain:
 * openEmail loads the app and reaches the email screen, typeAccount fills in the address and
 * password, and logInAs joins the two and presses the button. The part of the address before the @
 * picks the server's behavior, such as a captcha, a second factor or a refusal. Experiments,
 * request holds and listeners have to be set up before the sign-in starts, because they affect or
 * observe requests that it sends.
 */
import { createRequire } from 'node:module';
import type { Page, Request } from '@playwright/test';
import type { LocalServer } from '@vop/local-server';
import {
  editor,
  eventsOf,
  expect,
  followMail,
  holdRequests,
  press,
  requestsTo,
  test,
  webPage,
  welcome,
  withResolvers,
} from './fixtures.ts';

/** Finds a text on the top screen only, because the screens below show the same toast. */
const shown = (page: Page, text: string) => page.locator('section:not([inert])').getByText(text, { exact: true });
const password = (page: Page) => page.getByRole('textbox', { name: 'Enter your password', exact: true });

/** Opens the screen that asks for the email address. */
async function openEmail(page: Page, way: 'Log In' | 'Sign Up' = 'Log In') {
  // Loads the app anew, so a caller can start from any page, but loses whatever the window had
  // open.
  await page.goto('/');
  await press(page, way);
  await press(page, way === 'Log In' ? 'Log in with Email' : 'Sign up with Email');
}

/** Types into the focused field. */
async function enter(page: Page, text: string) {
  // The keys go to whatever has focus and are inserted at the selection, so a caller has to make
  // sure that the right field is focused, and select old text that should be replaced.
  await page.keyboard.type(text);
  await page.keyboard.press('Enter');
}

/**
 * Returns after the press without checking the outcome, so the same steps serve for accounts that
 * get in, are refused or have to do something more.
 */
async function logInAs(page: Page, server: LocalServer, name: string, secret = server.password) {
  await openEmail(page);
  await typeAccount(page, name, secret);
  await press(page, 'Log In');
}

/** Continues from the screen that asks for the email address. */
async function typeAccount(page: Page, name: string, secret: string) {
  // Doesn't navigate, so the email screen must already be open. `fill` replaces what is in the
  // field, which lets a test come back to this screen and enter another account.
  await page.getByLabel('Enter your email').fill(`${name}@example.com`);
  await press(page, 'Continue');
  await password(page).fill(secret);
}

/**
 * An ES module has no `require` of its own. The resolved file path is what `addScriptTag` needs to
 * load the script into the page.
 */
const axe = createRequire(import.meta.url).resolve('axe-core');

/** The provider's brand color doesn't have enough contrast with white. */
const BRANDED = '[data-testid="auth.FACEBOOK_BUTTON"]';

async function expectAccessible(page: Page) {
  // The script lives in the window and is gone after a navigation, so it is added again only when
  // the current document lacks it.
  if (!(await page.evaluate(() => 'axe' in window))) await page.addScriptTag({ path: axe });
  // The function runs inside the browser and can't see this module's constants, so the selector is
  // passed in as an argument.
  const findFaults = () =>
    page.evaluate(async (branded) => {
      const { axe } = window as unknown as { axe: typeof import('axe-core') };
      // Frames are left out, so only the app's own document is examined.
      const { violations } = await axe.run(document, { resultTypes: ['violations'], iframes: false });
      // Keeps serious and critical faults and makes one entry per element, so a failure names each
      // place. A contrast fault is dropped only if its element is inside the branded button; other
      // faults in that button still count.
      return violations
        .filter(({ impact }) => impact === 'serious' || impact === 'critical')
        .flatMap(({ id, nodes }) => nodes.map(({ target }) => ({ id, target: String(target) })))
        .filter(({ id, target }) => id !== 'color-contrast' || !document.querySelector(target)?.closest(branded));
    }, BRANDED);
  // Retries, because text has too little contrast while the screen fades in.
  await expect.poll(findFaults).toEqual([]);
}

test.describe('by keyboard alone', () => {
  /** Tabs to the control and presses it. */
  async function pressByKey(page: Page, name: string) {
    const button = page.getByRole('button', { name, exact: true });
    await expect(button).toBeVisible();
    const isReached = () => button.evaluate((element) => element === document.activeElement);
    // Focus is checked before the first Tab, so a control that already has it isn't skipped. A
    // control that Tab can't reach keeps the loop going until the test times out.
    while (!(await isReached())) await page.keyboard.press('Tab');
    // Runs while the control has focus, so its focused look is examined too.
    await expectAccessible(page);
    await page.keyboard.press('Enter');
  }

  test('logs in', async ({ page, server }) => {
    await page.goto('/');
    await pressByKey(page, 'Log In');
    await pressByKey(page, 'Log in with Email');
    await expect(page.getByLabel('Enter your email')).toBeFocused();
    await expectAccessible(page);
    await enter(page, 'owner@example.com');
    await expect(password(page)).toBeFocused();
    await expectAccessible(page);
    await enter(page, server.password);
    await expect(editor(page)).toBeVisible();
  });

  test('signs up', async ({ page }) => {
    await page.goto('/');
    await pressByKey(page, 'Sign Up');
    await pressByKey(page, 'Sign up with Email');
    await expect(page.getByLabel('Enter your email')).toBeFocused();
    await enter(page, 'fresh@example.com');

    const first = page.getByLabel('Password', { exact: true });
    const second = page.getByLabel('Confirm password');
    await expect(first).toBeFocused();
    // Five characters, one below the minimum. Focus still moves on to the second field, and the
    // error stays attached to the first.
    await enter(page, 'short');
    await expect(second).toBeFocused();
    await expect(first).toHaveAccessibleDescription('Password must have at least 6 characters');
    await expectAccessible(page);
    // Two steps back, because there is another tab stop between the two fields.
    await page.keyboard.press('Shift+Tab');
    await page.keyboard.press('Shift+Tab');
    await expect(first).toBeFocused();
    await enter(page, 'long enough');
    // Both entries have 11 characters, so the length rule is met and only the differing second
    // letter can cause the error.
    await enter(page, 'lung enough');
    await expect(second).toHaveAccessibleDescription("Passwords don't match, try again");
    // Without the selection, the typed text would be added to the wrong entry instead of replacing
    // it.
    await second.selectText();
    await enter(page, 'long enough');
    await expect(editor(page)).toBeVisible();
  });
});

test('a wrong password shows an error below the field until the user types again', async ({ page, server }) => {
  await logInAs(page, server, 'owner', 'wrong');
  const refusal = 'Please re-enter your email or password to log in';
  // Reading the accessible description proves that the message is tied to the field for screen
  // readers, not merely visible near it.
  await expect(password(page)).toHaveAccessibleDescription(refusal);
  await password(page).fill(server.password);
  await expect(page.getByText(refusal)).toBeHidden();
  // By keyboard, because the button ignores a second press within 300 ms.
  await page.keyboard.press('Enter');
  await expect(editor(page)).toBeVisible();
});

test('the sign-in continues automatically after a captcha', async ({ page, server }) => {
  await logInAs(page, server, 'captcha');
  await expect(page.getByText("Just to make sure you're human")).toBeVisible();
  // Waits until the screen has stopped moving.
  await page.getByTitle('One more step').hover();
  const captcha = webPage(page, 'One more step');
  await captcha.getByLabel("I'm not a robot").check();
  await expectAccessible(page);
  // No second press of the login button follows, so reaching the editor shows that the app resumed
  // the sign-in by itself.
  await captcha.getByRole('link', { name: 'Continue' }).click();
  await expect(editor(page)).toBeVisible();
});

test('a two-factor account can sign in with a resent code', async ({ page, server }) => {
  await logInAs(page, server, 'twofactor');
  const code = page.getByLabel('6-DIGIT CODE');
  await expect(code).toBeFocused();
  await expectAccessible(page);
  await enter(page, '000');
  await expect(shown(page, 'Wrong verification code. Please try again.')).toBeVisible();
  await press(page, "Didn't get a code?");
  await page.getByText('Resend Code').click();
  await expect(shown(page, 'Verification code resent to •••• 0142')).toBeVisible();
  // The newest message in the outbox holds the resent code. It is read only after the toast has
  // confirmed the resend, and `fill` replaces the wrong digits.
  await code.fill(server.state.outbox.at(-1)!.code!);
  await press(page, 'Verify');
  await expect(editor(page)).toBeVisible();
});

test('a Google user can sign in to an existing account with its password', async ({ page, server }) => {
  await page.goto('/');
  await press(page, 'Log In');
  await press(page, 'Continue with Facebook');
  // Backing out of one provider first shows that the buttons of the others still work afterwards.
  await press(page, 'Cancel');
  await press(page, 'Continue with Google');
  await press(page, 'owner@example.com');
  await expect(shown(page, 'Account Already Exists')).toBeVisible();
  await expect(page.getByLabel('Your password')).toBeFocused();
  await expectAccessible(page);
  await enter(page, server.password);
  await expect(editor(page)).toBeVisible();
});

test('a Google account without an email address shows an error', async ({ page }) => {
  await page.goto('/');
  await press(page, 'Log In');
  await press(page, 'Continue with Google');
  await press(page, 'Perry Private');
  await expect(page.getByRole('alertdialog', { name: 'This Account Has No Email Address' })).toBeVisible();
});

test('a corrected email address is no longer marked as invalid', async ({ page }) => {
  await openEmail(page);
  const email = page.getByLabel('Enter your email');
  await email.fill('owner@example');
  await press(page, 'Continue');
  await expect(email).toHaveAccessibleDescription('Enter a valid email address');
  // The message has to go away on the edit alone, because Continue isn't pressed again.
  await email.fill('owner@example.com');
  await expect(page.getByText('Enter a valid email address')).toBeHidden();
});

test('an unconfirmed address is confirmed by email', async ({ page, server }) => {
  await logInAs(page, server, 'unconfirmed');
  await press(page, 'Send Email');
  await expect(shown(page, 'Email was Sent!')).toBeVisible();
  await expectAccessible(page);
  // Pressed before the link in the email has been followed, so the app has to answer with the
  // alert. The same button succeeds further down, once the address is confirmed.
  await press(page, 'Done');
  await expect(page.getByRole('alertdialog', { name: "Your Account Wasn't Confirmed" })).toBeVisible();
  await press(page, 'Close');
  await followMail(page, server, 'Confirm');
  await press(page, 'Done');
  await expect(editor(page)).toBeVisible();
});

// The two loops give four tests, one for each combination of the experiments.
for (const newAuth of [false, true]) {
  for (const noOldLogin of [false, true]) {
    test(`one confirmation email is sent with GrowthUseNewAuth ${newAuth} and GrowthDeprecateOldLogin ${noOldLogin}`, async ({
      page,
      server,
    }) => {
      // Set before logInAs opens the page, so that both values are in place when the app loads.
      server.state.experiments['specs.vhk.GrowthUseNewAuth'] = newAuth;
      server.state.experiments['specs.vhk.GrowthDeprecateOldLogin'] = noOldLogin;
      await logInAs(page, server, 'unconfirmed');
      await press(page, 'Send Email');
      await expect(shown(page, 'Email was Sent!')).toBeVisible();
      // Comparing the whole list checks the number as well as the kind: a second email would give
      // two entries and fail.
      expect(server.state.outbox.map(({ kind }) => kind)).toEqual(['confirm']);
    });
  }
}

test('a forgotten password is reset by email', async ({ page, server }) => {
  await logInAs(page, server, 'owner', 'forgotten');
  await press(page, 'Forgot your password?');
  await expect(shown(page, 'Reset Password')).toBeVisible();
  await expectAccessible(page);
  await press(page, 'Send Email');
  await expect(shown(page, 'Check Your Inbox')).toBeVisible();
  await followMail(page, server, 'Save', 'a new one');
  await press(page, 'Close');
  // Back on the login screen, the rejected password and its error must both be gone, leaving only
  // the plain description.
  await expect(password(page)).toHaveValue('');
  await expect(password(page)).toHaveAccessibleDescription('Password');
  await password(page).fill('a new one');
  await press(page, 'Log In');
  await expect(editor(page)).toBeVisible();
});

test.describe('without a connection', () => {
  // Cutting the connection makes the browser log this message, so it is declared as expected for
  // the tests in this group.
  test.use({ expectedErrors: ['Failed to load resource'] });

  test('the screens open, the user is asked to get online, and nothing is sent', async ({ page, context }) => {
    // The last file to load.
    const lastScreen = page.waitForResponse(/ResetPasswordRequired/);
    await page.goto('/');
    // A response is reported once its headers arrive. Going offline before the body is complete
    // could leave the screen unloaded.
    await (await lastScreen).finished();
    await context.setOffline(true);
    const requests = requestsTo(page, /^\/auth\//);
    await press(page, 'Log In');
    await press(page, 'Log in with Email');
    await expect(page.getByLabel('Enter your email')).toBeFocused();
    await enter(page, 'owner@example.com');
    await expect(shown(page, 'Get online to log in')).toBeVisible();
    expect(requests).toEqual([]);
  });

  test('a login that fails offline is logged once', async ({ page, context, server }) => {
    await openEmail(page);
    await page.getByLabel('Enter your email').fill('owner@example.com');
    await press(page, 'Continue');
    await password(page).fill(server.password);
    // The address was already accepted online, so the password step is the one that meets the lost
    // connection.
    await context.setOffline(true);
    await press(page, 'Log In');
    await expect(shown(page, 'Get online to log in')).toBeVisible();
    await context.setOffline(false);
    // Polls, because the events may reach the server some time after the connection returns.
    // Sorting makes their order irrelevant, while a repeated entry would still fail the
    // comparison.
    await expect
      .poll(() =>
        eventsOf(server, 502)
          .map(({ requestType }) => requestType)
          .sort(),
      )
      .toEqual(['check email Status', 'sign-in']);
  });
});

test('two presses send one request', async ({ page, server }) => {
  const signIn = /\/hubkit\/auth\/sign-in/;
  const requests = requestsTo(page, signIn);
  // Holding the answer back keeps the first request pending, so the second press really happens
  // during the sign-in.
  const answer = await holdRequests(page, signIn);
  await logInAs(page, server, 'owner');
  // Uses the key, since the button's own 300 ms guard would hide a missing check for a sign-in in
  // progress.
  await password(page).press('Enter');
  answer();
  await expect(editor(page)).toBeVisible();
  expect(requests).toHaveLength(1);
});

for (const { name, refusal } of [
  { name: 'blocked', refusal: "We couldn't sign you in, go ahead and try again" },
  { name: 'student', refusal: "You don't have permission to log in" },
]) {
  test(`a ${name} account is refused`, async ({ page, server }) => {
    await logInAs(page, server, name);
    await expect(password(page)).toHaveAccessibleDescription(refusal);
    expect(server.state.sessions.size).toBe(0);
    // After the server is found to have no session, the reload shows that the browser hasn't kept
    // a login either.
    await page.reload();
    await expect(welcome(page)).toBeVisible();
  });
}

/** The email addresses of the user that the app shows, and of the one that the server has a session for. */
const users = (page: Page) =>
  page.evaluate(async () => {
    // Asks the server with the window's own cookies, so the two addresses differ if the app shows
    // one account while the session belongs to another.
    const { userInfo } = await (await fetch('/_api/app-state/v1/user/state')).json();
    return [engine.state.user.email, userInfo?.email];
  });

test.describe('a slow sign-in that the user has left', () => {
  for (const where of ['the same window', 'another window']) {
    test(`does not replace the session of the next sign-in in ${where}`, async ({ page, context, server }) => {
      const { promise: released, resolve: release } = withResolvers();
      const signIn = '/hubkit/auth/sign-in';
      // The request body tells the two sign-ins apart: it contains "owner" for the first account,
      // so the request for "both" passes without waiting.
      const isSlow = (request: Request) => request.url().endsWith(signIn) && request.postData()!.includes('owner');
      await page.route(`**${signIn}`, async (route) => {
        if (isSlow(route.request())) await released;
        await route.continue();
      });
      // Listens before the sign-in starts so that no event is missed. Either outcome will do,
      // because leaving the screen may cancel the request.
      const ended = Promise.race([
        page.waitForEvent('requestfinished', isSlow),
        page.waitForEvent('requestfailed', isSlow),
      ]);

      await logInAs(page, server, 'owner');
      await press(page, 'Back');
      const next = where === 'another window' ? await context.newPage() : page;
      // After Back, the same window already shows the email screen. Only a new window has to open
      // it, and it shares the cookies of the first.
      if (next !== page) await openEmail(next);
      await typeAccount(next, 'both', server.password);
      await press(next, 'Log In');
      await expect(editor(next)).toBeVisible();
      // Released only once the second account is in, so that the late answer arrives at the moment
      // when it could overwrite the newer session.
      release();
      await ended;
      // Makes the app start again from the stored session, which would reveal a replaced one that
      // the open window doesn't show.
      await next.reload();
      await expect(editor(next)).toBeVisible();
      expect(await users(next)).toEqual(['both@example.com', 'both@example.com']);
    });
  }
});

test('after two simultaneous sign-ins, both windows show the account that the server has a session for', async ({
  page,
  context,
  server,
}) => {
  // Both windows belong to one browser context and share its cookies, so the two sign-ins compete
  // for the same session.
  const other = await context.newPage();
  const windows = { owner: page, both: other };
  // Both forms are completed before either is submitted, which leaves just the two presses to run
  // at the same time.
  for (const [name, one] of Object.entries(windows)) {
    await openEmail(one);
    await typeAccount(one, name, server.password);
  }
  // `click` would wait for animations. By then, the first sign-in would have closed the other window's form.
  const submit = (one: Page) => one.getByRole('button', { name: 'Log In', exact: true }).dispatchEvent('click');
  await Promise.all(Object.values(windows).map(submit));
  for (const one of Object.values(windows)) await expect(editor(one)).toBeVisible();
  // Either account may win. The four addresses, two per window, must come down to one distinct
  // value; a window still showing the loser makes it two, and polling gives it time to catch up.
  await expect.poll(async () => new Set([...(await users(page)), ...(await users(other))]).size).toBe(1);
});
