/*
 * Overrides the visual viewport's height to act as Safari's keyboard or toolbars, and checks when
 * `onResize` sets `--app-height`.
 */
import { expect, onTestFinished, test } from 'vitest';
import { page } from 'vitest/browser';
import { makeRoomForKeyboard } from './keyboardRoom.ts';

/** Safari's keyboard and toolbars only shrink the visual viewport. */
function leaveVisible(height: number) {
  Object.defineProperty(visualViewport, 'height', { value: height, configurable: true });
  visualViewport!.dispatchEvent(new Event('resize'));
}

test('in Safari, the app shrinks above the keyboard, but not above toolbars, and never to a strip', async () => {
  onTestFinished(makeRoomForKeyboard());
  onTestFinished(() => page.viewport(390, 844));
  const appHeight = () => document.documentElement.style.getPropertyValue('--app-height');
  // Of 844 pixels, 344 are covered, which is over the limit of 100. At 760, only 84 are.
  leaveVisible(500);
  expect(appHeight()).toBe('500px');
  leaveVisible(760);
  expect(appHeight()).toBe('');
  await page.viewport(844, 390);
  // Here 210 pixels are covered, but the 180 left are below the minimum of 200.
  leaveVisible(180);
  expect(appHeight()).toBe('');
});
