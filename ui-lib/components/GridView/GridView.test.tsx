import { phone } from '@vop/platform';
import { afterEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { GridView, type GridViewProps } from './GridView.tsx';

afterEach(() => phone?.reset());

const turn = (width: number, height: number) => phone?.set({ isTablet: false, window: { width, height } });

/** How many cells stand in the first row, and how wide they are. */
function layout(container: Element) {
  const boxes = Array.from(container.querySelectorAll('[data-testid="cell"]'), (cell) => cell.getBoundingClientRect());
  return { columns: boxes.filter(({ top }) => top === boxes[0]?.top).length, width: Math.round(boxes[0]?.width ?? 0) };
}

test.each<[string, GridViewProps, upright: object, sideways: object]>([
  ['grow with the screen', {}, { columns: 3, width: 106 }, { columns: 3, width: 241 }],
  ['keep their size', { keepItemSize: true }, { columns: 3, width: 106 }, { columns: 6, width: 106 }],
  ['fill the given width', { viewWidth: 300 }, { columns: 3, width: 89 }, { columns: 3, width: 89 }],
])('cells %s', async (_name, props, upright, sideways) => {
  turn(390, 844);
  const items = Array.from({ length: 7 }, () => ({ testID: 'cell', title: 'Cell' }));
  const { container } = await render(
    <div style={{ width: 900 }}>
      <GridView items={items} {...props} />
    </div>,
  );
  expect(layout(container)).toEqual(upright);
  turn(796, 390);
  await vi.waitFor(() => expect(layout(container)).toEqual(sideways));
});

test('reports a press with the cell that it was on', async () => {
  const onPress = vi.fn();
  const items = ['One', 'Two'].map((title) => ({ title, onPress }));
  const { getByText } = await render(<GridView viewWidth={300} items={items} />);
  await getByText('Two').click();
  expect(onPress).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ title: 'Two' }));
});
