/*
 * Checks that a card reports presses and closing separately, both when it closes by itself and
 * when the user closes it.
 */
import { phone } from '@vop/platform';
import { afterEach, expect, it, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { InAppNotification } from './InAppNotification.tsx';

afterEach(() => phone!.reset());

const [onPress, onDismiss] = [vi.fn(), vi.fn()];
const card = { title: 'New order', message: 'Three loaves', testID: 'card', onPress, onDismiss };

it('can be pressed, and closes automatically', async () => {
  const { getByTestId, rerender } = await render(<InAppNotification {...card} />);
  await getByTestId('card').click();
  // A press alone leaves the card open.
  expect([onPress.mock.calls.length, onDismiss.mock.calls.length]).toEqual([1, 0]);
  await rerender(<InAppNotification {...card} autoDismiss={10} />);
  // `onDismiss` comes after the closing animation, so it has to be polled.
  await expect.poll(() => onDismiss.mock.calls.length).toBe(1);
  await expect.element(getByTestId('card')).not.toBeInTheDocument();
});

it('has a close button on iOS', async () => {
  // Both tests share these mocks, so calls from the first one would be counted here.
  onPress.mockClear();
  onDismiss.mockClear();
  // Set before rendering, because the card only has a close button on iOS.
  phone!.set({ os: 'ios' });
  const { getByRole } = await render(<InAppNotification {...card} />);
  await getByRole('button', { name: 'dismiss', exact: true }).click();
  await expect.poll(() => onDismiss.mock.calls.length).toBe(1);
  expect(onPress).not.toHaveBeenCalled();
});
