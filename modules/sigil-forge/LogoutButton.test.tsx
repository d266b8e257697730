/*
 * Runs the logout button in the platform's screen navigation, with a mock in place of the engine
 * method behind the logout. The test confirms the alert, lets the logout fail while the overlay is
 * visible, and expects an error message and no overlay.
 */
import { startTestEngine } from '@vop/engine';
import { loadStrings } from '@vop/localization';
import { layout, screens } from '@vop/platform';
import { asVopScreen, setupUiLibrary } from '@vop/ui-lib';
import { beforeAll, expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { LoaderOverlay } from './LoaderOverlay.tsx';
import { LogoutButton } from './LogoutButton.tsx';

const logOut = vi.fn<() => Promise<void>>();
startTestEngine({ methods: { 'core.handleDeepLink': logOut } });
const button = page.getByRole('button', { name: 'Log Out' });

beforeAll(async () => {
  setupUiLibrary();
  await loadStrings();
  document.body.innerHTML = '<div id="phone" style="height: 100vh; display: flex"></div>';
  screens.register('Start', () => asVopScreen(LogoutButton));
  // The logout opens the overlay by its name, so registering the button alone isn't enough.
  screens.register('sigil-forge.LoaderOverlay', () => LoaderOverlay);
  screens.start('phone');
  await screens.setRoot(layout.screen('Start'));
});

it('closes the overlay and shows an error if the logout fails', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  let fail = (_reason: Error) => {};
  logOut.mockImplementationOnce(
    () =>
      new Promise((_, reject) => {
        fail = reject;
      }),
  );
  await button.click();
  // The button behind the alert has the same name, so the search is limited to the dialog.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Log Out' }).click();
  const overlay = page.getByText('Logging you out…');
  await expect.element(overlay).toBeVisible();
  // Until the mock has run, `fail` is still the empty function, and calling it would leave the
  // logout pending.
  await vi.waitFor(() => expect(logOut).toHaveBeenCalled());
  fail(new Error('The server is gone'));
  await expect.element(page.getByText("We couldn't log you out. Please try again.")).toBeVisible();
  await expect.element(overlay).not.toBeInTheDocument();
});
