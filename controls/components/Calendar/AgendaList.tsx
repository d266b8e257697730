import { steadyTime } from '@vop/platform';
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { SectionList, type SectionListProps, StyleSheet, type ViewToken } from 'react-native';
import { asBaseComponent } from '../../foundation/asBaseComponent.tsx';
import type { ScrollEvent } from '../../foundation/horizontalScroll.ts';
import { Typography } from '../../foundation/tokens.ts';
import { useLatest } from '../../foundation/useLatest.ts';
import { Text } from '../Text.tsx';
import { View } from '../View.tsx';
import { useChosenDay } from './CalendarProvider.tsx';
import { type Day, getToday, weekdayOf } from './days.ts';
import { type CalendarLook, type CalendarLookProps, useLook } from './look.ts';
import { dayText } from './texts.ts';

/** How long scrolling to a day takes at most, in milliseconds. */
const MAX_SCROLL_TIME = 1000;

const viewabilityConfig = { itemVisiblePercentThreshold: 1, minimumViewTime: 50 };

/** A day's events. */
export interface AgendaSection<Item = any> {
  title: Day;
  data: readonly Item[];
}

type List = SectionList<any, AgendaSection>;

export interface AgendaListProps extends SectionListProps<any, AgendaSection>, CalendarLookProps {
  ref?: Ref<List>;
}

function DayHeader({ day, look: { theme, words } }: { day: Day; look: CalendarLook }) {
  const isToday = day === getToday();
  return (
    <View
      row
      centerV
      role="heading"
      accessibilityLabel={dayText(day, words)}
      style={[styles.header, { backgroundColor: theme.calendarBackground }]}
    >
      <Text color={isToday ? theme.agendaTodayColor : theme.agendaDayNumColor} style={Typography.bodyBold}>
        {Number(day.slice(8))}
      </Text>
      <Text color={isToday ? theme.agendaTodayColor : theme.agendaDayTextColor} style={Typography.bodySmall}>
        {words.dayNames[weekdayOf(day)]}
      </Text>
    </View>
  );
}

/** Scrolls the selected day to the top of the list, and selects the day that the user scrolls there. */
function useDaySync({ sections, onScroll, onContentSizeChange, onViewableItemsChanged }: AgendaListProps) {
  const { day, chooseDay } = useChosenDay();
  const list = useRef<List>(null);
  const shownDay = useRef<Day>(undefined);
  /** Whether the user has scrolled since the list last scrolled to a day. */
  const hasUserScrolled = useRef(false);
  const scrolledAt = useRef(Number.NEGATIVE_INFINITY);
  const offset = useRef(0);
  const height = useRef<number>(undefined);

  const scrollToDay = useLatest(() => {
    const next = sections.findIndex(({ title }) => title >= day);
    const sectionIndex = next < 0 ? sections.length - 1 : next;
    hasUserScrolled.current = false;
    if (sectionIndex < 0) return;
    scrolledAt.current = steadyTime();
    // Scrolls all the way up for the first day, because there may be a header above it.
    if (sectionIndex === 0) list.current?.getScrollResponder()?.scrollTo({ y: 0, animated: false });
    else list.current?.scrollToLocation({ sectionIndex, itemIndex: 0, animated: false });
  });
  useEffect(() => {
    if (day === shownDay.current) return;
    shownDay.current = day;
    scrollToDay.current();
  }, [day, scrollToDay]);

  const selectTopDay = useLatest((info: { viewableItems: ViewToken[]; changed: ViewToken[] }) => {
    onViewableItemsChanged?.(info);
    const top = (info.viewableItems[0]?.section as AgendaSection | undefined)?.title;
    if (!top || !hasUserScrolled.current) return;
    shownDay.current = top;
    chooseDay(top);
  });
  const [onViewable] = useState(() => (info: Parameters<typeof selectTopDay.current>[0]) => selectTopDay.current(info));

  return {
    list,
    onViewableItemsChanged: onViewable,
    viewabilityConfig,
    onContentSizeChange(width: number, height: number) {
      onContentSizeChange?.(width, height);
      // The list may have been too short to scroll to the day. It updates its own length only after this callback.
      setTimeout(() => hasUserScrolled.current || scrollToDay.current());
    },
    onScroll(event: ScrollEvent) {
      onScroll?.(event);
      const { contentOffset, layoutMeasurement } = event.nativeEvent;
      // The calendar above also scrolls the list when it expands or collapses.
      const wasResized = height.current !== undefined && height.current !== layoutMeasurement.height;
      height.current = layoutMeasurement.height;
      // The last position is reported twice.
      if (offset.current === contentOffset.y) return;
      offset.current = contentOffset.y;
      if (!wasResized && steadyTime() - scrolledAt.current >= MAX_SCROLL_TIME) hasUserScrolled.current = true;
      scrolledAt.current = Number.NEGATIVE_INFINITY;
    },
    onScrollToIndexFailed({ index, averageItemLength }: { index: number; averageItemLength: number }) {
      list.current?.getScrollResponder()?.scrollTo({ y: index * averageItemLength, animated: false });
    },
  };
}

function AgendaListView({ ref, theme, words, firstDay, ...props }: AgendaListProps) {
  const look = useLook({ theme, words, firstDay });
  const { list, ...syncProps } = useDaySync(props);
  useImperativeHandle(ref, () => list.current!);
  return (
    <SectionList
      tabIndex={0}
      stickySectionHeadersEnabled
      scrollEventThrottle={16}
      renderSectionHeader={({ section }) => <DayHeader day={section.title} look={look} />}
      {...props}
      {...syncProps}
      ref={list}
    />
  );
}
AgendaListView.displayName = 'AgendaList';

/** Events by day. Within a `CalendarProvider`, the list and the calendars show the same day. */
export const AgendaList = asBaseComponent(AgendaListView);

const styles = StyleSheet.create({
  header: { minHeight: 40, paddingHorizontal: 20, gap: 8 },
});
