/*
 * Drives the login screens in a real browser, on a phone simulated inside the page. The engine,
 * the registered screens and the phone are set up once, and then each test opens its own root and
 * replaces single operations of `usersServerApi` with spies. `loginState` and `pendingLinks` are
 * shared with the screens and live on between tests, so a test that needs a certain state sets it
 * first. Most steps wait for a visible result, because navigation, alerts and requests finish
 * later than the press that starts them.
 */
import { type Hosts, setHosts, startTestEngine } from '@vop/engine';
import { loadStrings } from '@vop/localization';
import { Keyboard, layout, phone, screens } from '@vop/platform';
import { EmailStatus, ErrorCodes } from '@vop/sign-in-kit';
import { setupUiLibrary } from '@vop/ui-lib';
import { afterEach, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { LoginModule } from './LoginModule.ts';
import { type LoginView, LoginViews as Views } from './loginViews.ts';
import { ScreenNames } from './screenNames.ts';
import { loginState, pendingLinks } from './state.ts';
import { loginTestIds } from './testIDs.ts';
import { usersServerApi } from './usersServer.ts';

const email = 'olive@example.com';
const handleDeepLink = vi.fn(async () => {});
/**
 * Draws nothing, but records its props, so that a test can call `onMainCtaPress` itself.
 */
const Segmented = vi.fn<(props: { onMainCtaPress(): void }) => null>(() => null);

beforeAll(async () => {
  startTestEngine({
    app: 'commons',
    methods: {
      'core.handleDeepLink': handleDeepLink,
      'invites.fetchInviteInfo': async () => ({ metaSiteId: 'shop', title: 'Cedar & Clay' }),
    },
  });
  setHosts({ users: 'https://users.test', site: 'https://vop.test', sensor: {} } as Hosts);
  setupUiLibrary();
  // The element must exist before `screens.start` looks for its id.
  document.body.innerHTML = '<div id="phone" style="height: 100vh; display: flex"></div>';
  const module = new LoginModule();
  // Gives the broadcast a sender that does nothing, as no engine registers this module here.
  module.registerBroadcasts(() => () => {});
  for (const { id, generator } of module.components()) screens.register(id, generator);
  // An empty screen to lie under the modals that some tests open.
  screens.register('Start', () => () => null);
  screens.start('phone');
  await loadStrings();
});
beforeEach(() => {
  loginState.shouldWaitForLink = false;
});
// `handleDeepLink` is no spy on an object, so its calls are cleared separately. Otherwise a
// completed sign-in in one test would spoil the later expectation that no link was handled.
afterEach(() => {
  vi.restoreAllMocks();
  handleDeepLink.mockClear();
});

/**
 * Replaces everything on the phone with the login root. The inner `passProps` are meant for the
 * presented view, such as the email address for the password form, and the outer ones for the root
 * itself. Without a view, the root picks its own first one.
 */
const open = (presentedView?: LoginView, passProps: object = {}, more: object = {}) =>
  screens.setRoot(
    layout.stack([layout.screen(ScreenNames.LOGIN_ROOT_SCREEN, { passProps: { presentedView, passProps, ...more } })]),
  );
const view = (id: keyof typeof loginTestIds) => page.getByTestId(loginTestIds[id]);
/**
 * `exact` keeps a short name like 'Next' from matching a longer one that contains it.
 */
const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
/** Buttons ignore a second press that follows too quickly. */
const pressAgain = (name: string, expectEffect: () => void) =>
  vi.waitFor(async () => {
    // Each retry presses again, so `expectEffect` should check something that follows the press at
    // once. A slow effect could be triggered twice.
    await press(name);
    expectEffect();
  });

/**
 * The link is saved before it is announced, and both happen after the root has opened, as for an
 * invite that arrives while the app is running.
 */
async function openInvite() {
  await open();
  pendingLinks.saveInviteLinkInfo({ link: 'https://invite', businessId: 'shop' });
  pendingLinks.callConsumeLinkCallback();
  await expect.element(view('WELCOME_VIEW')).toBeVisible();
}
/**
 * Starts from the welcome view and ends with the request for the status of the address.
 */
async function enterEmail() {
  await press('Continue with Email');
  await view('EMAIL_INPUT').fill(email);
  await press('Next');
}

// Going back doesn't always lead to the previous step: the success page for a forgotten password
// returns to the login, past its form, while the one for a site's password returns to its form.
test.each<[LoginView, keyof typeof loginTestIds]>([
  [Views.CONTINUE_WITH_EMAIL, 'WELCOME_VIEW'],
  [Views.LOGIN_SIGNIN, 'CONTINUE_WITH_EMAIL_VIEW'],
  [Views.LOGIN_SIGNUP_PASSWORD, 'CONTINUE_WITH_EMAIL_VIEW'],
  [Views.LOGIN_RELOGIN_WITH_PASSWORD, 'WELCOME_VIEW'],
  [Views.LOGIN_FORGOT_PASSWORD, 'LOGIN_VIEW'],
  [Views.LOGIN_FORGOT_PASSWORD_SUCCESS, 'LOGIN_VIEW'],
  [Views.LOGIN_FORGOT_SITE_PASSWORD, 'LOGIN_VIEW'],
  [Views.LOGIN_FORGOT_SITE_PASSWORD_SUCCESS, 'FORGOT_SITE_PASSWORD_SCREEN'],
  [Views.CONFIRM_ACCOUNT, 'LOGIN_VIEW'],
  [Views.CONFIRM_ACCOUNT_SUCCESS, 'LOGIN_VIEW'],
  [Views.TWO_FACTOR_VERIFICATION, 'LOGIN_VIEW'],
  [Views.MAGIC_LINK_SEND_VIEW, 'CONTINUE_WITH_EMAIL_VIEW'],
  [Views.MAGIC_LINK_LOGIN_ERROR_VIEW, 'WELCOME_VIEW'],
  [Views.MAGIC_LINK_SWITCH_USER_SUCCESS_VIEW, 'WELCOME_VIEW'],
])('back leads from %s to %s', async (from, to) => {
  // The view is opened directly, without any history, so the target must come from the login's own
  // rules.
  await open(from, { email });
  phone!.back();
  await expect.element(view(to)).toBeVisible();
});

test('an invite that arrives during the intro hides nothing', async () => {
  // Set back by hand, because an earlier test may already have played the intro.
  loginState.hasPlayedIntro = false;
  await open();
  await expect.element(view('WELCOME_VIEW')).toBeVisible();
  expect(loginState.hasPlayedIntro).toBe(true);
  pendingLinks.saveInviteLinkInfo({ link: 'https://invite', businessId: 'shop' });
  pendingLinks.callConsumeLinkCallback();
  const button = page.getByRole('button', { name: 'Continue with Email' });
  // Counts an opacity of 0 as hidden too, which is how an interrupted fade-in would leave the
  // button. Polling gives the animation time to end.
  await expect.poll(() => button.element().checkVisibility({ opacityProperty: true })).toBe(true);
});

// Covers both cases in order. While no such screen is registered, the segment is dropped and the
// welcome view appears. Once it is registered, it opens first and its main button leads on to the
// sign-in. The segment is used up either way.
test('asks about the new business before the sign-in, if the app offers that', async () => {
  pendingLinks.saveSegmentedCreationInfo('stores');
  await open();
  await expect.element(view('WELCOME_VIEW')).toBeVisible();
  expect(pendingLinks.getLinkInfo()).toBeUndefined();

  // Must come after the first half, which relies on the screen being absent. Nothing removes it
  // afterwards.
  engine.moduleRegistry.__registerComponentAsScreen('vop.creation.segmentedPreCreationScreen', () => Segmented);
  pendingLinks.saveSegmentedCreationInfo('stores');
  pendingLinks.callConsumeLinkCallback();
  await expect.poll(() => Segmented.mock.calls.length).toBeGreaterThan(0);
  Segmented.mock.lastCall![0].onMainCtaPress();
  await expect.element(page.getByText("Choose how you'd like to continue.")).toBeVisible();
  expect(pendingLinks.getLinkInfo()).toBeUndefined();
});

// The first mail is refused and the second accepted, so the form has to survive the alert and send
// the same three arguments again.
test("resets a site's forgotten password in its own modal", async () => {
  const mail = vi.spyOn(usersServerApi, 'forgotSitePassword');
  mail.mockResolvedValue({ ok: false, response: { errorCode: 9966 } });
  await screens.setRoot(layout.stack([layout.screen('Start')]));
  const { loginActions } = await import('./actions.ts');
  await loginActions.showForgotSitePasswordModal(email, 'shop', 'instance');
  await press('Send Email');
  await press('Try Again');
  mail.mockResolvedValue({ ok: true, response: {} });
  // The count includes the refused attempt, so 2 means one new request.
  await pressAgain('Send Email', () => expect(mail).toHaveBeenCalledTimes(2));
  await press('Done');
  await expect.poll(() => screens.modalCount()).toBe(0);
  expect(mail.mock.calls).toEqual(Array(2).fill([email, 'shop', 'instance']));
});

// An empty field brings up an alert and sends nothing. With a password, the server is asked, the
// success callback runs once and the modal closes.
test("connects a membership only with the site's password", async () => {
  const connect = vi.spyOn(usersServerApi, 'connectSiteMember').mockResolvedValue({ success: true });
  const onVerifySuccess = vi.fn();
  const passProps = { metaSiteId: 'shop', clubName: 'Cedar & Clay', onVerifySuccess };
  await screens.showModal(layout.stack([layout.screen(ScreenNames.VERIFY_SITE_MEMBER_PASSWORD, { passProps })]));
  await press('Verify');
  await expect.element(page.getByRole('alertdialog', { name: 'Missing Password' })).toBeVisible();
  // The bot protection's sensor must not be reachable by keyboard.
  expect(document.querySelector('[inert] iframe')).not.toBeNull();
  await press('OK');
  // Checked after the alert is closed, so this also covers a request sent on closing it.
  expect(connect).not.toHaveBeenCalled();
  await view('PASSWORD_INPUT').fill('secret');
  await pressAgain('Verify', () => expect(connect).toHaveBeenCalled());
  await expect.poll(() => onVerifySuccess.mock.calls.length).toBe(1);
  expect(connect.mock.calls).toEqual([[{ metaSiteId: 'shop', password: 'secret' }]]);
  expect(screens.modalCount()).toBe(0);
});

// The server fails both times. In between, the user visits the page for forgotten passwords, which
// must not disturb the login form.
test('after a server error, the user can try again or reset the password', async () => {
  const logIn = vi.spyOn(usersServerApi, 'performEmailLogin').mockResolvedValue({ success: false });
  await open(Views.LOGIN_SIGNIN, { email });
  await press('Log In');
  await expect.element(page.getByRole('alertdialog', { name: 'Error' })).toBeVisible();
  await press('Try Again');
  await expect.element(view('PASSWORD_INPUT')).toHaveFocus();

  await press('Forgot Password?');
  // A half-typed address on the other page must not replace the one being signed in, which the
  // last request confirms.
  await view('EMAIL_INPUT').fill('half-ty');
  phone!.back();
  await view('PASSWORD_INPUT').fill('secret');
  await pressAgain('Log In', () => expect(logIn).toHaveBeenCalledTimes(2));
  expect(logIn.mock.lastCall![0]).toMatchObject({ email, password: 'secret' });
  // The second attempt fails as well, and its alert has to be closed so that it doesn't stay open
  // for the next test.
  await press('Try Again');
});

test('the spinner in a button has a test id', async () => {
  // A promise that never settles keeps the button busy for as long as the test looks at it.
  vi.spyOn(usersServerApi, 'performEmailLogin').mockReturnValue(new Promise(() => {}));
  await open(Views.LOGIN_SIGNIN, { email });
  await view('PASSWORD_INPUT').fill('secret');
  await press('Log In');
  await expect.element(page.getByTestId(`${loginTestIds.LOGIN_BUTTON}_Loader`)).toBeVisible();
});

test('a Google account without an email address shows an alert, which returns the focus to the button', async () => {
  const { loginActions } = await import('./actions.ts');
  // Replacing the method works because repeated imports of `actions.ts` give the same
  // `loginActions` object.
  vi.spyOn(loginActions, 'signInWithProvider').mockResolvedValue({ errorCode: ErrorCodes.INVALID_EMAIL });
  await open(Views.LOGIN_WELCOME);
  await press('Continue with Google');
  await expect.element(page.getByRole('alertdialog', { name: 'This Account Has No Email Address' })).toBeVisible();
  await press('OK');
  await expect.element(page.getByRole('button', { name: 'Continue with Google' })).toHaveFocus();
});

// The first round leaves both fields empty, so the password gets the focus and is filled in. In
// the second round the confirmation is still empty and doesn't match, so the focus moves there.
test('focuses the invalid field after the alert', async () => {
  await open(Views.LOGIN_SIGNUP_PASSWORD, { email });
  for (const [id, text] of [
    ['PASSWORD_INPUT', 'long enough'],
    ['PASSWORD_CONFIRM_INPUT', 'long'],
  ] as const) {
    await pressAgain('Sign Up', () => expect(document.querySelector('dialog')).not.toBeNull());
    await press('OK');
    await expect.element(view(id)).toHaveFocus();
    await view(id).fill(text);
  }
});

// The focused input opens the simulated keyboard. The help is then not merely covered but absent,
// and dismissing the keyboard brings it back.
test('hides the help for lost phones while the keyboard is open', async () => {
  await open(Views.TWO_FACTOR_VERIFICATION, { email, token: 'token' });
  await expect.element(view('TWO_FACTOR_VERIFICATION_INPUT')).toHaveFocus();
  const help = page.getByRole('button', { name: "Don't have your phone?" });
  expect(help.query()).toBeNull();
  Keyboard.dismiss();
  await expect.element(help).toBeVisible();
});

test('shows that the confirmation email has already been sent', async () => {
  const passProps = { email, showSuccess: true };
  await screens.setRoot(layout.stack([layout.screen(ScreenNames.CONFIRM_ACCOUNT, { passProps })]));
  await expect.element(page.getByText('Email was Sent!')).toBeVisible();
});

// The address is submitted twice with a step back in between, and the modal may open only the
// first time.
test('warns a site member only once per sign-in', async () => {
  vi.spyOn(usersServerApi, 'getEmailStatus').mockResolvedValue({ success: true, status: EmailStatus.ONLY_SITE_MEMBER });
  // Replaced so that the warning is counted without covering the form, which the test goes on
  // using.
  const showModal = vi.spyOn(screens, 'showModal').mockResolvedValue();
  await openInvite();
  await enterEmail();
  await expect.element(view('PASSWORD_INPUT')).toBeVisible();
  phone!.back();
  await press('Next');
  await expect.element(view('PASSWORD_INPUT')).toBeVisible();
  expect(showModal).toHaveBeenCalledOnce();
});

describe('a response that arrives after the user has gone back', () => {
  /** Signs in, goes back before the response arrives, and then types an address. */
  async function leave(
    signIn: () => Promise<unknown>,
    operation: 'performEmailLogin' | 'useMagicLink',
    answer: object,
  ) {
    // A stand-by function until the promise below sets the real one, which happens at once, since
    // a promise runs its executor immediately.
    let release = () => {};
    const released = new Promise<void>((resolve) => {
      release = resolve;
    });
    // The request starts normally, but its answer is held back until `release` is called.
    const request = vi.spyOn(usersServerApi, operation).mockImplementation(() => released.then(() => answer));
    await signIn();
    // Going back before the request has started would leave no late response to test.
    await vi.waitFor(() => expect(request).toHaveBeenCalledOnce());
    phone!.back();
    const welcome = view('WELCOME_VIEW');
    // Depending on where the sign-in began, going back ends on the welcome view or on the email
    // form.
    await expect.element(welcome.or(view('EMAIL_INPUT'))).toBeVisible();
    release();
    if (welcome.query()) await press('Continue with Email');
    await view('EMAIL_INPUT').fill('other@example.com');
    // If the late answer changed the view or reset the form, the typed address would be gone.
    await expect.element(view('EMAIL_INPUT')).toHaveValue('other@example.com');
    expect(handleDeepLink).not.toHaveBeenCalled();
  }

  // Expects the password form to be open already.
  async function logIn() {
    await view('PASSWORD_INPUT').fill('secret');
    await press('Log In');
  }

  // Success would normally finish the sign-in and failure would show an error, so both have to be
  // ignored.
  test.each([true, false])('of a login link changes nothing, whether it succeeded (%s) or not', (success) =>
    leave(() => open(Views.MAGIC_LINK_LOGIN_VIEW, { passportId: 'one' }), 'useMagicLink', { success }),
  );

  test("doesn't sign the user in", () =>
    leave(
      async () => {
        await open(Views.LOGIN_SIGNIN, { email });
        await logIn();
      },
      'performEmailLogin',
      { success: true },
    ));

  // The answer succeeds but reports an unverified address, which must not bring up the
  // confirmation once the user has left. Opening an invite first ties the sign-in to a business.
  test("doesn't ask for a confirmation of the email address", async () => {
    vi.spyOn(usersServerApi, 'getEmailStatus').mockResolvedValue({ success: true, status: EmailStatus.ONLY_VOP_USER });
    const check = vi.spyOn(usersServerApi, 'shouldConnectUser').mockResolvedValue({ shouldConnectUser: true });
    await leave(
      async () => {
        await openInvite();
        await enterEmail();
        await logIn();
      },
      'performEmailLogin',
      { success: true, payload: { mailStatus: 'NOT_VERIFIED' } },
    );
    // The whole run, including the step back, makes exactly one such check.
    expect(check).toHaveBeenCalledOnce();
  });
});
