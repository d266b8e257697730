/*
 * Checks who gets told about a removal: the caller hears of items that the user dismisses, but not
 * of those it took out itself. Reports come after animations, so the tests wait for them instead
 * of checking right after a click.
 */
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { SelectionBox } from './SelectionBox.tsx';

/**
 * Makes one item of each character, so "abca" gives four items of which the first and last are
 * equal. The title also ends up in the name of the dismiss button, such as "b, Dismiss".
 */
const toItems = (titles: string) => [...titles].map((title) => ({ title, name: title }));

test('reports an item that the user removed, and no longer shows it', async () => {
  const onItemRemove = vi.fn();
  const { container, getByRole, rerender } = await render(
    <SelectionBox items={toItems('abca')} {...{ onItemRemove }} />,
  );
  await getByRole('button', { name: 'b, Dismiss' }).click();
  await vi.waitFor(() => expect(onItemRemove).toHaveBeenCalledWith(toItems('aca'), toItems('b')[0]));
  await vi.waitFor(() => expect(container.textContent).not.toContain('b'));
  await rerender(<SelectionBox items={toItems('aca')} {...{ onItemRemove }} />);
  // Equal items are removed together.
  await getByRole('button', { name: 'a, Dismiss' }).first().click();
  await vi.waitFor(() => expect(onItemRemove).toHaveBeenLastCalledWith(toItems('c'), toItems('a')[0]));
  // The second click took both equal items out of "aca", but was reported once.
  expect(onItemRemove).toHaveBeenCalledTimes(2);
});

test('several items can be removed at the same time', async () => {
  const onItemRemove = vi.fn();
  const { getByRole } = await render(<SelectionBox items={toItems('abc')} {...{ onItemRemove }} />);
  // Clicks by script, because the second button moves once the first item is gone.
  for (const name of ['a, Dismiss', 'c, Dismiss']) (getByRole('button', { name }).element() as HTMLElement).click();
  // The order isn't fixed.
  await vi.waitFor(() => expect(onItemRemove.mock.lastCall?.[0]).toEqual(toItems('b')));
  // Each click is reported with its own item, although the list was never passed back in between.
  expect(onItemRemove.mock.calls.map(([, removed]) => removed.name).sort()).toEqual(['a', 'c']);
});

test('items that the caller removes disappear unreported, and can return', async () => {
  const onItemRemove = vi.fn();
  const { getByRole, rerender } = await render(<SelectionBox items={toItems('abcd')} {...{ onItemRemove }} />);
  // The lists follow each other without waiting for animations: first "b" and "c" go, then all,
  // then "c" and "b" return together with a new "e".
  for (const titles of ['ad', '', 'cbe'])
    await rerender(<SelectionBox items={toItems(titles)} {...{ onItemRemove }} />);
  // The order is that of the last list, not the one in which the items first appeared.
  await vi.waitFor(() =>
    expect(
      getByRole('button')
        .all()
        .map((badge) => badge.element().ariaLabel),
    ).toEqual(['c, Dismiss', 'b, Dismiss', 'e, Dismiss']),
  );
  expect(onItemRemove).not.toHaveBeenCalled();
});
