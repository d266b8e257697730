/*
 * Runs the sign-in screens in a browser, from typing and pressing buttons to the screen or message
 * that follows. The screens are registered once, and `open` then replaces the navigation root for
 * each case. `shown` records the navigation commands, and `expectNext` waits for the latest one to
 * match. Most tests use `openForm`, which redirects the login operations to `server.ask`, so that
 * a test decides what the server answers and when. The tests of complete sign-ins and of entered
 * codes replace `fetch` instead, so the services run as well.
 */
import { type Hosts, setHosts, startTestEngine } from '@vop/engine';
import { loadStrings } from '@vop/localization';
import { facebookKit, googleKit, layout, NativeComponents, NativeModules, phone, screens } from '@vop/platform';
import { appleService, EmailStatus, ErrorCodes, facebookService, moduleBridge } from '@vop/sign-in-kit';
import { setupUiLibrary, toggleToast, withConnectionState } from '@vop/ui-lib';
import { afterEach, beforeAll, beforeEach, expect, type MockInstance, onTestFinished, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { components } from '../components.ts';
import { authConfigService } from '../config/authConfigService.ts';
import { getDefaultConfig } from '../config/defaultConfig.ts';
import { Intent } from '../constants.ts';
import { ScreenNames } from '../screenNames.ts';
import { alertInfoForErrorCode } from '../services/errorTexts.ts';
import { loginService } from '../services/loginService.ts';
import { usersServerApi } from '../services/usersServer.ts';
import { testIDs } from '../testIDs.ts';

const email = 'olive@example.com';
const { engineState } = startTestEngine();
/**
 * Kept because the offline test replaces this function by assignment, which `vi.restoreAllMocks`
 * doesn't undo.
 */
const { fetchConnectionState } = withConnectionState;
/** Records the screens that open, with their props. */
const shown = vi.fn<(name?: string, props?: Record<string, unknown>) => void>();

/**
 * `setExperiments('GrowthUseNewAuth')` sends `{ 'specs.vhk.GrowthUseNewAuth': 'true' }`. Without
 * names, the configuration is empty.
 */
const setExperiments = (...names: string[]) =>
  engineState.__onAppStateChange({
    featureConfig: Object.fromEntries(names.map((name) => [`specs.vhk.${name}`, 'true'])),
  });

// The order matters: the `phone` element has to be in the document, and the screens registered,
// before `screens.start` looks for them.
beforeAll(async () => {
  setHosts({ users: 'https://users.test', content: location.origin, site: 'https://vop.test', sensor: {} } as Hosts);
  setupUiLibrary();
  await loadStrings();
  authConfigService.config = getDefaultConfig();
  document.body.innerHTML = '<div id="phone" style="height: 100vh; display: flex"></div>';
  // An empty screen that lies below the tested one, so that there is something to go back to.
  screens.register('Start', () => () => null);
  for (const { id, generator } of components) screens.register(id, generator);
  screens.start('phone');
  // A command may carry a stack or a single screen. The first child of a stack is recorded,
  // otherwise the layout itself. Commands without a layout are recorded with an undefined name, so
  // they also count as the last call.
  screens.onCommand((_, { layout }) => {
    const { name, passProps = {} } = (layout?.children[0] ?? layout)?.data ?? {};
    shown(name, passProps);
  });
});

beforeEach(() => {
  shown.mockClear();
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // The starting point for every test. Tests that need other experiments call `setExperiments`
  // again.
  setExperiments('ResetPasswordRequiredScreen', 'GrowthUseNewAuth');
});
afterEach(() => {
  // Closes alerts that a test left open by pressing their first button, so the next test doesn't
  // find them.
  for (const dialog of document.querySelectorAll('dialog')) dialog.querySelector('button')!.click();
  vi.restoreAllMocks();
  toggleToast({});
  withConnectionState.fetchConnectionState = fetchConnectionState;
});

/** Opens a screen on top of another one. */
async function open(name: string, passProps: object = {}) {
  // Replacing the root discards the stack of the previous test.
  await screens.setRoot(layout.stack([layout.screen('Start'), layout.screen(name, { passProps })]));
}
/**
 * Navigation follows asynchronously, hence the polling. `props` only needs to contain the expected
 * part of what the screen received.
 */
const expectNext = (name: string, props: object = {}) =>
  expect.poll(() => shown.mock.lastCall).toMatchObject([name, props]);

const control = (id: keyof typeof testIDs.testIDs) => page.getByTestId(testIDs.testIDs[id]);
/**
 * The exact match keeps `Back` from also finding `Back to Login`.
 */
const press = (name: string) => page.getByRole('button', { name, exact: true }).click();

/** Advances the clock, so that the next press of a button isn't ignored. */
function letTimePass() {
  // The clock then stands still at this value until `afterEach` restores it. Calling the function
  // again adds another second.
  const later = performance.now() + 1_000;
  vi.spyOn(performance, 'now').mockReturnValue(later);
}

/** Replaces all server requests of the sign-in screens with one function. */
const server = { ask: async (_password: string): Promise<any> => {} };

/**
 * Describes how to fill in and send one screen. Forms with fields are sent with the Enter key, the
 * others by clicking `button`. `offline` is the message expected without a connection.
 */
interface Form {
  name: string;
  props?: object;
  fields?: [id: keyof typeof testIDs.testIDs, text: string][];
  button: keyof typeof testIDs.testIDs;
  offline: string;
}

/**
 * Other tests rely on the order: the first entry is used as `logIn`, and the second as the form
 * for a new password.
 */
const forms: Form[] = [
  {
    name: ScreenNames.VERIFY_PASSWORD,
    fields: [['VERIFY_PASSWORD_INPUT', 'secret!']],
    button: 'LOGIN_BUTTON',
    offline: 'Get online to log in',
  },
  {
    name: ScreenNames.CREATE_PASSWORD,
    fields: [
      ['CREATE_PASSWORD_INPUT', 'secret!'],
      ['CONFIRM_PASSWORD_INPUT', 'secret!'],
    ],
    button: 'CREATE_PASSWORD_BUTTON',
    offline: 'Get online to sign up',
  },
  {
    name: ScreenNames.RELOGIN_PASSWORD_SCREEN,
    props: { loginType: 'google', passwordCallback: (password: string) => server.ask(password) },
    fields: [['VERIFY_PASSWORD_INPUT', 'secret!']],
    button: 'LOGIN_BUTTON',
    offline: 'Get online to log in',
  },
  {
    name: ScreenNames.ENTER_EMAIL_SCREEN,
    fields: [['EMAIL_INPUT', email]],
    button: 'EMAIL_CONTINUE_BUTTON',
    offline: 'Get online to log in',
  },
  { name: ScreenNames.AUTH_METHODS, button: 'GOOGLE_BUTTON', offline: 'Get online to log in' },
  {
    name: ScreenNames.FORGOT_PASSWORD,
    button: 'FORGOT_PASSWORD_MAIN_CTA',
    offline: 'Get online to reset your password',
  },
  {
    name: ScreenNames.RESET_PASSWORD_REQUIRED,
    button: 'RESET_PASSWORD_REQUIRED_CTA',
    offline: 'Get online to reset your password',
  },
  {
    name: ScreenNames.CONFIRM_ACCOUNT_SCREEN,
    button: 'CONFIRM_ACCOUNT_SEND_EMAIL_CTA',
    offline: 'Get online to confirm your account',
  },
];

async function openForm({ name, props, fields = [], button }: Form) {
  // The spy has to exist before the loop, because the operations below are given the current
  // `server.ask`. With the original function, their calls wouldn't be counted.
  const ask = vi.spyOn(server, 'ask');
  for (const operation of ['loginEmail', 'signup', 'resetPassword', 'sendConfirmationEmail'] as const) {
    vi.spyOn(loginService, operation).mockImplementation(server.ask as never);
  }
  vi.spyOn(loginService, 'signInWithProvider').mockImplementation(server.ask as never);
  vi.spyOn(usersServerApi, 'getEmailStatus').mockImplementation(server.ask as never);
  // `props` comes last, so a form can override the email address and the intent.
  await open(name, { email, intent: Intent.EXISTING_USER, ...props });
  for (const [id, text] of fields) await control(id).fill(text);
  // After filling, the focus is in the last field, so Enter submits from there.
  return { ask, send: () => (fields.length > 0 ? userEvent.keyboard('{Enter}') : control(button).click()) };
}

/** Delays the response until the returned function is called with it. */
function holdResponse(ask: MockInstance<typeof server.ask>) {
  // The promise runs its callback immediately, so `resolve` already holds the real function when
  // it is returned. All calls of `ask` share this one response.
  let resolve = (_: object) => {};
  const response = new Promise<object>((settle) => {
    resolve = settle;
  });
  ask.mockReturnValue(response);
  return resolve;
}

/**
 * Carries the error code both at the top level and inside `response`, with `success` and `ok` both
 * false, so one refusal serves operations with different response formats.
 */
const refusal = (errorCode: number) => ({ success: false, errorCode, ok: false, response: { errorCode } });
const texts = (errorCode: number) => alertInfoForErrorCode(errorCode);

test.each(forms)('$name shows the error of a failed request, and only sends it once', async (form) => {
  const { ask, send } = await openForm(form);
  const respond = holdResponse(ask);
  await send();
  // Tries to send again while the first request is pending. In forms without fields, Enter acts on
  // the button that was just clicked.
  await userEvent.keyboard('{Enter}');
  await expect.poll(() => ask.mock.calls.length).toBe(1);
  // The fields are read-only meanwhile, so that the response matches what they contain.
  for (const [id] of form.fields ?? []) await expect.element(control(id)).toHaveAttribute('readonly');
  respond(refusal(ErrorCodes.NO_CONNECTION));
  await expect.element(page.getByText(texts(ErrorCodes.NO_CONNECTION).message)).toBeVisible();
  // The count is checked again after the form has stopped being busy, so a second request that
  // starts late is noticed too.
  await expect.poll(() => document.querySelector('[aria-busy]')).toBeNull();
  expect(ask).toHaveBeenCalledTimes(1);
});

/**
 * One case rejects, the other resolves without an error code. Both must end in the message for an
 * internal server error.
 */
const failures = [
  { when: 'something fails after the sign-in', fail: () => Promise.reject(new Error('The engine has no state')) },
  { when: 'the server gives no reason', fail: async () => ({ response: {} }) },
];

// Combines each form with each failure: 8 forms and 2 failures give 16 cases.
test.each(forms.flatMap((form) => failures.map((failure) => ({ ...form, ...failure }))))(
  '$name shows an error if $when',
  async (form) => {
    const { ask, send } = await openForm(form);
    ask.mockImplementation(form.fail);
    await send();
    await expect.element(page.getByText(texts(ErrorCodes.INTERNAL_SERVER_ERROR).message)).toBeVisible();
    await expect.poll(() => document.querySelector('[aria-busy]')).toBeNull();
  },
);

test.each(forms)('$name sends nothing while offline', async (form) => {
  // Set before the form opens. Only the two connection fields differ from the real state.
  withConnectionState.fetchConnectionState = () => ({ ...fetchConnectionState(), type: 'none', isConnected: false });
  const { ask, send } = await openForm(form);
  await send();
  await expect.element(page.getByText(form.offline).last()).toBeVisible();
  expect(ask).not.toHaveBeenCalled();
});

/**
 * The cast tells TypeScript that the first entry exists, so `logIn` isn't possibly undefined.
 */
const [logIn] = forms as [Form];

// These refusals continue on another screen instead of showing an error. Both captcha codes lead
// to the same one.
test.each([
  [ErrorCodes.CAPTCHA_REQUIRED, ScreenNames.CAPTCHA_SCREEN],
  [ErrorCodes.CAPTCHA_FAILED, ScreenNames.CAPTCHA_SCREEN],
  [ErrorCodes.DUPLICATE_CONTACT_NEED_VERIFY, ScreenNames.CONFIRM_ACCOUNT_SCREEN],
  [ErrorCodes.REQUIRED_2FA, ScreenNames.TWO_FACTOR_SCREEN],
  [ErrorCodes.RESET_PASSWORD_REQUIRED, ScreenNames.RESET_PASSWORD_REQUIRED],
])('a login refused with error %i opens %s', async (code, next) => {
  const { ask, send } = await openForm(logIn);
  ask.mockResolvedValue(refusal(code));
  await send();
  await expectNext(next);
});

// The refusal contains nothing but the error code, and the screen must still offer its input.
test("a code can be entered even if the server doesn't say where it was sent", async () => {
  const { ask, send } = await openForm(logIn);
  ask.mockResolvedValue(refusal(ErrorCodes.REQUIRED_2FA));
  await send();
  await expect.element(control('TWO_FACTOR_AUTH_INPUT')).toBeVisible();
});

test('ignores a response that arrives after the user has gone back', async () => {
  const { ask, send } = await openForm(logIn);
  const respond = holdResponse(ask);
  await send();
  await expect.poll(() => ask.mock.calls.length).toBe(1);
  await press('Back');
  // Waits until the screen is really gone. Only then is the record cleared, so that going back
  // itself isn't mistaken for a reaction to the response.
  await expect.element(control('VERIFY_PASSWORD_INPUT')).not.toBeInTheDocument();
  shown.mockClear();
  respond(refusal(ErrorCodes.CAPTCHA_REQUIRED));
  // A timeout runs after the pending promise callbacks, so the response has been handled before
  // the test checks that nothing happened.
  await new Promise((resolve) => setTimeout(resolve));
  expect(shown).not.toHaveBeenCalled();
  expect(page.getByRole('alertdialog').elements()).toHaveLength(0);
});

/** Delays the response to every request until `release` is called. */
function holdResponses(response: object) {
  let release = () => {};
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  // Replaces `fetch` itself, so the code between the form and the network runs as well. Each
  // request waits for the same promise, and one call of `release` answers them all.
  const request = vi.spyOn(window, 'fetch').mockImplementation(async () => {
    await released;
    return { json: async () => response } as Response;
  });
  return { request, release };
}

const fillIn = async (name: string, fields: Form['fields'] = []) => {
  // Passes the props of several screens at once, so the same helper opens password and code
  // screens.
  await open(name, { email, intent: Intent.EXISTING_USER, token: 'token', phoneHint: '1234' });
  for (const [id, text] of fields) await control(id).fill(text);
  await userEvent.keyboard('{Enter}');
};
const choose = async (button: keyof typeof testIDs.testIDs) => {
  await open(ScreenNames.AUTH_METHODS, { intent: Intent.EXISTING_USER });
  await control(button).click();
};

test.each<[name: string, signIn: () => Promise<void>]>([
  ['a password', () => fillIn(logIn.name, logIn.fields)],
  ['a new password', () => fillIn(forms[1]!.name, forms[1]!.fields)],
  ['a code', () => fillIn(ScreenNames.TWO_FACTOR_SCREEN, [['TWO_FACTOR_AUTH_INPUT', '123456']])],
  ['a login link', () => open(ScreenNames.MAGIC_LINK_LOGIN_SCREEN, { passportId: 'link' })],
  ['Google', () => choose('GOOGLE_BUTTON')],
  ['Facebook', () => choose('FACEBOOK_BUTTON')],
  ['Apple', () => choose('APPLE_BUTTON')],
])('signing in with %s succeeds, unless the user goes back before the response', async (_name, signIn) => {
  // The providers answer at once with made-up accounts and tokens. That leaves the request to the
  // server as the one step the test holds back.
  vi.spyOn(appleService, 'isSupported').mockReturnValue(true);
  vi.spyOn(googleKit, 'signIn').mockResolvedValue({
    user: { id: 'me', name: 'Me', email },
    idToken: 'token',
    serverAuthCode: '',
  });
  vi.spyOn(facebookKit, 'logIn').mockResolvedValue({ isCancelled: false });
  vi.spyOn(facebookKit, 'currentAccessToken').mockResolvedValue('token');
  vi.spyOn(facebookService, 'fetchProfile').mockResolvedValue({ id: 'me', name: 'Me', avatar: '' });
  vi.spyOn(NativeModules.RNApple, 'authenticate').mockResolvedValue({ identityToken: 'token' } as never);
  // Counts how often the user gets into the app: once after a completed sign-in, and not at all
  // after going back.
  const enter = vi.spyOn(moduleBridge, 'handleDeepLink').mockResolvedValue();

  // Each way to sign in runs twice, first to the end and then with a step back. The counter is
  // cleared and `fetch` is restored in between, so the rounds don't affect each other.
  for (const goesBack of [false, true]) {
    enter.mockClear();
    const { request, release } = holdResponses({ success: true, errorCode: 0 });
    await signIn();
    // Going back only makes sense for this test once the request is on its way.
    await expect.poll(() => request.mock.calls.length).toBe(1);
    // Release the response while the screen is still closing.
    if (goesBack) phone!.back();
    release();
    await new Promise((resolve) => setTimeout(resolve));
    expect(enter).toHaveBeenCalledTimes(goesBack ? 0 : 1);
    request.mockRestore();
  }
});

test.each([
  [{ success: false, errorCode: ErrorCodes.AUTHENTICATION_FAILED }, 'Wrong verification code. Please try again.'],
  [{ success: false, errorCode: ErrorCodes.INTERNAL_SERVER_ERROR }, 'Something went wrong. Please try again.'],
  [undefined, 'Something went wrong. Please try again.'],
])('the response %j to a code shows the matching error', async (response, text) => {
  // An undefined response stands for a body that can't be read: `json` rejects, and the general
  // message must appear.
  vi.spyOn(window, 'fetch').mockResolvedValue({
    json: async () => response ?? Promise.reject(new Error('No response')),
  } as Response);
  // The code is typed with a space, as in `123 456`. The field must drop it and show `123456`.
  await fillIn(ScreenNames.TWO_FACTOR_SCREEN, [['TWO_FACTOR_AUTH_INPUT', '123 456']]);
  await expect.element(page.getByText(text)).toBeVisible();
  await expect.element(control('TWO_FACTOR_AUTH_INPUT')).toHaveValue('123456');
});

test('any other login error appears below the field', async () => {
  setExperiments();
  const { ask } = await openForm(logIn);
  // The values of a numeric enum also include its names, so only the numbers are kept.
  const codes = Object.values(ErrorCodes).filter((code) => typeof code === 'number');
  for (const code of codes.filter((code) => ![8000, 9981, 9982, 9996].includes(code))) {
    // The same open form is sent again for each code, so each message must replace the previous
    // one.
    ask.mockResolvedValue(refusal(code));
    await userEvent.keyboard('{Enter}');
    await expect.element(control('VERIFY_PASSWORD_INPUT')).toHaveAccessibleDescription(texts(code).message);
  }
  // After an error, the field is expected to stay invalid with the six characters of `secret`, and
  // to become valid again with the seven of `secret!`.
  await control('VERIFY_PASSWORD_INPUT').fill('secret');
  await expect.element(control('VERIFY_PASSWORD_INPUT')).toBeInvalid();
  await control('VERIFY_PASSWORD_INPUT').fill('secret!');
  await expect.element(control('VERIFY_PASSWORD_INPUT')).toBeValid();
});

// The login repeats its request as soon as the captcha is solved, which makes two. The form for a
// new password waits for the button, so it remains at one.
test.each([
  { form: logIn, requests: 2 },
  { form: forms[1]!, requests: 1 },
])('$form.name has sent $requests requests when a captcha is solved', async ({ form, requests }) => {
  const { ask, send } = await openForm(form);
  ask.mockResolvedValue(refusal(ErrorCodes.CAPTCHA_REQUIRED));
  await send();
  await expectNext(ScreenNames.CAPTCHA_SCREEN);
  ask.mockResolvedValue({ success: true });
  // Plays the part of the captcha screen by calling the callback that was recorded with its props.
  // The successful response is set first, because the login sends its request right away.
  const { onCaptchaResponse } = shown.mock.lastCall![1] as { onCaptchaResponse(token: string): void };
  onCaptchaResponse('human');
  await screens.dismissAllModals();
  expect(ask).toHaveBeenCalledTimes(requests);
  await control(form.button).click();
  // Whichever form it is, the request sent with the button must include the captcha token.
  await expect.poll(() => ask.mock.lastCall).toMatchObject([{ recaptchaResponse: 'human' }]);
});

test.each([ScreenNames.VERIFY_PASSWORD, ScreenNames.CREATE_PASSWORD])(
  '%s tells password managers the email address',
  async (name) => {
    await open(name, { email });
    // The screens ask only for a password, so the address has to be in a field marked as the
    // username.
    expect(document.querySelector('[autocomplete=username]')).toHaveValue(email);
  },
);

test('both buttons for a forgotten password are visible in landscape', async () => {
  await page.viewport(667, 375);
  // Registered before the checks, so the portrait size returns even if one of them fails. The
  // ratio 1 demands that the whole button is visible.
  onTestFinished(() => page.viewport(390, 844));
  await open(ScreenNames.FORGOT_PASSWORD, { email });
  await expect.element(control('FORGOT_PASSWORD_SECONDARY_CTA')).toBeInViewport({ ratio: 1 });
});

const { START_CREATING, EXISTING_USER, INVITE } = Intent;
const { NO_VOP_NO_SITE_MEMBER, ONLY_VOP_USER, ONLY_SITE_MEMBER } = EmailStatus;

// The intent decides what an email status means: a new address leads to a new password when
// signing up, but is an error when logging in. The last two cases differ only in the experiment,
// which replaces the message with a screen.
test.each([
  { intent: START_CREATING, status: NO_VOP_NO_SITE_MEMBER, next: ScreenNames.CREATE_PASSWORD },
  { intent: INVITE, status: NO_VOP_NO_SITE_MEMBER, next: ScreenNames.CREATE_PASSWORD },
  { intent: EXISTING_USER, status: NO_VOP_NO_SITE_MEMBER, text: 'Enter a valid email address' },
  { intent: EXISTING_USER, status: ONLY_VOP_USER, next: ScreenNames.VERIFY_PASSWORD },
  { intent: INVITE, status: ONLY_SITE_MEMBER, next: ScreenNames.VERIFY_PASSWORD },
  { intent: START_CREATING, status: ONLY_VOP_USER, text: 'This Email Is Already in Use' },
  {
    intent: START_CREATING,
    status: ONLY_VOP_USER,
    experiment: 'LoginResendMagicLink',
    next: ScreenNames.MAGIC_LINK_SEND_SCREEN,
  },
])('handles $intent with the email status $status', async ({ intent, status, ...expected }) => {
  setExperiments(expected.experiment ?? '');
  vi.spyOn(usersServerApi, 'getEmailStatus').mockResolvedValue({ success: true, status });
  await open(ScreenNames.ENTER_EMAIL_SCREEN, { intent, initialEmailAddress: email });
  // Each case expects either a next screen, which must receive the email address, or a text on the
  // current one.
  if (expected.next) await expectNext(expected.next, { email });
  if (expected.text) await expect.element(page.getByText(expected.text)).toBeVisible();
});

test('an unconfirmed user can try again until the sign-in succeeds', async () => {
  const { ask, send } = await openForm(logIn);
  ask.mockResolvedValue(refusal(ErrorCodes.DUPLICATE_CONTACT_NEED_VERIFY));
  await send();
  // Each response is set just before the action that requests it: first the confirmation email,
  // then a sign-in that is still refused, and finally one that succeeds.
  ask.mockResolvedValue({ ok: true });
  await control('CONFIRM_ACCOUNT_SEND_EMAIL_CTA').click();
  ask.mockResolvedValue(refusal(ErrorCodes.DUPLICATE_CONTACT_NEED_VERIFY));
  await control('CONFIRM_ACCOUNT_DONE_CTA').click();
  await press('Close');
  // The same button was pressed a moment ago, so without this the second press would be ignored.
  letTimePass();
  ask.mockResolvedValue({ success: true });
  await control('CONFIRM_ACCOUNT_DONE_CTA').click();
  // The four requests are the first login, the email and two attempts to continue. The last one
  // must repeat the original address and password.
  await expect.poll(() => ask.mock.calls.length).toBe(4);
  expect(ask.mock.lastCall).toMatchObject([{ email, password: 'secret!' }]);
  expect(page.getByRole('alertdialog').elements()).toHaveLength(0);
});

// Only an explicit success lets the user in. A plain `success: false` means the account isn't
// confirmed, while missing results and error codes lead to the general alert.
test.each([
  { response: { success: true }, entries: 1 },
  { response: { success: false }, entries: 0, alert: "Your Account Wasn't Confirmed" },
  { response: {}, entries: 0, alert: "We couldn't sign you in" },
  { response: { errorCode: ErrorCodes.NO_CONNECTION }, entries: 0, alert: "We couldn't sign you in" },
  { response: { success: false, errorCode: -2012 }, entries: 0, alert: "We couldn't sign you in" },
])(
  'a site member with a confirmed address signs in after the response $response: $entries',
  async ({ response, entries, alert }) => {
    const connect = vi.spyOn(loginService, 'connectSiteMember').mockResolvedValue(response);
    const onVerifySuccess = vi.fn();
    await open(ScreenNames.CONFIRM_ACCOUNT_SCREEN, { email, businessId: 'shop', isEmailSent: true, onVerifySuccess });
    await press('Done');
    // Waiting for the alert first makes the count of 0 meaningful: by then the response has been
    // handled.
    if (alert) await expect.element(page.getByRole('alertdialog')).toHaveTextContent(alert);
    await expect.poll(() => onVerifySuccess.mock.calls.length).toBe(entries);
    expect(connect.mock.calls).toEqual([['shop']]);
  },
);

// A site password is reset only if both the business and the member instance are known. With
// `shop` alone, the normal reset is used. In the last case, both values come from the invitation,
// as `club` and `guests`.
test.each([
  { props: {}, operation: 'resetPassword', args: [email] },
  { props: { businessId: 'shop' }, operation: 'resetPassword', args: [email] },
  {
    props: { businessId: 'shop', siteMemberInstanceId: 'members' },
    operation: 'resetSitePassword',
    args: [email, 'shop', 'members'],
  },
  {
    props: {
      emailStatus: ONLY_SITE_MEMBER,
      inviteInfo: { businessId: 'club', joinInformation: { siteMemberInstanceId: 'guests' } },
    },
    operation: 'resetSitePassword',
    args: [email, 'club', 'guests'],
  },
] as const)('a forgotten password is reset with $operation $args', async ({ props, operation, args }) => {
  const request = vi.spyOn(loginService, operation).mockResolvedValue({ ok: true, response: {} });
  await open(ScreenNames.FORGOT_PASSWORD, { email, ...props });
  await control('FORGOT_PASSWORD_MAIN_CTA').click();
  await expect.element(page.getByText(`We've sent an email to ${email}`)).toBeVisible();
  expect(request.mock.calls).toEqual([args]);
});

test('a site member can reset the password, open the email and continue', async () => {
  const onDone = vi.fn();
  const openMail = vi.spyOn(NativeComponents.EmailUtils, 'launchMailApp').mockResolvedValue(undefined);
  const request = vi.spyOn(loginService, 'resetSitePassword');
  // The first request fails and later ones succeed, so the test passes through the error and its
  // `Try Again` button before the email is sent.
  request.mockResolvedValueOnce({ ok: false, response: { errorCode: ErrorCodes.NO_CONNECTION } });
  request.mockResolvedValue({ ok: true, response: {} });
  await open('Start');
  await loginService.showAlreadySiteMemberWarningScreenIfNeeded({
    businessId: 'shop',
    businessTitle: 'Cedar & Clay',
    email,
    emailStatus: ONLY_SITE_MEMBER,
    siteMemberInstanceId: 'members',
    onDone,
  });
  await expect.element(page.getByText('Continue to Cedar & Clay on the Vop Sigil Forge app')).toBeVisible();
  await press('Reset Password');
  await press('Try Again');
  // `Reset Password` is pressed for the second time here, so the clock must move on first.
  letTimePass();
  await press('Reset Password');
  await press('Go to Email');
  expect(openMail).toHaveBeenCalledTimes(1);
  await press('Continue');
  await expect.poll(() => onDone.mock.calls.length).toBe(1);
  // Continuing must also close the modals that were opened on the way.
  expect(screens.modalCount()).toBe(0);
});

test('the user can request a new login link if one fails', async () => {
  const request = vi.spyOn(usersServerApi, 'sendLoginMagicLinkEmail');
  request.mockResolvedValue({ ok: true, response: {} });
  vi.spyOn(usersServerApi, 'useMagicLink').mockResolvedValue(refusal(ErrorCodes.AUTHENTICATION_FAILED));
  await open(ScreenNames.MAGIC_LINK_LOGIN_SCREEN, { passportId: 'used', encryptedToken: 'token' });
  await press('Get New Link');
  await expect.element(page.getByText('Link Sent!').last()).toBeVisible();
  // The new link is requested with the token that the failed link's screen was opened with, so the
  // user needn't enter an address.
  expect(request.mock.calls).toEqual([[{ encryptedToken: 'token' }]]);
  await press('Back to Login');
  await expectNext(ScreenNames.WELCOME_SCREEN);
});

test('going back from a failed login link opens the welcome screen', async () => {
  vi.spyOn(usersServerApi, 'useMagicLink').mockResolvedValue(refusal(ErrorCodes.AUTHENTICATION_FAILED));
  await open(ScreenNames.MAGIC_LINK_LOGIN_SCREEN, { passportId: 'used' });
  await expect.element(page.getByText('Something Went Wrong')).toBeVisible();
  // Takes the last match, so that several `Back` buttons in the document don't make the click
  // ambiguous.
  await page.getByRole('button', { name: 'Back', exact: true }).last().click();
  await expectNext(ScreenNames.WELCOME_SCREEN);
});
