/*
 * Checks the list in a real browser layout, first on its own and then within a provider. The first
 * test covers what a caller attaches from outside, a ref and an animated scroll event. The second
 * covers the scrolling to the selected day, including the case where the list is at first too
 * short for it. Both wait for results, because the list renders and measures itself in several
 * steps.
 */
import { createRef } from 'react';
import { Animated, type SectionList } from 'react-native';
import { expect, test, vi } from 'vitest';
import type { Locator } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Text } from '../Text.tsx';
import { View } from '../View.tsx';
import { AgendaList } from './AgendaList.tsx';
import { CalendarProvider } from './CalendarProvider.tsx';
import { addDays } from './days.ts';

const sections = Array.from({ length: 30 }, (_, index) => ({ title: addDays('2027-01-01', index), data: ['Lunch'] }));

const AnimatedAgendaList = Animated.createAnimatedComponent(AgendaList);

test('can be scrolled by ref, and drives an animated value', async () => {
  const list = createRef<SectionList>();
  const offset = new Animated.Value(0);
  const onOffset = vi.fn();
  offset.addListener(({ value }) => onOffset(value));
  await render(
    <View style={{ height: 300 }}>
      <AnimatedAgendaList
        ref={list as never}
        sections={sections}
        renderItem={({ item }) => <Text>{item}</Text>}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], { useNativeDriver: false })}
      />
    </View>,
  );
  // The list gets longer while it renders.
  await vi.waitFor(() => {
    // Scrolls again on each attempt, because a list that is still too short stops before 120.
    list.current?.getScrollResponder()?.scrollTo({ y: 120, animated: false });
    expect(onOffset).toHaveBeenLastCalledWith(120);
  });
});

test('scrolls the selected day to the top once the list is long enough', async () => {
  const agenda = (days: number) => (
    <CalendarProvider date="2027-01-04">
      <View testID="agenda" style={{ height: 300 }}>
        <AgendaList sections={sections.slice(0, days)} renderItem={({ item }) => <Text>{item}</Text>} />
      </View>
    </CalendarProvider>
  );
  // With five days, 4 January is the fourth, and too little follows it to bring it to the top.
  const { getByTestId, getByRole, getByText, rerender } = await render(agenda(5));
  const boxOf = (locator: Locator) => locator.element().getBoundingClientRect();
  const list = boxOf(getByTestId('agenda'));
  const day = getByRole('heading', { name: 'Monday, 4 January 2027' });
  // The last event touching the bottom edge shows that the list has scrolled as far as it can.
  await vi.waitFor(() => expect(boxOf(getByText('Lunch').last()).bottom).toBe(list.bottom));
  expect(boxOf(day).top).toBeGreaterThan(list.top);
  // The added days change the content size, which makes the list scroll to the selected day again
  // without a new choice.
  await rerender(agenda(30));
  await vi.waitFor(() => expect(boxOf(day).top).toBe(list.top));
});
