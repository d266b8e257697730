/*
 * Renders the download screen by itself, as on iOS, and presses its two buttons. The mocked
 * platform calls return promises that never settle, so each test sees the screen in the middle of
 * the action. The test engine collects the logged events.
 */
import { startTestEngine } from '@vop/engine';
import { loadStrings } from '@vop/localization';
import { phone, photoLibrary, Share } from '@vop/platform';
import { setupUiLibrary } from '@vop/ui-lib';
import { beforeEach, expect, it, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { DownloadLogoScreen } from './DownloadLogoScreen.tsx';

let events: ReturnType<typeof startTestEngine>['events'];

beforeEach(async () => {
  // On Android, the same button would open a web view and never call `photoLibrary.save`.
  phone!.set({ os: 'ios' });
  ({ events } = startTestEngine());
  setupUiLibrary();
  await loadStrings();
});

const show = () => render(<DownloadLogoScreen componentId="download" imageUrl="/logo.png" />);

it('disables the download button while the logo is being saved', async () => {
  // While this promise is pending, `isSaving` stays true, so the button can't become enabled again
  // before the check.
  const save = vi.spyOn(photoLibrary, 'save').mockReturnValue(new Promise(() => {}));
  const { getByRole } = await show();
  const button = getByRole('button', { name: 'Download' });
  await button.click();
  await expect.element(button).toBeDisabled();
  expect(save).toHaveBeenCalledOnce();
  expect(events).toMatchObject([{ evid: 102, src: 139 }]);
});

it('shares the logo and logs an event', async () => {
  const share = vi.spyOn(Share, 'share').mockReturnValue(new Promise(() => {}));
  const { getByRole } = await show();
  await getByRole('button', { name: 'Share' }).click();
  expect(share).toHaveBeenCalledWith({ url: '/logo.png' });
  expect(events).toMatchObject([{ evid: 103, src: 139 }]);
});
