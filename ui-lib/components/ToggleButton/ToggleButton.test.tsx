/*
 * Runs one scenario against both forms of the toggle, which must behave alike to the caller.
 */
import { Assets } from '@vop/controls';
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { ToggleButton, type ToggleButtonProps } from './ToggleButton.tsx';

// With icons, the `testID` has to go through `buttonProps`, since other touchable props aren't
// passed to that button.
test.each<[string, ToggleButtonProps]>([
  ['an icon', { icons: [1, 2], buttonProps: { testID: 'toggle', onPress: vi.fn() } }],
  ['an animation', { animationProps: { source: Assets.animations.outlinedHeart }, testID: 'toggle' }],
])('%s reports the other state on every press, and leaves the change to the caller', async (_name, props) => {
  const onValueChange = vi.fn();
  const { getByTestId, rerender } = await render(<ToggleButton {...props} onValueChange={onValueChange} />);
  const toggle = getByTestId('toggle');
  await toggle.click();
  await toggle.click();
  await expect.element(toggle).toHaveAttribute('aria-pressed', 'false');
  await rerender(<ToggleButton {...props} value={1} onValueChange={onValueChange} />);
  await expect.element(toggle).toHaveAttribute('aria-pressed', 'true');
  await toggle.click();
  // The second press reports 1 again, because the value was still 0. Only after the rerender with
  // 1 does a press report 0.
  expect(onValueChange.mock.calls).toEqual([[1], [1], [0]]);
});
