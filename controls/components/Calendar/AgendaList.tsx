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

/** Milliseconds within which the list has moved to where it was sent, unless it is there already. */
const TRAVEL_TIME = 1000;

const viewabilityConfig = { itemVisiblePercentThreshold: 1, minimumViewTime: 50 };

/** What happens on a day. */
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

/** Keeps the chosen day at the top of the list, and chooses the day that is scrolled there. */
function useFollowing({ sections, onScroll, onContentSizeChange, onViewableItemsChanged }: AgendaListProps) {
  const { day, chooseDay } = useChosenDay();
  const list = useRef<List>(null);
  const shownDay = useRef<Day>(undefined);
  /** It is not where it was sent, but where somebody has scrolled it. */
  const isMoved = useRef(false);
  const sentAt = useRef(Number.NEGATIVE_INFINITY);
  const offset = useRef(0);
  const height = useRef<number>(undefined);

  function show() {
    const next = sections.findIndex(({ title }) => title >= day);
    const sectionIndex = next < 0 ? sections.length - 1 : next;
    isMoved.current = false;
    if (sectionIndex < 0) return;
    sentAt.current = steadyTime();
    // Above the first day the list may have room for a header.
    if (sectionIndex === 0) list.current?.getScrollResponder()?.scrollTo({ y: 0, animated: false });
    else list.current?.scrollToLocation({ sectionIndex, itemIndex: 0, animated: false });
  }
  const latestShow = useLatest(show);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new day moves the list.
  useEffect(() => {
    if (day === shownDay.current) return;
    shownDay.current = day;
    show();
  }, [day]);

  const seen = useLatest((info: { viewableItems: ViewToken[]; changed: ViewToken[] }) => {
    onViewableItemsChanged?.(info);
    const top = (info.viewableItems[0]?.section as AgendaSection | undefined)?.title;
    if (!top || !isMoved.current) return;
    shownDay.current = top;
    chooseDay(top);
  });
  const [onSeen] = useState(() => (info: Parameters<typeof seen.current>[0]) => seen.current(info));

  return {
    list,
    onViewableItemsChanged: onSeen,
    viewabilityConfig,
    onContentSizeChange(width: number, height: number) {
      onContentSizeChange?.(width, height);
      // It may have been too short to be scrolled to the day. It learns of its own growth only after this.
      setTimeout(() => isMoved.current || latestShow.current());
    },
    onScroll(event: ScrollEvent) {
      onScroll?.(event);
      const { contentOffset, layoutMeasurement } = event.nativeEvent;
      // A calendar that folds above the list moves it too.
      const isPushed = height.current !== undefined && height.current !== layoutMeasurement.height;
      height.current = layoutMeasurement.height;
      // The end of a movement is told once more.
      if (offset.current === contentOffset.y) return;
      offset.current = contentOffset.y;
      if (!isPushed && steadyTime() - sentAt.current >= TRAVEL_TIME) isMoved.current = true;
      sentAt.current = Number.NEGATIVE_INFINITY;
    },
    onScrollToIndexFailed({ index, averageItemLength }: { index: number; averageItemLength: number }) {
      list.current?.getScrollResponder()?.scrollTo({ y: index * averageItemLength, animated: false });
    },
  };
}

function AgendaListView({ ref, theme, words, firstDay, ...props }: AgendaListProps) {
  const look = useLook({ theme, words, firstDay });
  const { list, ...following } = useFollowing(props);
  useImperativeHandle(ref, () => list.current!);
  return (
    <SectionList
      tabIndex={0}
      stickySectionHeadersEnabled
      scrollEventThrottle={16}
      renderSectionHeader={({ section }) => <DayHeader day={section.title} look={look} />}
      {...props}
      {...following}
      ref={list}
    />
  );
}
AgendaListView.displayName = 'AgendaList';

/** What happens, day by day. Below a `CalendarProvider` list and calendars show the same day. */
export const AgendaList = asBaseComponent(AgendaListView);

const styles = StyleSheet.create({
  header: { minHeight: 40, paddingHorizontal: 20, gap: 8 },
});
