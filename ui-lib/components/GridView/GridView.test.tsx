/*
 * Measures rendered cells to check how a grid divides its width, before and after the simulated
 * device rotates. The expected numbers include a gap of 16 between cells. Another test checks what
 * a press passes on.
 */
import { phone } from '@vop/platform';
import { afterEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { GridView, type GridViewProps } from './GridView.tsx';

afterEach(() => phone?.reset());

const rotateTo = (width: number, height: number) => phone?.set({ isTablet: false, window: { width, height } });

/** Measures the number and width of the cells in the first row. */
function layout(container: Element) {
  // Cells with the same top edge as the first one form the first row. Without cells, both results
  // are 0.
  const boxes = Array.from(container.querySelectorAll('[data-testid="cell"]'), (cell) => cell.getBoundingClientRect());
  return { columns: boxes.filter(({ top }) => top === boxes[0]?.top).length, width: Math.round(boxes[0]?.width ?? 0) };
}

// In portrait, 350 of the 390 points remain for the page: (350 - 32) / 3 is 106. In landscape, 756
// remain, so cells grow to 241, or six cells of 106 fit with their gaps. A given width of 300
// ignores the rotation.
test.each<[string, GridViewProps, portrait: object, landscape: object]>([
  ['grow with the screen', {}, { columns: 3, width: 106 }, { columns: 3, width: 241 }],
  ['keep their size', { keepItemSize: true }, { columns: 3, width: 106 }, { columns: 6, width: 106 }],
  ['fill the given width', { viewWidth: 300 }, { columns: 3, width: 89 }, { columns: 3, width: 89 }],
])('cells %s', async (_name, props, portrait, landscape) => {
  rotateTo(390, 844);
  // Seven cells are enough to fill the widest expected row, which has six.
  const items = Array.from({ length: 7 }, () => ({ testID: 'cell', title: 'Cell' }));
  const { container } = await render(
    <div style={{ width: 900 }}>
      <GridView items={items} {...props} />
    </div>,
  );
  expect(layout(container)).toEqual(portrait);
  rotateTo(796, 390);
  // The grid renders again some time after the rotation, so the layout is polled.
  await vi.waitFor(() => expect(layout(container)).toEqual(landscape));
});

// A width of 0 gives a negative cell size, which must not be kept as the initial one. At 316, each
// cell gets (316 - 16) / 2 = 150.
test('with `keepItemSize`, cells appear once `viewWidth` is known', async () => {
  const items = [{ testID: 'cell' }, { testID: 'cell' }];
  const grid = (viewWidth: number) => <GridView keepItemSize numColumns={2} items={items} viewWidth={viewWidth} />;
  const { container, rerender } = await render(grid(0));
  expect(layout(container)).toEqual({ columns: 0, width: 0 });
  await rerender(grid(316));
  expect(layout(container)).toEqual({ columns: 2, width: 150 });
});

// Three cells of 209 and two gaps take about 660 of the 820 points. Cells first measured in
// landscape are 263 wide, and three of them would need 821, so only two fit after the rotation.
test.each([
  ['in portrait', [[820, 1180]], { columns: 3, width: 209 }],
  [
    'rotated to portrait',
    [
      [1180, 820],
      [820, 1180],
    ],
    { columns: 2, width: 263 },
  ],
] as const)('on a tablet %s, cells stay within the side margins', async (_name, [first, then], expected) => {
  phone?.set({ isTablet: true, window: { width: first[0], height: first[1] } });
  const items = Array.from({ length: 4 }, () => ({ testID: 'cell' }));
  const { container } = await render(<GridView keepItemSize items={items} />);
  if (then) phone?.set({ window: { width: then[0], height: then[1] } });
  await vi.waitFor(() => expect(layout(container)).toEqual(expected));
});

test('passes the pressed cell to `onPress`', async () => {
  const onPress = vi.fn();
  const items = ['One', 'Two'].map((title) => ({ title, onPress }));
  const { getByText } = await render(<GridView viewWidth={300} items={items} />);
  await getByText('Two').click();
  // The grid adds a size and a style to each item, so only the title is compared.
  expect(onPress).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ title: 'Two' }));
});
