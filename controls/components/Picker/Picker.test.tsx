/*
 * Checks in a browser what the picker reports and what it shows while it is open or closed. Most
 * tests start with `open`, which renders three papers, opens the dialog and returns a spy for
 * `onChange` along with helpers. The test of the hidden items renders its own picker, because it
 * has to look before the dialog opens.
 */
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { Text } from '../Text.tsx';
import { Picker, type PickerProps } from './Picker.tsx';

const papers = ['A4', 'A5', 'Letter'].map((label) => <Picker.Item key={label} value={label} label={label} />);

/**
 * The spy is passed after `props`, so it is the handler in each test that uses this.
 */
async function open(props: PickerProps) {
  const onChange = vi.fn();
  const screen = await render(
    <Picker
      placeholder="Paper"
      topBarProps={{ cancelLabel: 'Cancel', doneLabel: 'Done' }}
      {...props}
      onChange={onChange}
    >
      {papers}
    </Picker>,
  );
  // A locator searches anew each time it is used, so tests can press `field` again after the
  // dialog has closed.
  const field = screen.getByRole('button', { name: 'Paper' });
  await field.click();
  // Searches only in the dialog, so a button of the same name outside it can't be pressed by
  // mistake.
  const press = (name: string) => screen.getByRole('dialog').getByRole('button', { name }).click();
  return { onChange, field, press, ...screen };
}

// With `migrate` a value is a plain string. Without it, the value passed in and the one reported
// are both objects with a label.
test.each([
  { migrate: true, value: 'A4', chosen: 'Letter' },
  { migrate: false, value: { value: 'A4', label: 'A4' }, chosen: { value: 'Letter', label: 'Letter' } },
])('reports the pressed item and closes the list, with migrate $migrate', async ({ chosen, ...props }) => {
  const { onChange, press, getByRole } = await open(props);
  await expect.element(getByRole('button', { name: 'A4', pressed: true })).toBeVisible();
  await press('Letter');
  await expect.element(getByRole('dialog')).not.toBeInTheDocument();
  // Comparing the whole list of calls also proves that there was exactly one.
  expect(onChange.mock.calls).toEqual([[chosen]]);
});

// Goes through the dialog twice: first a choice that is canceled, then one that is confirmed.
test('reports several selected items only on "Done"', async () => {
  const { onChange, field, press, getByRole } = await open({ mode: 'MULTI', migrate: true, value: ['A4', 'A5'] });
  await press('Letter');
  await press('Cancel');
  await expect.element(getByRole('dialog')).not.toBeInTheDocument();
  expect(onChange).not.toHaveBeenCalled();

  await field.click();
  // The second opening must start from the given value and not from the canceled choice.
  await expect.element(getByRole('button', { name: 'Letter' })).toHaveAttribute('aria-pressed', 'false');
  await press('A4');
  await press('Letter');
  await press('Done');
  // A4 was removed and "Letter" added, so A5 remains in front. The comparison depends on this
  // order.
  expect(onChange.mock.calls).toEqual([[['A5', 'Letter']]]);
});

test('clears the search when it closes', async () => {
  const { field, press, getByRole, getByText } = await open({
    showSearch: true,
    // Stands in for a search field: a press searches for `LET`. As this must still find "Letter",
    // the test also covers that case is ignored.
    renderCustomSearch: ({ onSearchChange }) => <Text onPress={() => onSearchChange('LET')}>Search</Text>,
  });
  await getByText('Search').click();
  await expect.element(getByRole('button', { name: 'A4' })).not.toBeInTheDocument();
  await expect.element(getByRole('button', { name: 'Letter' })).toBeVisible();
  await press('Cancel');
  await expect.element(getByRole('dialog')).not.toBeInTheDocument();
  await field.click();
  // A4 didn't match the search, so it is visible again only if the search was cleared.
  await expect.element(getByRole('button', { name: 'A4' })).toBeVisible();
});

test('renders its items before it opens, but hidden, and keeps them up to date', async () => {
  const picker = (label: string) => (
    <Picker placeholder="Paper">
      <Picker.Item value={label} label={label} />
    </Picker>
  );
  const { getByRole, rerender } = await render(picker('A4'));
  // Queries by role skip hidden elements unless told otherwise.
  const hiddenItem = getByRole('button', { name: 'A4', includeHidden: true });
  await expect.element(hiddenItem).toBeInTheDocument();
  // Without `includeHidden` the field is the only button, so screen readers don't find the item
  // yet.
  expect(getByRole('button').elements()).toHaveLength(1);
  // Focusing a hidden item must have no effect, or keyboard users could land on something they
  // can't see.
  (hiddenItem.element() as HTMLElement).focus();
  expect(document.activeElement).toBe(document.body);

  // Changes the item while the dialog is still closed; the opened list must show the new one and
  // no longer contain the old one.
  await rerender(picker('Letter'));
  await getByRole('button', { name: 'Paper' }).click();
  await expect.element(getByRole('dialog').getByRole('button', { name: 'Letter' })).toBeVisible();
  await expect.element(hiddenItem).not.toBeInTheDocument();
});

// There is no value and nothing is scrolled, so "Done" must report A4, the first item.
test('a wheel starts with its first item selected', async () => {
  const { onChange, press } = await open({ useNativePicker: true, migrate: true });
  await press('Done');
  expect(onChange.mock.calls).toEqual([['A4']]);
});
