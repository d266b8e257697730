/*
 * Shows a single row of days below the weekday names, with pages for other weeks. The linked-days
 * hook holds the current day. Swiping calls its turn function, which moves that day and thereby
 * the page.
 */
import { asBaseComponent } from '../../foundation/asBaseComponent.tsx';
import { View } from '../View.tsx';
import { DayPager } from './DayPager.tsx';
import { WeekdayNames } from './DayRows.tsx';
import { calendarShadow } from './look.ts';
import { type LinkedCalendarProps, useLinkedDays } from './useLinkedDays.ts';

function WeekCalendarView(props: LinkedCalendarProps) {
  const { calendarWidth, calendarStyle, allowShadow = true, style, testID } = props;
  const { rows, keys, turn } = useLinkedDays(props);
  const { calendarBackground: backgroundColor } = rows.look.theme;
  // The keys are handled here because key events bubble up from the focused day. The caller's
  // style comes last and wins over the width, background and shadow.
  return (
    <View
      {...keys}
      testID={testID}
      style={[{ width: calendarWidth, backgroundColor }, allowShadow && calendarShadow, style]}
    >
      <View style={calendarStyle}>
        <WeekdayNames look={rows.look} />
        <DayPager {...rows} unit="week" onTurn={(by) => turn(by, 'week')} />
      </View>
    </View>
  );
}
WeekCalendarView.displayName = 'WeekCalendar';

/** The selected day's week. Swipe to see others. */
export const WeekCalendar = asBaseComponent(WeekCalendarView);
