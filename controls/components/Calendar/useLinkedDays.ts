import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useChosenDay } from './CalendarProvider.tsx';
import { type PageUnit, turnPage } from './DayPager.tsx';
import type { MarkingProps } from './DayRows.tsx';
import type { CalendarDay, Day } from './days.ts';
import type { CalendarLookProps } from './look.ts';
import { useDays } from './useDays.ts';

/** Of calendars that show the chosen day. */
export interface LinkedCalendarProps extends CalendarLookProps, MarkingProps {
  /** The day that is chosen first, outside of a provider; today without it. */
  current?: Day;
  calendarWidth?: number;
  /** Of the days and what stands above them. */
  calendarStyle?: StyleProp<ViewStyle>;
  /** False takes the shadow away. */
  allowShadow?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** The chosen day, and what marks it and lets it be chosen in a calendar. */
export function useLinkedMarks({ current, markedDates, onDayPress }: LinkedCalendarProps) {
  const { day, chooseDay } = useChosenDay(current);
  return {
    day,
    chooseDay,
    marks: {
      markedDates: { ...markedDates, [day]: { ...markedDates?.[day], selected: true } },
      onDayPress(pressed: CalendarDay) {
        chooseDay(pressed.date);
        onDayPress?.(pressed);
      },
    },
  };
}

/** The days of a calendar that chooses one by a press or a turned page, and follows a choice made elsewhere. */
export function useLinkedDays(props: LinkedCalendarProps) {
  const { day, chooseDay, marks } = useLinkedMarks(props);
  const { setTabStop, ...days } = useDays({ ...props, ...marks }, day);

  const [followed, setFollowed] = useState(day);
  if (day !== followed) {
    setFollowed(day);
    setTabStop(day);
  }

  function turn(by: number, unit: PageUnit) {
    const next = turnPage(days.rows.tabStop, by, unit);
    setTabStop(next);
    chooseDay(next);
  }
  return { ...days, turn };
}
