/*
 * Checks what a wheel reports and where it scrolls when it is turned by scrolling, keys, presses
 * or new props. Rows have the default height of 44, so a row is in the middle when the scroll
 * offset is its index times 44. The callback is a mock that doesn't feed `selectedValue` back, so
 * the wheel has to keep its own selection.
 */
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { WheelPicker } from './WheelPicker.tsx';

const items = Array.from({ length: 20 }, (_, value) => ({ value, label: `Row ${value}` }));

test('reports every row that reaches the middle, without waiting for the wheel to stop', async () => {
  const onChange = vi.fn();
  const { getByRole } = await render(<WheelPicker items={items} selectedValue={2} onChange={onChange} />);
  const wheel = getByRole('listbox').element();
  expect(wheel.scrollTop).toBe(2 * 44);
  // The wheel snaps to rows, so each of these is a single scroll event.
  for (const row of [3, 6, 8]) {
    // Listens before it scrolls, so that the event can't be missed.
    const scrolled = new Promise((resolve) => wheel.addEventListener('scroll', resolve, { once: true }));
    wheel.scrollTop = row * 44;
    await scrolled;
    expect(onChange.mock.lastCall).toEqual([row]);
  }
  expect(onChange).toHaveBeenCalledTimes(3);
});

test('reports the newly selected item if the previous one was removed', async () => {
  const onChange = vi.fn();
  const wheel = (from: number) => <WheelPicker items={items.slice(from)} selectedValue={2} onChange={onChange} />;
  const { getByRole, rerender } = await render(wheel(0));
  expect(onChange).not.toHaveBeenCalled();
  // Value 2 is gone, so the wheel falls back to index 0, which now holds value 5.
  await rerender(wheel(5));
  await expect.element(getByRole('option', { selected: true })).toHaveTextContent('Row 5');
  expect(onChange.mock.calls).toEqual([[5]]);
});

test('can be turned by keyboard and by pressing a row', async () => {
  const onChange = vi.fn();
  const { getByRole } = await render(<WheelPicker items={items} selectedValue={10} onChange={onChange} />);
  await userEvent.tab();
  // From 10 this leads to 11, 10, 15, 10 and 19. The second arrow down reports nothing, because
  // the wheel is already at its last row, and Home leads to 0.
  await userEvent.keyboard('{ArrowDown}{ArrowUp}{PageDown}{PageUp}{End}{ArrowDown}{Home}');
  await vi.waitFor(() => expect(getByRole('listbox').element().scrollTop).toBe(0));
  await getByRole('option', { name: 'Row 2' }).click();
  expect(onChange.mock.calls.flat()).toEqual([11, 10, 15, 10, 19, 0, 2]);
});

test('turns to a new `selectedValue` without reporting it', async () => {
  const onChange = vi.fn();
  const wheel = (value?: number) => <WheelPicker items={items} selectedValue={value} onChange={onChange} />;
  const { getByRole, rerender } = await render(wheel());
  await rerender(wheel(12));
  await expect.element(getByRole('option', { selected: true })).toHaveTextContent('Row 12');
  // The wheel may pass rows 1 to 11 on its way here, and must not report them as if the user had
  // chosen them.
  await vi.waitFor(() => expect(getByRole('listbox').element().scrollTop).toBe(12 * 44));
  await rerender(wheel(3));
  await vi.waitFor(() => expect(getByRole('listbox').element().scrollTop).toBe(3 * 44));
  expect(onChange).not.toHaveBeenCalled();
});
