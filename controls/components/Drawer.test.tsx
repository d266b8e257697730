/*
 * Renders the drawer in a browser and drives it by mouse, keyboard and touch, judging the result
 * by where the row is on the screen. `open` puts a row 300 wide between two inputs and returns
 * helpers that count in reading direction, so the same numbers serve left-to-right and
 * right-to-left. Positions are polled because the row slides to its place instead of jumping
 * there. The last two tests render their own rows, as they need buttons at one side only or a list
 * around the rows.
 */
import { phone } from '@vop/platform';
import { ScrollView } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';
import { cdp, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Drawer } from './Drawer.tsx';
import { Text } from './Text.tsx';
import { TouchableOpacity } from './TouchableOpacity.tsx';
import { View } from './View.tsx';

// The tests share `phone`, so a direction set in `open` must not outlast its test.
afterEach(() => phone?.reset());

const inBothDirections = test.each([{ isRTL: false }, { isRTL: true }]);

async function open({ isRTL }: { isRTL: boolean }) {
  // Comes before rendering, because the drawer reads the direction while it renders. The `dir`
  // below turns the browser's layout the same way.
  phone?.set({ isRTL });
  const onPress = vi.fn();
  const onRowPress = vi.fn();
  const screen = await render(
    <View {...{ dir: isRTL ? 'rtl' : 'ltr' }} style={{ width: 300 }}>
      <input aria-label="Before" />
      <Drawer leftItem={{ label: 'Done', onPress }} rightItems={[{ label: 'Later' }, { label: 'Delete', onPress }]}>
        <TouchableOpacity tabIndex={-1} onPress={onRowPress}>
          <Text style={{ height: 60 }}>Rye for Ada</Text>
        </TouchableOpacity>
      </Drawer>
      <input aria-label="After" />
    </View>,
  );
  const row = screen.getByText('Rye for Ada');
  // Taken while the drawer is still closed, so that `shift` is 0 for a closed row.
  const startLeft = row.element().getBoundingClientRect().left;
  /** How far the row has moved in reading direction. */
  const shift = () => Math.round(row.element().getBoundingClientRect().left - startLeft) * (isRTL ? -1 : 1) + 0;
  return { ...screen, row, shift, onPress, onRowPress, forward: isRTL ? -1 : 1 };
}

inBothDirections('a swipe reveals the buttons, a press anywhere or a swipe back hides them: %o', async (direction) => {
  const { row, shift, onPress, onRowPress, forward, getByRole } = await open(direction);
  // Starts in the middle of the row. A distance of -100 ends at x = 50 in left-to-right and at x =
  // 250 in right-to-left.
  const swipe = (distance: number) =>
    row.dropTo(row, {
      steps: 5,
      force: true,
      sourcePosition: { x: 150, y: 30 },
      targetPosition: { x: 150 + forward * distance, y: 32 },
    });
  await swipe(-100);
  // Each button is at least 72 wide, so the two at the right move the row by 144 or more.
  await expect.poll(shift).toBeLessThan(-140);
  await getByRole('button', { name: 'Delete' }).click();
  expect(onPress).toHaveBeenCalledTimes(1);
  await expect.poll(shift).toBe(0);
  // Blurs and focuses the button, as when the user leaves the app and returns.
  const pressed = getByRole('button', { name: 'Delete' }).element() as HTMLElement;
  // Must leave the row closed. If the focus reopened it at about -144, the swipe of 60 below could
  // not bring it past 70.
  pressed.blur();
  pressed.focus();
  // Shorter than the 72 of the one button at this side but longer than half of it, so the row goes
  // on to open fully.
  await swipe(60);
  await expect.poll(shift).toBeGreaterThan(70);
  // Leaves about 12 of 72, less than half, so the row closes.
  await swipe(-60);
  await expect.poll(shift).toBe(0);
  await swipe(-100);
  await expect.poll(shift).toBeLessThan(-140);
  // The position is relative to the shifted row and must lie in its visible part. At a shift of
  // -144 that part begins at 144, hence 200; in right-to-left it ends at about 156, hence 100.
  // `force` is needed because the closing layer covers the text.
  await row.click({ position: { x: forward > 0 ? 200 : 100, y: 30 }, force: true });
  await expect.poll(shift).toBe(0);
  // The layer over the open row took the press, and none of the swipes counted as one.
  expect(onRowPress).not.toHaveBeenCalled();
});

