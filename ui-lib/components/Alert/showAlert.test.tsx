/*
 * Opens alerts in a browser and checks their title, message, buttons and answer, then checks that
 * wrong arguments reject without showing an alert.
 */
import { phone } from '@vop/platform';
import { afterEach, expect, it } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import '../../preview.ts';
import { type AlertPreset, showAlert } from './showAlert.ts';

afterEach(() => phone!.reset());

const subtitle = 'You cannot undo this.';
const labels = () =>
  page
    .getByRole('button')
    .elements()
    .map(({ textContent }) => textContent);

// The last column maps button texts to answers, and its order is the expected order of the
// buttons. `$&` is a pattern that `String.replace` would expand, so this name proves that it's
// inserted literally.
it.each<[AlertPreset, string | undefined, string, Record<string, string>]>([
  ['DELETE_ITEM', 'Logo $& 1', 'Delete Logo $& 1?', { Cancel: 'cancel', Delete: 'yes' }],
  ['CANCEL_ITEM', 'order', 'Cancel order?', { 'Go Back': 'cancel', 'Yes, Cancel': 'yes' }],
  ['SAVE_CHANGES', undefined, 'Save Changes?', { 'Save for Later': 'yes', Discard: 'no', Cancel: 'cancel' }],
])('%s shows its texts and returns the answer', async (preset, titleInput, title, answers) => {
  // An alert closes with its answer, so each button needs a new one.
  for (const [name, result] of Object.entries(answers)) {
    const answer = showAlert(preset, { subtitle, titleInput });
    await expect.element(page.getByRole('alertdialog', { name: title })).toBeVisible();
    await expect.element(page.getByText(subtitle)).toBeVisible();
    expect(labels()).toEqual(Object.keys(answers));
    // Escape must not answer the alert: the button has to be there afterwards, and the result has
    // to be its own.
    await userEvent.keyboard('{Escape}');
    await page.getByRole('button', { name, exact: true }).click();
    expect(await answer).toEqual({ result });
  }
});

// `any` lets the rows pass arguments that the types forbid. An empty `titleInput` or `subtitle`
// counts as missing.
it.each<[any, any, string]>([
  ['TOSTRING', undefined, 'A preset must be selected'],
  ['ARCHIVE', undefined, 'Data requires an input for the title'],
  ['ARCHIVE', { titleInput: '', subtitle }, 'Data requires an input for the title'],
  ['LEAVE', { titleInput: 'x' }, 'Data does not require an input for the title, but one was provided'],
  ['DISCARD_CHANGES', { subtitle: '' }, 'Data must have a subtitle (message)'],
])('rejects %s with %o', async (preset, data, text) => {
  // The rejection is a plain string, not an `Error`, so `toBe` can compare it.
  await expect(showAlert(preset, data)).rejects.toBe(text);
  expect(labels()).toEqual([]);
});
