/*
 * Tests the collapsing header with real scrolling in a browser. `Screen` builds a header with a
 * sticky bar and one list per tab, of which only the current one is displayed. The tests scroll by
 * setting `scrollTop`, then compare the position of the bar, the offsets of the lists and the
 * reported states. Touch events are sent by hand, because the header settles only once the finger
 * is up.
 */
import { Button } from '@vop/controls';
import { phone } from '@vop/platform';
import { Text, View } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { CollapsingHeader, type CollapsingHeaderProps } from './CollapsingHeader.tsx';

// Switches the screen reader off again, so that it can't affect the next test.
afterEach(() => phone?.reset());

/**
 * How far the header can move up. The sticky bar stops there.
 */
const HEIGHT = 180;
const rows = Array.from({ length: 100 }, (_, index) => `Row ${index}`);

interface ScreenProps extends CollapsingHeaderProps {
  tabs?: string[];
  /** Lets the lists measure their rows instead of telling them the height. */
  areMeasured?: boolean;
}

/** Displays only the current list, as tabs do. */
const Screen = ({ tabs = ['One'], areMeasured, ...props }: ScreenProps) => (
  <View style={{ height: 500 }}>
    <CollapsingHeader currentChildId="One" stickyHeader={<Text>Tabs</Text>} stickyHeaderHeight={20} {...props}>
      {tabs.map((tab) => (
        <View key={tab} style={{ flex: 1, display: tab === (props.currentChildId ?? 'One') ? 'flex' : 'none' }}>
          <CollapsingHeader.FlatList
            id={tab}
            testID={tab}
            data={tab === 'Short' ? [] : rows}
            // Gives the list its full height from the start.
            getItemLayout={areMeasured ? undefined : (_, index) => ({ index, length: 40, offset: 40 * index })}
            renderItem={({ item }) => <Text style={{ height: 40 }}>{String(item)}</Text>}
          />
        </View>
      ))}
    </CollapsingHeader>
  </View>
);

/**
 * `touches` lists the fingers still on the screen, so it is empty at the end of a touch, while
 * `changedTouches` names the one that was lifted.
 */
function touch(type: 'touchstart' | 'touchend', target: Element) {
  const touches = type === 'touchstart' ? [new Touch({ identifier: 0, target })] : [];
  target.dispatchEvent(new TouchEvent(type, { bubbles: true, touches, changedTouches: touches }));
}

// The limit is a quarter of the header: 45 of 180 still opens it again, 46 collapses it. At 300
// the header is already gone, so the list stays where it is.
test.each([
  ['opens again', 45, 0],
  ['collapses', 46, HEIGHT],
  ['stays collapsed', 300, 300],
])('when the user lets go, the header %s', async (_name, released, settled) => {
  const onScroll = vi.fn();
  const { getByTestId, getByText } = await render(<Screen onScroll={onScroll} />);
  const list = getByTestId('One').element();
  const bar = () => getByText('Tabs').element().getBoundingClientRect().top;
  const open = bar();
  // The touch has to start before the scrolling, or the header could settle at once.
  touch('touchstart', list);
  list.scrollTop = released;
  // The second event means that the list has stopped, but the finger is still down.
  await vi.waitFor(() => expect(onScroll).toHaveBeenCalledTimes(2));
  expect(list.scrollTop).toBe(released);
  // The bar follows the list while the finger is down: up by 45 at 45, but by no more than 180 at
  // 300.
  expect(bar()).toBe(open - Math.min(released, HEIGHT));
  touch('touchend', list);
  // Settling scrolls the list itself, to 0 or to the full height of the header.
  await vi.waitFor(() => expect(list.scrollTop).toBe(settled));
  await vi.waitFor(() => expect(bar()).toBe(open - Math.min(settled, HEIGHT)));
});

