import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useChosenDay } from './CalendarProvider.tsx';
import { type PageUnit, turnPage } from './DayPager.tsx';
import type { MarkingProps } from './DayRows.tsx';
import type { CalendarDay, Day } from './days.ts';
import type { CalendarLookProps } from './look.ts';
import { useDays } from './useDays.ts';

/** Props of calendars that show the selected day. */
export interface LinkedCalendarProps extends CalendarLookProps, MarkingProps {
  /** The initially selected day, if there is no provider. Defaults to today. */
  current?: Day;
  calendarWidth?: number;
  /** The style of the days and their header. */
  calendarStyle?: StyleProp<ViewStyle>;
  /** Pass false to remove the shadow. */
  allowShadow?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** The selected day, and the props that mark it and make days selectable. */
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

/** For calendars that select a day when the user presses it or turns the page, and that follow the shared selection. */
export function useLinkedDays(props: LinkedCalendarProps) {
  const { day, chooseDay, marks } = useLinkedMarks(props);
  const { setTabStop, ...days } = useDays({ ...props, ...marks }, day);

  const [previousDay, setPreviousDay] = useState(day);
  if (day !== previousDay) {
    setPreviousDay(day);
    setTabStop(day);
  }

  function turn(by: number, unit: PageUnit) {
    const next = turnPage(days.rows.tabStop, by, unit);
    setTabStop(next);
    chooseDay(next);
  }
  return { ...days, turn };
}
