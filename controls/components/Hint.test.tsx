/*
 * Checks that the bubble stays within the screen wherever its child is, and that every way to
 * dismiss it that is tried here reports back. Measurements wait for full opacity, because the
 * bubble is transparent until its own size is known.
 */
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Hint } from './Hint.tsx';
import { Text } from './Text.tsx';
import { View } from './View.tsx';

test.each(['left', 'right'])(
  'stays on the screen next to a child at its %s edge, and is dismissed by a press',
  async (edge) => {
    const onDismiss = vi.fn();
    const message = 'Sort your orders by day, by name or by what was ordered.';
    const hint = (visible: boolean) => (
      <div style={{ position: 'absolute', [edge]: 0 }}>
        <Hint testID="bubble" {...{ visible, message, onDismiss }}>
          <Text>Orders</Text>
        </Hint>
      </div>
    );
    const { getByRole, getByTestId, rerender } = await render(hint(true));
    await expect.element(getByRole('dialog', { name: message })).toHaveFocus();
    await expect.poll(() => getComputedStyle(getByTestId('bubble').element()).opacity).toBe('1');
    const { left, right, width } = getByTestId('bubble').element().getBoundingClientRect();
    // A bubble squeezed into the space between a child at the right edge and the screen's end
    // would be narrower.
    expect(width).toBeGreaterThan(200);
    expect(left).toBeGreaterThanOrEqual(0);
    expect(right).toBeLessThanOrEqual(window.innerWidth);
    // The parent leaves `visible` true, so the hint is still there for the press that follows, and
    // two calls are expected.
    await userEvent.keyboard('{Escape}');
    await getByRole('button', { name: message }).click();
    expect(onDismiss).toHaveBeenCalledTimes(2);
    await rerender(hint(false));
    // Polled, because the bubble may still be fading out.
    await expect.element(getByTestId('bubble')).not.toBeInTheDocument();
  },
);

// From the top at 0, the bubble would go below the child, past the bottom edge. At 10 the child's
// middle is in the lower half, so the bubble would go above it, past the top edge. Both limits are
// tried this way.
test.each([0, 10])('stays on the screen if the child is as tall as the screen, %i points from its top', async (top) => {
  const { getByTestId } = await render(
    <div style={{ position: 'absolute', top, height: window.innerHeight }}>
      <Hint visible testID="bubble" message="Sort your orders by day">
        <View style={{ height: window.innerHeight }} />
      </Hint>
    </div>,
  );
  await expect.poll(() => getComputedStyle(getByTestId('bubble').element()).opacity).toBe('1');
  const bubble = getByTestId('bubble').element().getBoundingClientRect();
  // Rules out a collapsed bubble, which would pass the two checks below.
  expect(bubble.height).toBeGreaterThan(20);
  expect(bubble.top).toBeGreaterThanOrEqual(0);
  expect(bubble.bottom).toBeLessThanOrEqual(window.innerHeight);
});
