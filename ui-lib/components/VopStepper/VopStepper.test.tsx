/*
 * Drives the stepper in a browser and checks what it shows, reports and announces. The tests cover
 * steps between the limits, touches beside the small buttons, a value held by the caller, arrow
 * keys, and warnings about limits that contradict each other.
 */
import { View } from '@vop/controls';
import { AccessibilityInfo } from '@vop/platform';
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { VopStepper } from './VopStepper.tsx';

test('steps up to its limits', async () => {
  const onValueChange = vi.fn();
  const { getByTestId } = await render(
    <VopStepper testID="stepper" id="guests" minValue={1} maxValue={3} onValueChange={onValueChange} />,
  );
  const [plus, minus] = [getByTestId('stepper.plusStep'), getByTestId('stepper.minusStep')];
  // Without a `value`, the stepper starts at its minimum of 1, so minus is disabled at once. Two
  // steps up then reach 3, and one down gives 2.
  await expect.element(minus).toHaveAttribute('aria-disabled', 'true');
  await plus.click();
  await plus.click();
  await expect.element(plus).toHaveAttribute('aria-disabled', 'true');
  await minus.click();
  await expect.element(getByTestId('stepper.currentStepperValue')).toHaveTextContent('2');
  expect(onValueChange.mock.calls).toEqual([
    [2, 'guests'],
    [3, 'guests'],
    [2, 'guests'],
  ]);
});

test('its buttons also react to touches next to them', async () => {
  const { getByTestId, getByRole } = await render(
    <View testID="page" style={{ padding: 40 }}>
      <VopStepper testID="stepper" small />
    </View>,
  );
  const frame = getByTestId('page').element().getBoundingClientRect();
  const plus = getByTestId('stepper.plusStep').element().getBoundingClientRect();
  // Click positions count from the page's corner but the rectangles from the viewport's, hence the
  // subtraction.
  const [x, y] = [plus.left + plus.width / 2 - frame.left, plus.top + plus.height / 2 - frame.top];
  for (const position of [
    { x, y: y - 20 },
    { x, y: y + 20 },
    { x: x + 20, y },
  ]) {
    await getByTestId('page').click({ position });
  }
  // The stepper starts at 0, so each of the three clicks, 20 pixels off the button's center, must
  // have added one.
  await expect.element(getByRole('spinbutton')).toHaveAttribute('aria-valuenow', '3');
});

test('shows the caller’s value', async () => {
  const onValueChange = vi.fn();
  const { getByTestId, rerender } = await render(<VopStepper testID="stepper" value={5} {...{ onValueChange }} />);
  await getByTestId('stepper.plusStep').click();
  // The press only reports 6. The text stays at 5, because the caller hasn't passed a new value.
  // The second argument is the id, which isn't set here.
  expect(onValueChange).toHaveBeenCalledExactlyOnceWith(6, undefined);
  const shown = getByTestId('stepper.currentStepperValue');
  await expect.element(shown).toHaveTextContent('5');
  // `NaN` leaves the last number on screen, whereas 0 below is shown like any other value.
  await rerender(<VopStepper testID="stepper" value={Number.NaN} />);
  await expect.element(shown).toHaveTextContent('5');
  await rerender(<VopStepper testID="stepper" value={0} />);
  await expect.element(shown).toHaveTextContent('0');
});

test('can be changed by arrow keys, and announces the value, unless it is disabled', async () => {
  const announce = vi.spyOn(AccessibilityInfo, 'announceForAccessibility');
  const { getByRole, rerender } = await render(<VopStepper accessibilityLabel="Guests" maxValue={1} />);
  await userEvent.tab();
  await expect.element(getByRole('spinbutton', { name: 'Guests, value = 0' })).toHaveFocus();
  await userEvent.keyboard('{ArrowUp}{ArrowUp}');
  // The first key press reaches the maximum of 1, so the second announces the limit instead of a
  // new value.
  expect(announce.mock.calls).toEqual([['1'], ['Maximum stepper value, 1, reached']]);
  await rerender(<VopStepper accessibilityLabel="Guests" maxValue={1} disabled />);
  await userEvent.keyboard('{ArrowDown}');
  await expect.element(getByRole('spinbutton', { name: 'Guests, value = 1' })).toBeVisible();
});

test('warns about contradictory limits', async () => {
  // Keeps the expected warnings out of the test output while still recording them.
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  await render(<VopStepper id="guests" minValue={5} maxValue={4} value={1} />);
  expect(warn.mock.calls).toEqual([
    ["Stepper ID: guests's Minimum value: 5 is greater than current stepper value: 1"],
    ["Stepper ID: guests's Minimum value: 5 is greater than the Maximum value: 4"],
  ]);
});
