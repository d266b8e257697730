import { startTestEngine } from '@vop/engine';
import { loadStrings } from '@vop/localization';
import { Alert, layout, screens } from '@vop/platform';
import { asVopScreen, setupUiLibrary } from '@vop/ui-lib';
import { beforeAll, expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { saveWork, uploadLogos } from './editor/storedWork.ts';
import { LoaderOverlay } from './LoaderOverlay.tsx';
import { LogoutButton } from './LogoutButton.tsx';

const logOut = vi.fn<() => Promise<void>>();
const save = vi.fn<() => Promise<void>>();
const { engineState } = startTestEngine({
  methods: { 'core.handleDeepLink': logOut, 'core.updateUserProps': save },
});
const button = page.getByRole('button', { name: 'Log Out' });

beforeAll(async () => {
  setupUiLibrary();
  await loadStrings();
  document.body.innerHTML = '<div id="phone" style="height: 100vh; display: flex"></div>';
  screens.register('Start', () => asVopScreen(LogoutButton));
  screens.register('sigil-forge.LoaderOverlay', () => LoaderOverlay);
  screens.start('phone');
  await screens.setRoot(layout.screen('Start'));
});

it('does not ask the next user, who has signed in while the logo was being saved', async () => {
  const alert = vi.spyOn(Alert, 'alert');
  engineState.__onAppStateChange({ userInfo: { userId: 'ada' } });
  save.mockRejectedValueOnce(new Error('The server is gone'));
  const pages = [{ path: '', state: {} }];
  await expect(saveWork({ businessId: '', pages, allPages: pages, at: 1 })).rejects.toThrow('The server is gone');
  save.mockImplementationOnce(async () => engineState.__onAppStateChange({ userInfo: { userId: 'bob' } }));
  await button.click();
  await vi.waitFor(() => expect(save).toHaveBeenCalledTimes(2));
  // Starts after the button's own attempt has finished.
  await uploadLogos();
  expect(alert).not.toHaveBeenCalled();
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
  await page.getByRole('alertdialog').getByRole('button', { name: 'Log Out' }).click();
  const overlay = page.getByText('Logging you out…');
  await expect.element(overlay).toBeVisible();
  await vi.waitFor(() => expect(logOut).toHaveBeenCalled());
  fail(new Error('The server is gone'));
  await expect.element(page.getByText("We couldn't log you out. Please try again.")).toBeVisible();
  await expect.element(overlay).not.toBeInTheDocument();
});
