import { type Hosts, setHosts, startTestEngine } from '@vop/engine';
import { loadStrings } from '@vop/localization';
import { layout, phone, screens } from '@vop/platform';
import { setupUiLibrary } from '@vop/ui-lib';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { LoginModule } from './LoginModule.ts';
import { type LoginView, LoginViews as Views } from './loginViews.ts';
import { ScreenNames } from './screenNames.ts';
import { loginState, pendingLinks } from './state.ts';
import { loginTestIds } from './testIDs.ts';
import { usersServerApi } from './usersServer.ts';

const email = 'olive@example.com';
const Segmented = vi.fn<(props: { onMainCtaPress(): void }) => null>(() => null);

beforeAll(async () => {
  startTestEngine({ app: 'commons' });
  setHosts({ users: 'https://users.test', site: 'https://vop.test', sensor: {} } as Hosts);
  setupUiLibrary();
  document.body.innerHTML = '<div id="phone" style="height: 100vh; display: flex"></div>';
  const module = new LoginModule();
  module.registerBroadcasts(() => () => {});
  for (const { id, generator } of module.components()) screens.register(id, generator);
  screens.register('Start', () => () => null);
  screens.start('phone');
  await loadStrings();
});
beforeEach(() => {
  loginState.shouldWaitForLink = false;
});
afterEach(() => vi.restoreAllMocks());

const open = (presentedView?: LoginView, passProps: object = {}, more: object = {}) =>
  screens.setRoot(
    layout.stack([layout.screen(ScreenNames.LOGIN_ROOT_SCREEN, { passProps: { presentedView, passProps, ...more } })]),
  );
const view = (id: keyof typeof loginTestIds) => page.getByTestId(loginTestIds[id]);
const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
/** A button takes no second press at once. */
const pressAgain = (name: string, expectEffect: () => void) =>
  vi.waitFor(async () => {
    await press(name);
    expectEffect();
  });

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
  await open(from, { email });
  phone!.back();
  await expect.element(view(to)).toBeVisible();
});

test('the creation of a business is asked about before the sign-in, if the app can ask', async () => {
  pendingLinks.saveSegmentedCreationInfo('stores');
  await open();
  await expect.element(view('WELCOME_VIEW')).toBeVisible();
  expect(pendingLinks.getLinkInfo()).toBeUndefined();

  engine.moduleRegistry.__registerComponentAsScreen('vop.creation.segmentedPreCreationScreen', () => Segmented);
  pendingLinks.saveSegmentedCreationInfo('stores');
  pendingLinks.callConsumeLinkCallback();
  await expect.poll(() => Segmented.mock.calls.length).toBeGreaterThan(0);
  Segmented.mock.lastCall![0].onMainCtaPress();
  await expect.element(page.getByText("Choose how you'd like to continue.")).toBeVisible();
  expect(pendingLinks.getLinkInfo()).toBeUndefined();
});

test("a site's forgotten password is reset in a modal of its own", async () => {
  const mail = vi.spyOn(usersServerApi, 'forgotSitePassword');
  mail.mockResolvedValue({ ok: false, response: { errorCode: 9966 } });
  await screens.setRoot(layout.stack([layout.screen('Start')]));
  const { loginActions } = await import('./actions.ts');
  await loginActions.showForgotSitePasswordModal(email, 'shop', 'instance');
  await press('Send Email');
  await press('Try Again');
  mail.mockResolvedValue({ ok: true, response: {} });
  await pressAgain('Send Email', () => expect(mail).toHaveBeenCalledTimes(2));
  await press('Done');
  await expect.poll(() => screens.modalCount()).toBe(0);
  expect(mail.mock.calls).toEqual(Array(2).fill([email, 'shop', 'instance']));
});

test("a membership is connected by the site's password, never without one", async () => {
  const connect = vi.spyOn(usersServerApi, 'connectSiteMember').mockResolvedValue({ success: true });
  const onVerifySuccess = vi.fn();
  const passProps = { metaSiteId: 'shop', clubName: 'Cedar & Clay', onVerifySuccess };
  await screens.showModal(layout.stack([layout.screen(ScreenNames.VERIFY_SITE_MEMBER_PASSWORD, { passProps })]));
  await press('Verify');
  await expect.element(page.getByRole('alertdialog', { name: 'Missing Password' })).toBeVisible();
  await press('OK');
  expect(connect).not.toHaveBeenCalled();
  await view('PASSWORD_INPUT').fill('secret');
  await pressAgain('Verify', () => expect(connect).toHaveBeenCalled());
  await expect.poll(() => onVerifySuccess.mock.calls.length).toBe(1);
  expect(connect.mock.calls).toEqual([[{ metaSiteId: 'shop', password: 'secret' }]]);
  expect(screens.modalCount()).toBe(0);
});
