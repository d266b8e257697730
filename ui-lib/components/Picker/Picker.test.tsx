/*
 * Drives the picker in a browser: searching and choosing in the built-in lists, filtering,
 * scrolling to the selected row, following changed items, and reading the static country tables.
 * Rows are found by role and accessible name, and `pressed` identifies the selected one. `Example`
 * keeps the choice in state, while tests that replace the value or the items from outside render
 * `Picker` directly.
 */
import { loadStrings } from '@vop/localization';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { Picker, type PickerProps } from './Picker.tsx';

/**
 * The state starts with `props.value` and ignores later changes of that prop. `placeholder` stands
 * before the spread, so a test can override it, unlike `value` and `onChange`, which come after
 * it.
 */
function Example({ onChange, ...props }: PickerProps) {
  const [value, setValue] = useState(props.value);
  const choose = (chosen: PickerProps['value']) => {
    setValue(chosen);
    onChange?.(chosen);
  };
  return <Picker placeholder="Choose" {...props} value={value} onChange={choose} />;
}

// Each row holds the list, the search text, the name of the expected row and the reported value.
// The searches cover a code, a dial code, a name typed without its accent and with a plain
// apostrophe, and a time offset.
test.each([
  ['country', 'de', 'Germany (DE)', 'DE'],
  ['country', '+372', 'Estonia (EE)', 'EE'],
  ['country', "cote d'ivoire", 'Republic of Côte d’Ivoire (CI)', 'CI'],
  ['currency', 'eur', 'Euro (EUR)', 'EUR'],
  ['language', 'fran', 'French - (Français)', 'FR'],
  ['timezone', '+05:45', '(GMT+05:45) Katmandu', 'Asia/Katmandu'],
] as const)(
  'reports the %s that was found by "%s", and then shows it above the list',
  async (type, text, label, value) => {
    const onChange = vi.fn();
    const { getByRole } = await render(<Example type={type} onChange={onChange} />);
    await getByRole('button', { name: 'Choose' }).click();
    await userEvent.type(getByRole('searchbox'), text);
    await getByRole('dialog').getByRole('button', { name: label }).click();
    await expect.element(getByRole('dialog')).not.toBeInTheDocument();
    // Compares the whole list of calls, so reporting the same choice twice would fail too.
    expect(onChange.mock.calls).toEqual([[value]]);

    await getByRole('button', { name: `Choose, ${label}` }).click();
    // The old search text has to be gone, or the reopened list would still be narrowed to it.
    await expect.element(getByRole('searchbox')).toHaveValue('');
    // The selected item can appear both at the top and in its usual place, so the first match is
    // taken.
    const first = getByRole('dialog').getByRole('button', { pressed: true }).first();
    await expect.element(first).toHaveAccessibleName(label);
  },
);

test('lists only the items of `listFilter`, and marks the selected one in its place', async () => {
  const listFilter = ['FR', 'DE', 'AT'];
  const { getByRole } = await render(
    <Example type="country" listFilter={listFilter} hoistSelectedItem={false} value="FR" />,
  );
  await getByRole('button', { name: 'Choose, France (FR)' }).click();
  await expect.element(getByRole('button', { pressed: true })).toHaveTextContent('France (FR)');
  // Matches names that end with two characters in parentheses, which leaves out buttons without a
  // country code.
  const rows = getByRole('dialog').getByRole('button', { name: /\(..\)$/ });
  // The filter names FR, DE and AT, but the rows are sorted by label, and France stays last
  // because it is not hoisted.
  expect(rows.elements().map((row) => row.textContent)).toEqual(['Austria (AT)', 'Germany (DE)', 'France (FR)']);
});

