/*
 * Takes one list through two changes and a cleanup, reading the hook's entries as a compact string
 * in which a leading minus marks a leaving item.
 */
import { expect, test } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { useLeavingItems } from './leavingItems.ts';

test('keeps removed items in place until `forget` is called', async () => {
  const { result, rerender, act } = await renderHook(
    (items?: string[]) => useLeavingItems(items ?? [], (text) => text),
    { initialProps: ['a', 'b', 'b', 'c'] },
  );
  const shown = () => result.current.entries.map(({ item, isLeaving }) => (isLeaving ? `-${item}` : item)).join(' ');
  const keys = () => result.current.entries.map(({ key }) => key);

  await rerender(['x', 'a', 'c']);
  expect(shown()).toBe('x a -b -b c');
  expect(result.current.entries.map(({ isNew }) => isNew)).toEqual([true, false, false, false, false]);
  // One item returns before it has disappeared, and the others leave, too.
  await rerender(['b', 'd']);
  // The first b gets its old key back and stops leaving, while the second, keyed with a newline
  // and 1, stays on its way out.
  expect(shown()).toBe('-x -a b -b -c d');
  expect(new Set(keys()).size).toBe(6);
  // Current entries ignore `forget`, so passing all six keys still keeps b and d.
  await act(() => {
    for (const key of keys()) result.current.forget(key);
  });
  expect(shown()).toBe('b d');
});
