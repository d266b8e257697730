/*
 * Runs the sign-in offer end to end in a browser: a record in shared storage, a small welcome
 * screen that calls `useSSO`, and the real `SSOScreen` on top of it. `openAfter` stores the record
 * before it sets the root, because the hook starts with the welcome screen. The tests then check
 * either where Continue leads or that no modal is open.
 */
import { sharedStorage, startTestEngine } from '@vop/engine';
import { loadStrings } from '@vop/localization';
import { attribution, layout, screens } from '@vop/platform';
import type { AuthConfig } from '@vop/sign-in-kit';
import { setupUiLibrary } from '@vop/ui-lib';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { authConfigService } from '../../config/authConfigService.ts';
import { staticState } from '../../constants.ts';
import { ScreenNames } from '../../screenNames.ts';
import { SSO_DATA_SHARED_STORAGE_KEY, type SsoRecord } from '../../services/sso.ts';
import { useSSO } from '../../services/useSSO.ts';
import { SSOScreen } from './SSOScreen.tsx';

const config = { sso: { enabled: true, headerTitle: 'Welcome to the\nVop Keeper App' } } as AuthConfig;
const { engineState } = startTestEngine({ app: 'steward' });

/**
 * Exposes the hook's loading state as text. Tests that expect no offer wait for "Welcome" before
 * they count the modals, so that the count isn't read while the hook is still deciding.
 */
function Welcome({ componentId }: { componentId: string }) {
  const { isLoading } = useSSO(config, componentId);
  return <p>{isLoading ? 'Loading' : 'Welcome'}</p>;
}
/** Opens the welcome screen after a user has signed in to another app. */
async function openAfter(loginMethod: SsoRecord['loginMethod']) {
  const record: SsoRecord = { userName: 'Olive Owner', email: 'olive@example.com', loginMethod, timestamp: 1 };
  await sharedStorage.set(SSO_DATA_SHARED_STORAGE_KEY, JSON.stringify(record));
  await screens.setRoot(layout.stack([layout.screen('Welcome')]));
}

/**
 * Takes the place of both follow-up screens and prints its props as JSON, so a test can find
 * `"initialLoginMethod":"apple"` on the page and thereby check what was passed.
 */
const Next = (props: object) => <p>{JSON.stringify(props)}</p>;

beforeAll(async () => {
  authConfigService.config = config;
  setupUiLibrary();
  await loadStrings();
  document.body.innerHTML = '<div id="phone" style="height: 100vh; display: flex"></div>';
  screens.register('Welcome', () => Welcome);
  screens.register(ScreenNames.SSO_SCREEN, () => SSOScreen);
  // Both destinations show the same component; the tests tell them apart by the printed props, not
  // by the screen.
  screens.register(ScreenNames.ENTER_EMAIL_SCREEN, () => Next);
  screens.register(ScreenNames.AUTH_METHODS, () => Next);
  screens.start('phone');
});

beforeEach(() => {
  vi.restoreAllMocks();
  engineState.__onAppStateChange({ featureConfig: { 'specs.vhk.GrowthSSOAuth': 'true' } });
  // These flags live in a module and outlast a test. Without the reset, an offer made in one test
  // could suppress the one that the next test expects.
  Object.assign(staticState, { didShowSSO: false, didLogout: false });
});

test.each([
  { loginMethod: 'email', next: '"initialEmailAddress":"olive@example.com"' },
  { loginMethod: 'apple', next: '"initialLoginMethod":"apple"' },
] as const)('continues as a user who signed in to another app with $loginMethod', async ({ loginMethod, next }) => {
  await openAfter(loginMethod);
  await expect.element(page.getByText('Continue as Olive Owner')).toBeVisible();
  await page.getByRole('button', { name: 'Continue', exact: true }).click();
  await expect.element(page.getByText(next)).toBeVisible();
});

test('is offered once, and can be skipped', async () => {
  engineState.__onAppStateChange({
    featureConfig: { 'specs.vhk.GrowthSSOAuth': 'true', 'specs.vhk.SSOFacelift': 'true' },
  });
  await openAfter('google');
  // An exact match, because the new look shows the bare name, while the old one shows "Continue as
  // Olive Owner", which a loose match would accept as well.
  await expect.element(page.getByText('Olive Owner', { exact: true })).toBeVisible();
  await page.getByRole('button', { name: 'Log in with a different account' }).click();
  await expect.poll(() => screens.modalCount()).toBe(0);
  // The same record is stored again and `staticState` isn't reset in between, so only the earlier
  // offer can explain that no modal opens this time.
  await openAfter('google');
  await expect.element(page.getByText('Welcome', { exact: true })).toBeVisible();
  expect(screens.modalCount()).toBe(0);
});

test.each([
  { why: 'a link opened the app', prepare: () => ({ link: 'https://link' }), loginMethod: 'email' },
  { why: 'the user signed in with a login link', prepare: () => ({}), loginMethod: 'magicLink' },
] as const)('is not offered if $why', async ({ prepare, loginMethod }) => {
  vi.spyOn(attribution, 'getLatestReferringParams').mockResolvedValue(prepare());
  await openAfter(loginMethod);
  await expect.element(page.getByText('Welcome', { exact: true })).toBeVisible();
  expect(screens.modalCount()).toBe(0);
});
