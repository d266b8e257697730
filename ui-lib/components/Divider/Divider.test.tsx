/*
 * Renders dividers in a box of 200 by 100 pixels and compares their computed styles. The cases
 * show that `d10` wins over `d20`, that `dashColor` stands in for a missing theme, and that a
 * divider without a size has no height.
 */
import { View } from '@vop/controls';
import { expect, it } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { Divider, type DividerProps } from './Divider.tsx';

it.each<[DividerProps, object]>([
  [{ d10: true }, { width: '200px', height: '1px' }],
  [
    { d10: true, d20: true, vertical: true },
    { width: '1px', height: '100px' },
  ],
  [
    { d20: true, useCustomTheme: true, dashColor: 'red' },
    { height: '8px', backgroundColor: 'rgb(255, 0, 0)' },
  ],
  [{}, { height: '0px' }],
])('%o', async (props, expected) => {
  const { container } = await render(
    <View style={{ width: 200, height: 100 }}>
      <Divider {...props} />
    </View>,
  );
  // The outer element is the box, the inner one the divider.
  expect(getComputedStyle(container.firstElementChild!.firstElementChild!)).toMatchObject(expected);
});
