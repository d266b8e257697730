/*
 * Checks the size of the thumbnail, the corners of its elements, and which handler a press
 * reaches.
 */
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { MediaItem } from './MediaItem.tsx';

/**
 * The checkbox has no handler here. A press on the item flips the value, and the value shrinks the
 * picture.
 */
function Selectable({ initially }: { initially: boolean }) {
  const [value, setValue] = useState(initially);
  return <MediaItem elements={[{ checkbox: { value } }]} onPress={() => setValue(!value)} />;
}

test('a selected picture is smaller, even initially', async () => {
  const { getByRole } = await render(<Selectable initially />);
  const picture = getByRole('button', { name: 'Picture' });
  const width = () => picture.element().firstElementChild!.getBoundingClientRect().width;
  // The default width is 124 and a selected picture loses 6. There is no waiting here, so the
  // first render must already be at 118.
  expect(width()).toBeCloseTo(118);
  await picture.click();
  await vi.waitFor(() => expect(width()).toBeCloseTo(124));
  await picture.click();
  await vi.waitFor(() => expect(width()).toBeCloseTo(118));
});

test('elements appear in their corners, and handle their own presses', async () => {
  const press = { item: vi.fn(), dismiss: vi.fn(), toggle: vi.fn() };
  const { getByRole, getByText } = await render(
    <MediaItem
      size={{ width: 200 }}
      duration="1:05"
      onPress={press.item}
      onDismiss={press.dismiss}
      elements={[
        { label: { text: 'New' } },
        { toggleButton: { onValueChange: press.toggle, buttonProps: { label: 'Like' } } },
        { position: 'center' },
      ]}
    />,
  );
  const item = getByRole('button', { name: 'Video' }).element().getBoundingClientRect();
  expect([item.width, item.height]).toEqual([200, 100]);
  expect(getByText('New').element().getBoundingClientRect().right).toBeGreaterThan(item.right - 24);
  // Without `animationProps`, the toggle button keeps the default inset of 8.
  expect(getByRole('button', { name: 'Like' }).element().getBoundingClientRect().left).toBe(item.left + 8);
  await getByRole('button', { name: 'Like' }).click();
  await getByRole('button', { name: 'dismiss' }).click();
  expect(press.toggle).toHaveBeenCalledExactlyOnceWith(1);
  expect(press.dismiss).toHaveBeenCalledOnce();
  // The elements lie beside the item's touchable and not inside it, so pressing them must not
  // press the item as well.
  expect(press.item).not.toHaveBeenCalled();
});