test('keeps its state when the tab changes, and lists keep their scroll position', async () => {
  const onChangeState = vi.fn();
  const tabs = ['One', 'Two', 'Short'];
  const { getByTestId, rerender } = await render(<Screen tabs={tabs} onChangeState={onChangeState} />);
  const show = (tab: string) => rerender(<Screen tabs={tabs} onChangeState={onChangeState} currentChildId={tab} />);
  const scrollTopOf = (tab: string) => getByTestId(tab).element().scrollTop;
  // Waits for the reported state, so that the next change of tab starts from a settled header.
  async function scroll(tab: string, offset: number, state: string) {
    getByTestId(tab).element().scrollTop = offset;
    await vi.waitFor(() => expect(onChangeState).toHaveBeenLastCalledWith(state, state === 'collapsed'));
  }

  await scroll('One', 500, 'collapsed');
  await show('Short');
  // This list has no rows, yet it must be able to scroll by 180 to match the collapsed header.
  expect(scrollTopOf('Short')).toBe(HEIGHT);
  await show('One');
  // 500 is past the header's height, so it fits the collapsed state and is kept.
  expect(scrollTopOf('One')).toBe(500);
  await show('Two');
  // This list was never scrolled; it moves just far enough to sit below the collapsed header.
  expect(scrollTopOf('Two')).toBe(HEIGHT);
  await scroll('Two', 30, 'open');
  await show('One');
  // The header is now open by all but 30, so the old offset of 500 would leave a gap and the list
  // takes over 30.
  expect(scrollTopOf('One')).toBe(30);
  // One call for each of the two scrolls, and none for the changes of tab.
  expect(onChangeState).toHaveBeenCalledTimes(2);
});

test('doesn’t collapse while a screen reader is on', async () => {
  phone?.set({ screenReader: true });
  const onScroll = vi.fn();
  const { getByTestId, getByText } = await render(<Screen onScroll={onScroll} />);
  const bar = getByText('Tabs').element().getBoundingClientRect();
  const list = getByTestId('One').element();
  // The list starts below the bar instead of running behind the header.
  expect(list.getBoundingClientRect().top).toBeGreaterThanOrEqual(bar.bottom);
  list.scrollTop = 300;
  await vi.waitFor(() => expect(getByText('Row 20')).toBeVisible());
  // The bar has the same place and size as before the scrolling.
  expect(getByText('Tabs').element().getBoundingClientRect()).toMatchObject(bar.toJSON());
  expect(onScroll).not.toHaveBeenCalled();
});

// The rows are checked right after each change of tab, without waiting, so a list that fills in
// its rows later would fail.
test('after a change of tab, the list is complete immediately', async () => {
  const onChangeState = vi.fn();
  const screen = (tab: string) => (
    <Screen areMeasured tabs={['One', 'Two']} currentChildId={tab} {...{ onChangeState }} />
  );
  const { getByTestId, rerender } = await render(screen('One'));
  const list = () => getByTestId('One').element();
  // Looks up what is really displayed just inside the bottom left corner of the screen.
  const rowAtBottom = () => {
    const { left, bottom } = list().parentElement!.parentElement!.getBoundingClientRect();
    return document.elementFromPoint(left + 5, bottom - 5)?.textContent;
  };
  // The list measures its rows here, so it needs time before it is long enough to scroll to 700.
  await vi.waitFor(() => expect(list().scrollHeight).toBeGreaterThan(1500));
  list().scrollTop = 700;
  await vi.waitFor(() => expect(onChangeState).toHaveBeenCalled());
  await rerender(screen('Two'));
  // The header and bar take up 200 above the rows. At offset 180 the checked point is at 180 + 495
  // - 200 = 475, and with rows of 40 that is Row 11.
  expect(rowAtBottom()).toBe('Row 11');
  await rerender(screen('One'));
  // Back at offset 700, the same sum gives 995, which is in Row 24.
  expect(rowAtBottom()).toBe('Row 24');
});

test('by default, the sticky bar stays visible and can be pressed', async () => {
  const onPress = vi.fn();
  const { getByTestId, getByRole } = await render(
    <Screen stickyHeader={<Button label="New" onPress={onPress} />} stickyHeaderHeight={48} />,
  );
  const list = getByTestId('One').element();
  list.scrollTop = 900;
  await vi.waitFor(() => expect(getByTestId('One').getByText('Row 20').element()).toBeVisible());
  // The click goes to the place where the button is displayed, so it fails if the list covers the
  // bar.
  await getByRole('button', { name: 'New' }).click();
  expect(onPress).toHaveBeenCalled();
});
