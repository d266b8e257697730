/*
 * Drives the phone input in a browser, both as a form that feeds each number back and as a caller
 * that sets the value itself. The tests watch the reported numbers, countries and validity.
 */
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { PhoneInput } from './PhoneInput.tsx';

/**
 * The tests that render `Example` share these mocks. The one that compares the full list of
 * validity calls runs first.
 */
const onValueChange = vi.fn();
const onValidityChange = vi.fn();

/** Passes every number back, as forms do. */
function Example() {
  const [value, setValue] = useState('');
  const change = (number: string, country: string) => {
    setValue(number);
    onValueChange(number, country);
  };
  return (
    <PhoneInput
      initialCountryCode="DE"
      required
      showErrorMsg
      value={value}
      onValueChange={change}
      onValidityChange={onValidityChange}
    />
  );
}

test('a number with a dial code selects its country, even if the caller passes the number back', async () => {
  const { getByRole, getByText } = await render(<Example />);
  const field = getByRole('textbox');
  await userEvent.type(field, '12');
  await userEvent.tab();
  const error = getByText('Please enter a valid phone number');
  await expect.element(error).toBeVisible();
  await userEvent.fill(field, '+1 202 555 0123');
  // The dial code moves from the text to the picker, so only the national digits remain.
  await expect.element(field).toHaveValue('2025550123');
  await expect.element(getByRole('button', { name: 'Selected. +1.' })).toBeVisible();
  expect(onValueChange).toHaveBeenLastCalledWith('+12025550123', 'US');
  await expect.element(error).not.toBeInTheDocument();
  // The empty required field reports false. Typing 12 leaves it invalid, so nothing is reported
  // until the full number gives true.
  expect(onValidityChange.mock.calls.flat()).toEqual([false, true]);
});

test('reports the validity when the caller changes the number', async () => {
  const report = vi.fn();
  const input = (value: string, required = false) => (
    <PhoneInput initialCountryCode="DE" {...{ value, required }} onValidityChange={report} />
  );
  const { rerender } = await render(input(''));
  for (const value of ['12', '+4930123456', '']) await rerender(input(value));
  await rerender(input('', true));
  // In order: empty and optional is true, 12 is false, the Berlin number is true, clearing it
  // reports true again, and `required` turns the empty field to false.
  expect(report.mock.calls.flat()).toEqual([true, false, true, true, false]);
});

test('selecting a country adds its dial code and focuses the number', async () => {
  const { getByRole } = await render(<Example />);
  await userEvent.type(getByRole('textbox'), '5123456');
  await getByRole('button', { name: 'Select International Calling Code' }).click();
  await userEvent.type(getByRole('searchbox'), 'esto');
  await getByRole('dialog').getByRole('button', { name: 'Estonia +372' }).click();
  await expect.element(getByRole('textbox')).toHaveFocus();
  // The typed digits stay and only the code before them changes, so 5123456 becomes +3725123456.
  expect(onValueChange).toHaveBeenLastCalledWith('+3725123456', 'EE');
});
