/*
 * Lists 241 months, 120 on each side of the one it opens with, or hands over to the paged calendar
 * if `horizontal`. All offsets are computed up front from fixed heights. From then on, the scroll
 * position and the tab stop follow each other: scrolling moves the tab stop into a visible month,
 * and a new `current` scrolls to its month. `inView` connects the two directions and prevents
 * needless jumps.
 */
import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { FlatList, StyleSheet, type ViewToken } from 'react-native';
import { asBaseComponent } from '../../foundation/asBaseComponent.tsx';
import { useLatest } from '../../foundation/useLatest.ts';
import { View } from '../View.tsx';
import { Calendar, type CalendarProps } from './Calendar.tsx';
import { MonthTitle } from './CalendarHeader.tsx';
import { DAY_HEIGHT } from './DayCell.tsx';
import { DayRows, WeekdayNames } from './DayRows.tsx';
import { addMonths, type Day, monthOf, weeksOf } from './days.ts';
import { useDays } from './useDays.ts';

/** How many months the user can scroll in each direction. */
const REACH = 120;
/**
 * Also the height of the title's style. If the two differed, every offset after the first month
 * would be wrong.
 */
const TITLE_HEIGHT = 56;

export interface CalendarListProps extends CalendarProps {
  /** Shows one month at a time that can be swiped sideways, instead of a list. */
  horizontal?: boolean;
}

/** Computes every month's offset, so that the list can open anywhere without rendering the months before. */
function layOutMonths(middle: Day, firstDay: number) {
  let offset = 0;
  return Array.from({ length: 2 * REACH + 1 }, (_, index) => {
    const month = addMonths(middle, index - REACH);
    const weeks = weeksOf(month, firstDay);
    const length = TITLE_HEIGHT + weeks.length * DAY_HEIGHT;
    // `offset` now points to the end of this month, so its start is `offset - length`: 0 for the
    // first month, and the first month's length for the second.
    offset += length;
    return { month, weeks, layout: { length, offset: offset - length, index } };
  });
}
type Month = ReturnType<typeof layOutMonths>[number];

function MonthList(props: CalendarListProps) {
  const { calendarWidth, style, testID } = props;
  const { rows, keys, setTabStop } = useDays(props, props.current);
  const { look, tabStop } = rows;
  // Stays the same while the tab stop moves. Otherwise each move to another month would rebuild
  // the list around it.
  const [first] = useState(tabStop);
  const months = useMemo(() => layOutMonths(first, look.firstDay), [first, look.firstDay]);

  const list = useRef<FlatList<Month>>(null);
  // A ref, because a change needs no render. It is empty until the list first reports its visible
  // months.
  const inView = useRef<Month[]>([]);
  const isInView = (day: Day) => inView.current.some(({ month }) => month === monthOf(day));

  // Keeps the tab stop on a visible day.
  const follow = useLatest((months: Month[]) => {
    inView.current = months;
    // A tab stop in any visible month stays, even if that month is partly scrolled away.
    if (months[0] && !isInView(tabStop)) setTabStop(months[0].month);
  });
  // `FlatList` doesn't allow this callback to change, so one function is kept for good and calls
  // the latest `follow`.
  const [onViewableItemsChanged] = useState(
    () =>
      ({ viewableItems }: { viewableItems: ViewToken<Month>[] }) =>
        follow.current(viewableItems.map(({ item }) => item)),
  );

  const { current } = props;
  const scrollToMonth = useEffectEvent((day: Day) => {
    const index = months.findIndex(({ month }) => month === monthOf(day));
    // Does nothing for a month out of reach, before the first report of visible months, or if the
    // month is already in view.
    if (index >= 0 && inView.current.length > 0 && !isInView(day)) {
      list.current?.scrollToIndex({ index, animated: false });
    }
  });
  // Runs only when `current` changes, so the user can scroll away from it freely.
  useEffect(() => {
    if (current) scrollToMonth(current);
  }, [current]);

  // The months themselves don't change with the tab stop, so `extraData` tells the list to render
  // its rows again.
  return (
    <View
      {...keys}
      testID={testID}
      style={[styles.list, { width: calendarWidth, backgroundColor: look.theme.calendarBackground }, style]}
    >
      <WeekdayNames look={look} />
      <FlatList
        ref={list}
        data={months}
        extraData={rows}
        keyExtractor={({ month }) => month}
        getItemLayout={(_, index) => months[index]!.layout}
        initialScrollIndex={REACH}
        initialNumToRender={3}
        windowSize={5}
        onViewableItemsChanged={onViewableItemsChanged}
        renderItem={({ item: { month, weeks } }) => (
          <>
            <View center style={styles.title}>
              <MonthTitle day={month} look={look} />
            </View>
            <DayRows {...rows} weeks={weeks} month={month} />
          </>
        )}
      />
    </View>
  );
}

function CalendarListView({ horizontal, ...props }: CalendarListProps) {
  return horizontal ? <Calendar {...props} /> : <MonthList {...props} />;
}
CalendarListView.displayName = 'CalendarList';

/** A vertical list of months. */
export const CalendarList = asBaseComponent(CalendarListView);

const styles = StyleSheet.create({
  list: { flex: 1 },
  title: { height: TITLE_HEIGHT },
});