test('opens a long list at the selected row, even if that changed since the last time', async () => {
  const picker = (value: string) => (
    <Picker type="country" hoistSelectedItem={false} value={value} placeholder="Choose" />
  );
  const { getByRole, rerender } = await render(picker('SE'));
  await getByRole('button', { name: 'Choose, Sweden (SE)' }).click();
  await expect.element(getByRole('button', { name: 'Sweden (SE)', pressed: true })).toBeInViewport();
  await userEvent.keyboard('{Escape}');
  await expect.element(getByRole('dialog')).not.toBeInTheDocument();

  // The rows stay mounted while the picker is closed, so `includeHidden` is needed to find them.
  // The next opening, with Brazil, has to move a list that still stands at Sweden.
  await expect
    .element(getByRole('button', { name: 'Sweden (SE)', pressed: true, includeHidden: true }))
    .toBeInViewport();
  await rerender(picker('BR'));
  await getByRole('button', { name: 'Choose, Brazil (BR)' }).click();
  await expect.element(getByRole('button', { name: 'Brazil (BR)', pressed: true })).toBeInViewport();
});

// Leaves the search in two ways: with Escape, which keeps Sweden, and by choosing a found row,
// which changes the value to GB. Both times the next opening has to show the selected row within
// the full list again.
test('opens at the selected row, even after a search that hid most rows', async () => {
  const { getByRole } = await render(<Example type="country" hoistSelectedItem={false} value="SE" />);
  const row = (name: string) => getByRole('dialog').getByRole('button', { name });
  const search = async () => {
    await userEvent.type(getByRole('searchbox'), 'kingdom');
    // Waits until the filtered rows are rendered; otherwise the dialog could close before the list
    // has shrunk.
    await expect.element(row('Sweden (SE)')).not.toBeInTheDocument();
  };
  await getByRole('button', { name: 'Choose, Sweden (SE)' }).click();
  await search();
  await userEvent.keyboard('{Escape}');
  await expect.element(getByRole('dialog')).not.toBeInTheDocument();

  await getByRole('button', { name: 'Choose, Sweden (SE)' }).click();
  await expect.element(row('Sweden (SE)')).toBeInViewport();
  await search();
  await row('United Kingdom (GB)').click();
  await expect.element(getByRole('dialog')).not.toBeInTheDocument();

  await getByRole('button', { name: 'Choose, United Kingdom (GB)' }).click();
  await expect.element(row('United Kingdom (GB)')).toBeInViewport();
});

test('follows the caller’s items', async () => {
  const picker = (papers: string[]) => (
    <Picker migrate hoistSelectedItem value="A5" placeholder="Paper">
      {papers.map((paper) => (
        <Picker.Item key={paper} value={paper} label={`Paper ${paper}`} />
      ))}
    </Picker>
  );
  const { getByRole, rerender } = await render(picker(['A4']));
  // The name is the placeholder alone, because no item has the value A5 yet.
  await getByRole('button', { name: 'Paper' }).click();
  await expect.element(getByRole('button', { name: 'Paper A4' })).toBeVisible();
  expect(getByRole('button', { pressed: true }).elements()).toHaveLength(0);
  await rerender(picker(['A4', 'A5']));
  // A5 arrives while the list is open. It is hoisted and also listed in its place, which makes two
  // pressed rows.
  await vi.waitFor(() => expect(getByRole('button', { pressed: true }).elements()).toHaveLength(2));
});

test('countries are available immediately, and have names once the texts have loaded', async () => {
  expect(Picker.countries.DE).toMatchObject({ id: 'DE', code: 'DEU', dialCode: '+49' });
  // An alpha-3 code and a value that is no code, such as 3, come back unchanged. The opposite
  // direction below returns undefined for an unknown code.
  expect(['DE', 'DEU', 3].map(Picker.getAlpha3CountryValue)).toEqual(['DEU', 'DEU', 3]);
  expect(['DE', 'DEU', 'XXX'].map(Picker.getAlpha2CountryValue)).toEqual(['DE', 'DE', undefined]);
  // Read before the texts are loaded, so the last check shows that an entry obtained early has its
  // name afterwards.
  const [aruba] = Object.values(Picker.countriesWithSubdivisions);
  await loadStrings();
  expect(Picker.countries.DE).toHaveProperty('label', 'Germany');
  expect(aruba).toMatchObject({ key: 'ABW', displayName: 'Aruba' });
});
