/*
 * Runs the picker in a browser and checks both ends of its dialog: confirming a typed code and
 * discarding one. Both tests start with `open`, which renders two colors, opens the dialog and
 * hands back the spy for `onValueChange`.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { ColorPicker } from './ColorPicker.tsx';

const names = { addButton: 'Add', dismissButton: 'Dismiss', doneButton: 'Done', input: 'Code' };
const button = (name: string) => page.getByRole('button', { name });
const code = page.getByRole('textbox', { name: 'Code' });
const dialog = page.getByRole('dialog');

async function open() {
  const onValueChange = vi.fn();
  // No `value` is passed, so the picker has to remember the choice itself.
  await render(
    <ColorPicker colors={['#ffffff', '#2f5d50']} onValueChange={onValueChange} accessibilityLabels={names} />,
  );
  await button('Add').click();
  await expect.element(code).toBeVisible();
  return onValueChange;
}

test('a typed code moves the sliders, and "Done" adds it to the palette once', async () => {
  const onValueChange = await open();
  // Five digits are not a complete code, so there is nothing to confirm yet.
  await code.fill('#00ff0');
  await expect.element(button('Done')).toBeDisabled();
  // The # may be missing and capitals are accepted; the callback still receives '#00ff00'.
  await code.fill('00FF00');
  await expect.element(page.getByRole('slider').first()).toHaveAttribute('aria-valuetext', '120°');
  // The second click must not report the color again.
  await button('Done').dblClick();
  await expect.element(dialog).not.toBeInTheDocument();
  expect(onValueChange.mock.calls).toEqual([['#00ff00']]);
  await expect.element(page.getByRole('radio', { name: '#00FF00' })).toBeChecked();
  await page.getByRole('radio', { name: '#2F5D50' }).click();
  await expect.element(page.getByRole('radio', { name: '#00FF00' })).not.toBeChecked();
});

test('discards the new color when dismissed', async () => {
  const onValueChange = await open();
  // Reopening must bring back this code, not the discarded one.
  const before = (code.element() as HTMLInputElement).value;
  for (const dismiss of [() => button('Dismiss').click(), () => userEvent.keyboard('{Escape}')]) {
    await code.fill('#00ff00');
    await dismiss();
    await expect.element(dialog).not.toBeInTheDocument();
    await button('Add').click();
    await expect.element(code).toHaveValue(before);
  }
  expect(onValueChange).not.toHaveBeenCalled();
  expect(page.getByRole('radio').elements()).toHaveLength(2);
});
