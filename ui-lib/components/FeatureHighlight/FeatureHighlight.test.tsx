/*
 * Checks the highlight against real browser layout. The first test opens a screen with two top-bar
 * buttons and compares the light gap with the second button, for both platforms and both reading
 * directions. The second test covers dismissing when there is no confirm button.
 */
import { Assets } from '@vop/controls';
import { layout, phone, screens } from '@vop/platform';
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { AppScreens } from '../../../platform/screens/AppScreens.tsx';
import { FeatureHighlight } from './FeatureHighlight.tsx';

afterEach(() => phone?.reset());

test.each([
  { os: 'android', isRTL: false },
  { os: 'android', isRTL: true },
  { os: 'ios', isRTL: false },
  { os: 'ios', isRTL: true },
] as const)('leaves the second top-bar button light: %o', async ({ os, isRTL }) => {
  // The simulated phone gets the size of the real page, so that calculated frames and measured
  // elements use the same coordinates.
  const { width, height } = document.documentElement.getBoundingClientRect();
  phone?.set({ os, isRTL, window: { width, height }, insets: { top: 40, bottom: 0, left: 0, right: 0 } });
  const icon = Assets.icons.general.x;
  const rightButtons = ['first', 'second'].map((id) => ({ id, icon, accessibilityLabel: id }));
  screens.register('Orders', () => () => (
    <FeatureHighlight
      visible
      title="Find every order"
      frame={FeatureHighlight.getTopBarButtonFrame(2)}
      testID="shade"
    />
  ));
  await render(<AppScreens />);
  await screens.setRoot(layout.stack([layout.screen('Orders', { options: { topBar: { rightButtons } } })]));
  const button = page.getByLabelText('second').element();
  const gap = page.getByTestId('shade').element().firstElementChild!;
  // Polls because the positions may still settle after rendering. The comparison covers position
  // and size, so a gap of the right size in the wrong place fails too.
  await expect.poll(() => gap.getBoundingClientRect().toJSON()).toEqual(button.getBoundingClientRect().toJSON());
});

test('without a button, a press anywhere closes it', async () => {
  const onDismiss = vi.fn();
  await render(<FeatureHighlight visible title="Find every order" onDismiss={onDismiss} />);
  // The press layer lies over the title, so an ordinary click would wait for the title to be
  // uncovered. `force` clicks at that point anyway, and the layer receives it.
  await page.getByText('Find every order').click({ force: true });
  expect(onDismiss).toHaveBeenCalledTimes(1);
  // Near the corner, away from the texts.
  await page.getByRole('button', { name: 'Dismiss' }).click({ position: { x: 5, y: 5 } });
  expect(onDismiss).toHaveBeenCalledTimes(2);
});
