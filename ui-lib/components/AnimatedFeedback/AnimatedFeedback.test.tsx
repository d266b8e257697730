/*
 * Presses stars in a browser and checks the reported ratings and the number of buttons marked as
 * pressed.
 */
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { AnimatedFeedback } from './AnimatedFeedback.tsx';

test('reports every press, and marks the stars up to the pressed one', async () => {
  const onChangeRating = vi.fn();
  const { getByRole } = await render(<AnimatedFeedback onChangeRating={onChangeRating} />);
  // Covers a rise, a drop and a repeat: pressing 2 again is reported again and doesn't clear the
  // rating.
  for (const rating of [3, 5, 2, 2]) {
    await getByRole('button', { name: `${rating}/5` }).click();
    expect(getByRole('button', { pressed: true }).elements()).toHaveLength(rating);
  }
  expect(onChangeRating.mock.calls).toEqual([[3], [5], [2], [2]]);
});
