/*
 * Tests the chips list in a browser: selection in the scrolling row, removal in wrapped rows, the
 * animated row under quick changes, and the colors of a selected chip.
 */
import { Colors } from '@vop/controls';
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { ChipsList } from './ChipsList.tsx';

/**
 * Makes one chip per character, and none for an empty string.
 */
const toChips = (labels: string) => [...labels].map((label) => ({ label }));

test('a scrolling row selects the pressed chip and reports the previously selected one', async () => {
  const onSelectionChange = vi.fn();
  const onPress = vi.fn();
  const chips = [{ label: 'a' }, { label: 'b', selected: true }, { label: 'c', onPress }];
  const { getByRole } = await render(<ChipsList useHorizontalScroll {...{ chips, onSelectionChange }} />);
  await expect.element(getByRole('button', { name: 'b' })).toHaveAttribute('aria-pressed', 'true');
  await getByRole('button', { name: 'c' }).click();
  await getByRole('button', { name: 'c' }).click();
  await expect.element(getByRole('button', { name: 'b' })).toHaveAttribute('aria-pressed', 'false');
  // The second press reports 2 as the previous index, since the first one had already selected
  // that chip. The `chips` prop stays the same throughout, so the list itself must have moved the
  // selection.
  expect(onSelectionChange.mock.calls.map(([chip, ...indexes]) => [chip.label, ...indexes])).toEqual([
    ['c', 2, 1],
    ['c', 2, 2],
  ]);
  expect(onPress).toHaveBeenCalledTimes(2);
});

test('wrapped rows report the remaining chips when one is removed', async () => {
  const onRemoval = vi.fn();
  const onSelectionChange = vi.fn();
  // The label "a" appears twice to show that a chip is removed by its index, not by its label.
  const chips = ['a', 'Photographer', 'a'].map((label) => ({ label, removable: true }));
  const { getByRole, getByText } = await render(<ChipsList {...{ chips, onRemoval, onSelectionChange }} />);
  // A removable chip can't be selected, so this press must have no effect.
  await getByText('Photographer').click();
  await getByRole('button', { name: 'a, Dismiss' }).last().click();
  expect(onRemoval).toHaveBeenCalledExactlyOnceWith([chips[0], chips[1]], expect.objectContaining({ label: 'a' }), 2);
  expect(onSelectionChange).not.toHaveBeenCalled();
});

test('leaves no gaps when chips are added and removed quickly', async () => {
  const error = vi.spyOn(console, 'error');
  const { container, rerender } = await render(<ChipsList useHorizontalScroll chips={toChips('abcd')} />);
  // The steps cover removing, bringing back, reordering, repeated labels and an empty row, each
  // without waiting for the animations of the one before.
  for (const labels of ['ad', 'abd', 'xab', 'bb', '', 'cab', 'acca']) {
    await rerender(<ChipsList useHorizontalScroll chips={toChips(labels)} />);
  }
  // Chips that are leaving still have their text, so this waits until the last of them is gone.
  await vi.waitFor(() => expect(container.textContent).toBe('acca'));
  const places = [...container.querySelectorAll('[role=button]')].map((chip) => chip.getBoundingClientRect());
  const gaps = places.slice(1).map(({ left }, index) => Math.round(left - places[index]!.right));
  // Four chips have three gaps, each as wide as the margin after a chip. A slot left behind would
  // make one wider.
  expect(gaps).toEqual([12, 12, 12]);
  // React reports repeated keys through `console.error`, which "bb" and "acca" could cause.
  expect(error).not.toHaveBeenCalled();
});

// On white, the selected chip stays white and takes the theme color for its text. In the dark
// theme it turns white with dark text.
test.each([
  [
    'on white',
    { containerStyle: { backgroundColor: Colors.white } },
    { fill: Colors.white, textColor: Colors.primary },
  ],
  ['with `useDarkTheme`', { useDarkTheme: true }, { fill: Colors.white, textColor: Colors.grey10 }],
])('colors the selected chip %s', async (_name, props, { fill, textColor }) => {
  const chips = [{ label: 'a', selected: true }];
  const { getByRole, getByText } = await render(<ChipsList useHorizontalScroll chips={chips} {...props} />);
  await expect.element(getByRole('button')).toHaveStyle({ backgroundColor: fill });
  await expect.element(getByText('a')).toHaveStyle({ color: textColor });
});
