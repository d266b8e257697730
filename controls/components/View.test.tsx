/*
 * Checks two things a view adds to the native one: padding for the safe area, and keyboard control
 * of its accessibility actions.
 */
import { device, InsetsContext } from '@vop/platform';
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { View } from './View.tsx';

test('adds the safe area only once if views are nested', async () => {
  const insets = { ...device.insets, top: 24, bottom: 34 };
  const screen = await render(
    <InsetsContext value={insets}>
      <View useSafeArea testID="outer" style={{ padding: 10 }}>
        <View useSafeArea testID="inner" />
      </View>
    </InsetsContext>,
  );
  // The insets add to the view's own padding: 10 + 24 = 34 at the top and 10 + 34 = 44 at the
  // bottom.
  await expect.element(screen.getByTestId('outer')).toHaveStyle({ padding: '34px 10px 44px' });
  await expect.element(screen.getByTestId('inner')).toHaveStyle({ padding: '0px' });
});

test('triggers its accessibility actions by keyboard', async () => {
  const onAction = vi.fn();
  const actions = [{ name: 'increment' }, { name: 'decrement' }];
  await render(
    <View accessibilityActions={actions} onAccessibilityAction={(event) => onAction(event.nativeEvent.actionName)} />,
  );
  await userEvent.tab();
  // Arrow up triggers `increment` and arrow left `decrement`. Enter matches neither action, so it
  // must report nothing.
  await userEvent.keyboard('{ArrowUp}{ArrowLeft}{Enter}');
  expect(onAction.mock.calls).toEqual([['increment'], ['decrement']]);
});
