/*
 * Tests the tab bar in a real browser: reported presses, changes from outside, and scrolling in
 * both reading directions. The tests share `Tabs`, which turns a list of labels into a bar of
 * fixed width. Most checks poll, because handlers run after a timeout and the selected state only
 * changes once an animation has ended.
 */
import { ScrollBar } from '@vop/controls';
import { phone } from '@vop/platform';
import { View } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { TabBar, type TabBarProps } from './TabBar.tsx';

// Keeps the right-to-left setting of one test from reaching the next.
afterEach(() => phone?.reset());

interface TabsProps extends TabBarProps {
  labels: string[];
  onPress?(label: string): void;
}

/**
 * At a width of 300, the six longer labels used below don't fit, which forces the bar to scroll.
 * "Add" stands for a tab with `ignore`.
 */
const Tabs = ({ labels, onPress, ...props }: TabsProps) => (
  <View style={{ width: 300 }}>
    <TabBar {...props}>
      {labels.map((label) => (
        <TabBar.Item key={label} label={label} ignore={label === 'Add'} onPress={() => onPress?.(label)} />
      ))}
    </TabBar>
  </View>
);

type Screen = Awaited<ReturnType<typeof render>>;
/**
 * Gives undefined if no tab is selected.
 */
const selected = ({ container }: Screen) => container.querySelector('[aria-selected=true]')?.textContent;

test('reports a press, and selects the tab unless it has `ignore`', async () => {
  const calls: unknown[] = [];
  const screen = await render(
    <Tabs
      labels={['Photos', 'Files', 'Add']}
      onChangeIndex={(index) => calls.push(`change ${index}`)}
      onTabSelected={(index) => calls.push(`press ${index}`)}
      onPress={(label) => calls.push(label)}
    />,
  );
  await screen.getByRole('tab', { name: 'Files 2 out of 3' }).click();
  await screen.getByRole('tab', { name: 'Add 3 out of 3' }).click();
  // For one press, the bar's handlers come before the tab's own. "Add" has no `change 2`, because
  // `ignore` suppresses that call.
  await vi.waitFor(() => expect(calls).toEqual(['change 1', 'press 1', 'Files', 'press 2', 'Add']));
  await vi.waitFor(() => expect(selected(screen)).toBe('Files'));
});

test('follows `selectedIndex`, and resets it when tabs are removed', async () => {
  const screen = await render(<Tabs labels={['One', 'Two', 'Three']} selectedIndex={1} />);
  expect(selected(screen)).toBe('Two');
  await screen.rerender(<Tabs labels={['One', 'Two', 'Three']} selectedIndex={2} />);
  await vi.waitFor(() => expect(selected(screen)).toBe('Three'));
  // `selectedIndex` stays 2 here, so it is the drop from three tabs to two that selects the first
  // one.
  await screen.rerender(<Tabs labels={['One', 'Two']} selectedIndex={2} />);
  await vi.waitFor(() => expect(selected(screen)).toBe('One'));
  await screen.rerender(<Tabs labels={['One']} selectedIndex={2} />);
  // A single tab is not marked as selected.
  await vi.waitFor(() => expect(selected(screen)).toBeUndefined());
});

test.each([{ isRTL: false }, { isRTL: true }])('scrolls the selected tab into view: %o', async ({ isRTL }) => {
  phone?.set({ isRTL });
  const labels = ['Orders', 'Customers', 'Invoices', 'Deliveries', 'Suppliers', 'Reports'];
  const screen = await render(<Tabs labels={labels} selectedIndex={5} />);
  // The tolerance of 1 pixel allows for fractional positions.
  const isInView = (name: string) => {
    const tab = screen.getByRole('tab', { name }).element().getBoundingClientRect();
    const bar = screen.container.getElementsByTagName('div')[0]!.getBoundingClientRect();
    return tab.left >= bar.left - 1 && tab.right <= bar.right + 1;
  };
  await vi.waitFor(() => expect([isInView('Reports'), isInView('Orders')]).toEqual([true, false]));
  await screen.rerender(<Tabs labels={labels} selectedIndex={0} />);
  await vi.waitFor(() => expect([isInView('Reports'), isInView('Orders')]).toEqual([false, true]));
});

// The bar starts at the first tab and then moves to the fourth, so it scrolls forward only as far
// as needed. That is where the tab would end up right at the edge if the fade's width weren't
// added.
test('doesn’t leave the selected tab under the fade at the edge', async () => {
  const labels = ['Orders', 'Customers', 'Invoices', 'Deliveries', 'Suppliers', 'Reports'];
  const screen = await render(<Tabs labels={labels} />);
  await screen.rerender(<Tabs labels={labels} selectedIndex={3} />);
  const right = (element: Element) => element.getBoundingClientRect().right;
  const bar = screen.container.getElementsByTagName('div')[0]!;
  await vi.waitFor(() =>
    expect(right(screen.getByText('Deliveries').element())).toBeLessThan(right(bar) - ScrollBar.fadeWidth),
  );
});
