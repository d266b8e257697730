/*
 * Runs the captcha screen in a real browser page, with a local HTML page in place of the captcha.
 * The setup starts the engine and registers the screens once, and a fresh modal is opened before
 * each test. The tests then finish the captcha through a link or close the screen, and check what
 * the callback received and that no modal is left.
 */
import { type Hosts, setHosts, startTestEngine } from '@vop/engine';
import { loadStrings } from '@vop/localization';
import { layout, phone, screens, showModal } from '@vop/platform';
import type { AuthConfig } from '@vop/sign-in-kit';
import { setupUiLibrary } from '@vop/ui-lib';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { authConfigService } from '../../config/authConfigService.ts';
import { ScreenNames } from '../../screenNames.ts';
import type {} from '../../screenProps.ts';
import { CaptchaScreen } from './CaptchaScreen.tsx';

const captchaPage = new URL('../../../../platform/views/testPages/first.html', import.meta.url).href;
const onCaptchaResponse = vi.fn();

beforeAll(async () => {
  startTestEngine();
  authConfigService.config = { captchaScreen: { showLogo: true } } as AuthConfig;
  // The screen takes a visit to the `captchaDone` host as the end of the captcha. The `.invalid`
  // domain is reserved and never resolves, so no real server is reached.
  setHosts({ content: `${captchaPage}?`, captchaDone: 'done.invalid' } as Hosts);
  setupUiLibrary();
  await loadStrings();
  document.body.innerHTML = '<div id="phone" style="height: 100vh; display: flex"></div>';
  // An empty root screen for the modal to open over.
  screens.register('Password', () => () => null);
  screens.register(ScreenNames.CAPTCHA_SCREEN, () => CaptchaScreen);
  screens.start('phone');
  await screens.setRoot(layout.stack([layout.screen('Password')]));
});

beforeEach(async () => {
  // Forgets the calls of the previous test, since the mock is shared and the tests compare its
  // whole list of calls.
  onCaptchaResponse.mockReset();
  await showModal(ScreenNames.CAPTCHA_SCREEN, { onCaptchaResponse });
});

// In a query a plus sign stands for a space, so `a+b` arrives as `a b`. `%E0%A4%A` ends in the
// middle of an escape and can't be decoded, so the callback gets undefined, but the screen still
// closes.
test.each([
  ['?response=a+b', 'a b'],
  ['?response=%E0%A4%A', undefined],
])('for %s, returns the token %s and closes', async (query, token) => {
  const frame = document.querySelector('iframe')!;
  // The title appears once the page has loaded and is being tracked.
  await expect.poll(() => frame.title).toBe('First');
  expect(onCaptchaResponse).not.toHaveBeenCalled();
  const link = frame.contentDocument!.querySelector('a')!;
  link.href = `https://done.invalid/${query}`;
  link.click();
  await expect.poll(() => screens.modalCount()).toBe(0);
  expect(onCaptchaResponse.mock.calls).toEqual([[token]]);
});

test.each([
  ['the close button', () => page.getByRole('button').first().click()],
  ["Android's back key", () => phone?.back()],
])('returns no token if the user closes it with %s', async (_, close) => {
  await close();
  await expect.poll(() => screens.modalCount()).toBe(0);
  // Compares just the first argument, so a call without arguments counts the same as a call with
  // undefined.
  expect(onCaptchaResponse.mock.calls.map(([token]) => token)).toEqual([undefined]);
});
