/*
 * Renders one child first without and then with a selection, to check that the mark is put on the
 * child itself and that its own style and text survive.
 */
import { Colors, Text, View } from '@vop/controls';
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { Selectable } from './Selectable.tsx';

test('marks its child while it is selected', async () => {
  const child = (
    <View testID="child" style={{ height: 40 }}>
      <Text>Classic</Text>
    </View>
  );
  const { getByTestId, rerender } = await render(<Selectable>{child}</Selectable>);
  await expect.element(getByTestId('child')).not.toHaveAttribute('aria-current');
  await rerender(
    <Selectable selected indicatorSize={30}>
      {child}
    </Selectable>,
  );
  await expect.element(getByTestId('child')).toHaveAttribute('aria-current', 'true');
  await expect.element(getByTestId('child')).toHaveStyle({ height: '40px', borderColor: Colors.primary });
  await expect.element(getByTestId('child')).toHaveTextContent('Classic');
  // The badge is added after the child's own children, so it is the last one.
  const badge = getByTestId('child').element().lastElementChild!;
  // Half of the 30 pixels lie outside each edge, hence -15.
  expect(getComputedStyle(badge)).toMatchObject({ width: '30px', top: '-15px', right: '-15px' });
});
