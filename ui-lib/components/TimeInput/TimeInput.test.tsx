/*
 * Runs the inputs in a real browser with real key presses, because focus, text direction and
 * masking depend on it. One test covers the price input, which shares the masked entry of digits.
 */
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { PriceInput } from '../PriceInput/PriceInput.tsx';
import { TimeInput } from './TimeInput.tsx';

test('moves the focus from hours to minutes, and back', async () => {
  const onChangeText = vi.fn();
  const { getByRole } = await render(<TimeInput onChangeText={onChangeText} />);
  const [hours, minutes] = [getByRole('textbox').first(), getByRole('textbox').last()];
  await userEvent.tab();
  // The "x" is dropped, and the second digit moves the focus to the minutes.
  await userEvent.keyboard('1x2');
  await expect.element(minutes).toHaveFocus();
  await userEvent.keyboard('75');
  await expect.element(minutes).toHaveValue('7');
  // Rejected keys report too: "x" repeats 10, and the 5 of "75" repeats 70 because 75 exceeds 59.
  expect(onChangeText.mock.calls.map(([{ hour, minute }]) => `${hour}:${minute}`)).toEqual([
    '10:undefined',
    '10:undefined',
    '12:undefined',
    '12:70',
    '12:70',
  ]);
  await userEvent.keyboard('{Backspace}');
  await expect.element(minutes).toHaveValue('');
  await expect.element(minutes).toHaveFocus();
  // The minutes are empty by now, so this press goes back to the hours without deleting there.
  await userEvent.keyboard('{Backspace}');
  await expect.element(hours).toHaveFocus();
  await expect.element(hours).toHaveValue('1');
});

test('shows digits from left to right in every language', async () => {
  const { getByText } = await render(
    <div dir="rtl">
      <TimeInput value={{ hour: 12, minute: 34 }} />
    </div>,
  );
  // Left edges in reading order, which must already be ascending despite the `rtl` parent.
  const places = ['1', '2', 'h', '3', '4', 'm'].map((text) => getByText(text).element().getBoundingClientRect().left);
  expect(places).toEqual(places.toSorted((a, b) => a - b));
});

test('new digits of a price enter from the right', async () => {
  const onChangeText = vi.fn();
  const { getByText } = await render(<PriceInput onChangeText={onChangeText} />);
  await getByText('0.00').click();
  await userEvent.keyboard('1a23');
  await expect.element(getByText('1.23')).toBeVisible();
  expect(onChangeText).toHaveBeenLastCalledWith('123');
});
