/*
 * Operates the slider in a browser with drags, single mouse events and keys, and checks what it
 * reports. The tests render through `show`, which waits for the layout event, because the slider
 * needs its measured width to turn a position into a value.
 */
import { phone } from '@vop/platform';
import type { ReactElement } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Slider, type SliderProps } from './Slider.tsx';
import { View } from './View.tsx';

// One case below sets the phone to right-to-left, which must not carry over to later tests.
afterEach(() => phone?.reset());

const onLayout = vi.fn();

/** The center of the thumb moves between 10 and 210, so that 2 points equal 1 percent. */
const Example = ({ dir = 'ltr', ...props }: SliderProps & { dir?: string }) => (
  <View {...{ dir }} style={{ width: 220 }}>
    <Slider testID="slider" accessibilityLabel="Volume" maximumValue={100} onLayout={onLayout} {...props} />
  </View>
);

async function show(example: ReactElement) {
  // The mock is shared by the tests, so a call left from an earlier one would end the wait too
  // soon.
  onLayout.mockClear();
  const screen = await render(example);
  await vi.waitFor(() => expect(onLayout).toHaveBeenCalled());
  return screen;
}

// The drag goes from x 70 to x 170, which is (70 - 10) / 200 = 30% and (170 - 10) / 200 = 80%.
// Right-to-left counts from the other edge: (220 - 70 - 10) / 200 = 70%, then 20%. With a step of
// 40, 30 rounds up to 40, and 80 is already two steps.
test.each([
  { dir: 'ltr', step: 0, values: [30, 80] },
  { dir: 'rtl', step: 0, values: [70, 20] },
  { dir: 'ltr', step: 40, values: [40, 80] },
])('follows the finger: %o', async ({ dir, step, values }) => {
  phone?.set({ isRTL: dir === 'rtl' });
  const calls: unknown[] = [];
  const screen = await show(
    <Example
      dir={dir}
      step={step}
      onDragStart={() => calls.push('start')}
      onValueChange={(value) => calls.push(Math.round(value))}
      onDragEnd={() => calls.push('end')}
    />,
  );
  const slider = screen.getByTestId('slider');
  await slider.dropTo(slider, { sourcePosition: { x: 70, y: 14 }, targetPosition: { x: 170, y: 14 } });
  expect(calls.filter((call) => typeof call !== 'number')).toEqual(['start', 'end']);
  // The first entry is `start` and the last is `end`, so these are the first and the last reported
  // value. Those in between aren't checked.
  expect([calls[1], calls.at(-2)]).toEqual(values);
});

test('moves to a new value, but not during a drag', async () => {
  const screen = await show(<Example value={10} />);
  const slider = screen.getByTestId('slider');
  // Sends one event at a time, so that the button can stay down during a rerender. `x` counts from
  // the slider's left edge.
  const touch = (type: string, x: number) =>
    slider.element().dispatchEvent(
      new MouseEvent(type, {
        bubbles: true,
        button: 0,
        buttons: 1,
        clientX: slider.element().getBoundingClientRect().left + x,
      }),
    );
  // The middle of the track: (110 - 10) / 200 = 50%.
  touch('mousedown', 110);
  await expect.element(slider).toHaveAttribute('aria-valuenow', '50');
  await screen.rerender(<Example value={20} />);
  await expect.element(slider).toHaveAttribute('aria-valuenow', '50');
  touch('mouseup', 110);
  await screen.rerender(<Example value={30} />);
  await expect.element(slider).toHaveAttribute('aria-valuenow', '30');
});

test('can be moved by keyboard within its limits', async () => {
  const onValueChange = vi.fn();
  const screen = await show(<Example step={25} value={75} onValueChange={onValueChange} />);
  await userEvent.tab();
  await expect.element(screen.getByRole('slider', { name: 'Volume' })).toHaveFocus();
  // From 75, the first key reaches 100. The second changes nothing and so reports nothing, which
  // is why five keys give four calls.
  await userEvent.keyboard('{ArrowRight}{ArrowRight}{ArrowLeft}{Home}{End}');
  expect(onValueChange.mock.calls).toEqual([[100], [75], [0], [100]]);
});
