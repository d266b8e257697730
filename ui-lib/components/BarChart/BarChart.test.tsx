/*
 * Renders a chart in a real browser and compares the positions of its labels with the chart's own
 * box. It has to wait first, because the labels are only placed once they have been measured.
 */
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { BarChart } from './BarChart.tsx';

test('each label is above its bar, unless it would cover its neighbor', async () => {
  const values = [60, 25, 5, 4, 3, 2, 1];
  const { container, getByText } = await render(<BarChart segments={values.map((value) => ({ value }))} />);
  const chart = container.getBoundingClientRect();
  const boxes = () => values.map((value) => getByText(`${value}%`, { exact: true }).element().getBoundingClientRect());

  await vi.waitFor(() => {
    const [first] = boxes();
    // The first bar covers 60% of the width, so its center is at 30%.
    expect(first!.left + first!.width / 2).toBeCloseTo(chart.left + 0.3 * chart.width, 0);
  });
  const edges = boxes().flatMap(({ left, right }) => [left, right]);
  // If the left and right edges are already in ascending order, no label overlaps the next.
  expect(edges).toEqual(edges.toSorted((one, other) => one - other));
  // Labels are measured in whole points.
  expect(edges.at(-1)).toBeLessThan(chart.right + 1);
});
