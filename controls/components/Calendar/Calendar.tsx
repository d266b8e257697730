/*
 * Shows a single month whose header and pages follow one day, the tab stop from `useDays`. Arrows
 * and swipes both end in `turn`, which moves that day by a month, and the new day then decides
 * what the header and the pager show. There is no separate state for the visible month, so the two
 * can't disagree.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { asBaseComponent } from '../../foundation/asBaseComponent.tsx';
import { View } from '../View.tsx';
import { type ArrowDirection, CalendarHeader } from './CalendarHeader.tsx';
import { DayPager, turnPage } from './DayPager.tsx';
import { type MarkingProps, WeekdayNames } from './DayRows.tsx';
import type { Day } from './days.ts';
import type { CalendarLookProps } from './look.ts';
import { useDays } from './useDays.ts';

export interface CalendarProps extends CalendarLookProps, MarkingProps {
  /** Any day of the initial month. Defaults to today. */
  current?: Day;
  /** Replaces the arrows. */
  renderArrow?(direction: ArrowDirection): ReactNode;
  /**
   * Without it, the width is left to the layout. A width in `style` wins over it.
   */
  calendarWidth?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

function CalendarView(props: CalendarProps) {
  const { renderArrow, calendarWidth, style, testID } = props;
  const { rows, keys, setTabStop } = useDays(props, props.current);
  const { tabStop, look } = rows;
  // `by` is -1 for the previous month and 1 for the next.
  const turn = (by: number) => setTabStop(turnPage(tabStop, by, 'month'));
  return (
    <View
      {...keys}
      testID={testID}
      style={[{ width: calendarWidth, backgroundColor: look.theme.calendarBackground }, style]}
    >
      <CalendarHeader day={tabStop} look={look} unit="month" renderArrow={renderArrow} onTurn={turn} />
      <WeekdayNames look={look} />
      <DayPager {...rows} unit="month" onTurn={turn} />
    </View>
  );
}
CalendarView.displayName = 'Calendar';

/** One month. Swipe to see others. */
export const Calendar = asBaseComponent(CalendarView);
