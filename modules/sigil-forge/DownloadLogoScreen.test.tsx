import { startTestEngine } from '@vop/engine';
import { loadStrings } from '@vop/localization';
import { phone, photoLibrary } from '@vop/platform';
import { setupUiLibrary } from '@vop/ui-lib';
import { expect, it, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { DownloadLogoScreen } from './DownloadLogoScreen.tsx';

it('saves the logo once, however often the button is pressed', async () => {
  phone!.set({ os: 'ios' });
  startTestEngine();
  const save = vi.spyOn(photoLibrary, 'save').mockReturnValue(new Promise(() => {}));
  setupUiLibrary();
  await loadStrings();

  const { getByRole } = await render(<DownloadLogoScreen componentId="download" imageUrl="/logo.png" />);
  const button = getByRole('button', { name: 'Download' });
  await button.click();
  await expect.element(button).toBeDisabled();
  expect(save).toHaveBeenCalledOnce();
});
