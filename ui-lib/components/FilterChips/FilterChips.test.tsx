/*
 * Checks that the strip leaves the selection to its caller and keeps the selected chip in the
 * middle in both text directions.
 */
import { phone } from '@vop/platform';
import { View } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { FilterChips, type FilterChipsProps } from './FilterChips.tsx';

// The direction is set on a shared platform object, so it would leak into later tests.
afterEach(() => phone?.reset());

const chipItems = 'abcdefghij'.split('').map((letter) => ({ label: letter.repeat(9) }));

const Example = ({ dir = 'ltr', ...props }: FilterChipsProps & { dir?: string }) => (
  <View {...{ dir }} style={{ width: 300 }}>
    <FilterChips chipItems={chipItems} {...props} />
  </View>
);

test('leaves the selection to the caller', async () => {
  const onChange = vi.fn();
  const { getByRole, rerender } = await render(<Example selectedIndex={0} onChange={onChange} />);
  // A locator searches again each time it is used, so this one follows the pressed state from chip
  // to chip.
  const selected = getByRole('button', { pressed: true });
  await getByRole('button', { name: 'bbb' }).click();
  expect(onChange).toHaveBeenCalledExactlyOnceWith(1);
  // The click was only reported: `selectedIndex` is still 0, so the first chip stays pressed.
  await expect.element(selected).toHaveTextContent('aaa');
  await rerender(<Example selectedIndex={1} onChange={onChange} />);
  await expect.element(selected).toHaveTextContent('bbb');
});

test.each(['ltr', 'rtl'])('keeps the selected chip in the middle: %s', async (dir) => {
  phone?.set({ isRTL: dir === 'rtl' });
  const { container, getByRole, rerender } = await render(<Example dir={dir} selectedIndex={5} />);
  const selected = getByRole('button', { pressed: true });
  // Distance between the centers of chip and strip. A chip at 100 with a width of 100 in a strip
  // from 0 to 300 gives 150 - 150 = 0.
  const distance = () => {
    const [chip, strip] = [selected.element(), container.firstElementChild!].map((box) => box.getBoundingClientRect());
    return Math.abs(chip!.left + chip!.width / 2 - strip!.left - strip!.width / 2);
  };
  await vi.waitFor(() => expect(distance()).toBeLessThan(2));
  // Selects the next chip, whose index has changed because two chips before it are gone.
  await rerender(<Example dir={dir} chipItems={chipItems.slice(2)} selectedIndex={4} />);
  // The shortened list starts with "c", so index 4 is "g".
  await expect.element(selected).toHaveTextContent('ggg');
  await vi.waitFor(() => expect(distance()).toBeLessThan(2));
});