inBothDirections('the Tab key focuses and reveals each button: %o', async (direction) => {
  const { shift, onPress, getByRole } = await open(direction);
  await getByRole('textbox', { name: 'Before' }).click();
  await userEvent.tab();
  await expect.element(getByRole('button', { name: 'Done' })).toHaveFocus();
  // Unlike a mouse press, a press by keyboard keeps the side open, so the focused button stays in
  // view.
  await userEvent.keyboard('{Enter}');
  expect(onPress).toHaveBeenCalledTimes(1);
  await expect.poll(shift).toBeGreaterThan(70);
  // The row between the two sides has a `tabIndex` of -1, so the focus goes straight to the first
  // button at the other side.
  await userEvent.tab();
  await expect.element(getByRole('button', { name: 'Later' })).toHaveFocus();
  await expect.poll(shift).toBeLessThan(-140);
  // The first Tab goes to Delete, the second leaves the drawer, whose blur handler closes it.
  await userEvent.tab();
  await userEvent.tab();
  await expect.element(getByRole('textbox', { name: 'After' })).toHaveFocus();
  await expect.poll(shift).toBe(0);
});

test('a swipe towards a side without buttons leaves the row pressable', async () => {
  const onPress = vi.fn();
  const { getByText } = await render(
    <Drawer leftItem={{ label: 'Done' }}>
      <TouchableOpacity onPress={onPress}>
        <Text style={{ height: 60 }}>Rye for Ada</Text>
      </TouchableOpacity>
    </Drawer>,
  );
  const row = getByText('Rye for Ada');
  // There are no buttons at the right, so the offset of -100 is limited to 0 and the row ends up
  // closed.
  await row.dropTo(row, { steps: 5, sourcePosition: { x: 150, y: 30 }, targetPosition: { x: 50, y: 30 } });
  expect(onPress).not.toHaveBeenCalled();
  // Would not reach the row's content if the swipe had left the closing layer in place.
  await row.click({ force: true });
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('the surrounding list still scrolls by touch', async () => {
  const { getByTestId, getByText } = await render(
    <ScrollView testID="list" style={{ height: 300 }}>
      {['Rye', 'Rolls', 'Cake', 'Pie'].map((name) => (
        <Drawer key={name} rightItems={[{ label: 'Delete' }]}>
          <Text style={{ height: 200 }}>{name}</Text>
        </Drawer>
      ))}
    </ScrollView>,
  );
  const rye = getByText('Rye').element();
  const { left } = rye.getBoundingClientRect();
  // The iframe that tests run in is scaled down.
  const scale = window.frameElement!.getBoundingClientRect().width / window.innerWidth;
  // Takes points in the iframe's own pixels and scales them to their size on the outer page.
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...points: [x: number, y: number][]) =>
    cdp().send('Input.dispatchTouchEvent', {
      type,
      touchPoints: points.map(([x, y]) => ({ x: x * scale, y: y * scale })),
    });
  await touch('touchStart', [200, 180]);
  // The finger moves 120 up but only 24 sideways, so the gesture belongs to the list and not to
  // the drawer.
  for (let step = 1; step <= 12; step++) await touch('touchMove', [200 - 2 * step, 180 - 10 * step]);
  await touch('touchEnd');
  // Less than the full 120, since a browser may use up some of the movement before it starts to
  // scroll.
  await expect.poll(() => getByTestId('list').element().scrollTop).toBeGreaterThan(80);
  expect(rye.getBoundingClientRect().left).toBe(left);
});
