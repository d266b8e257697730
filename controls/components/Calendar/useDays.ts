/*
 * Holds the state that the calendars share for their days: the tab stop, the request for focus and
 * a stable press handler. A key press sets the request and moves the tab stop, and the cell that
 * becomes the tab stop then focuses itself.
 */
import { useCallback, useRef, useState } from 'react';
import { Constants } from '../../foundation/Constants.ts';
import { keyActions } from '../../foundation/keyboard.ts';
import { useLatest } from '../../foundation/useLatest.ts';
import type { DayRowsProps, MarkingProps } from './DayRows.tsx';
import { addDays, addMonths, type Day, getToday, startOfWeek, toTimestamp } from './days.ts';
import { type CalendarLookProps, useLook } from './look.ts';

/** Props for the days of every calendar. The Tab key stops at one day. The arrow keys move on from there. */
export function useDays(props: CalendarLookProps & MarkingProps, first?: Day) {
  const { markedDates, markingType, onDayPress } = props;
  const look = useLook(props);
  const today = getToday();
  // The argument only sets the initial day. Later moves go through setTabStop, which leaves the
  // focus alone.
  const [tabStop, setTabStop] = useState(first ?? today);
  const wantsFocus = useRef(false);

  const press = useLatest(onDayPress);
  // Keeps its identity when the caller passes a new handler, so that memoized days don't render
  // again.
  const onPress = useCallback((date: Day) => press.current?.({ date, timestamp: toTimestamp(date) }), [press]);

  // The day is computed when the key is pressed, not during render.
  const goTo = (findDay: () => Day) => () => {
    wantsFocus.current = true;
    setTabStop(findDay());
  };
  // In right-to-left layouts the next day is on the left, so the arrows swap.
  const forward = Constants.isRTL ? -1 : 1;
  const rows: DayRowsProps = { look, today, markedDates, markingType, tabStop, wantsFocus, onPress };
  return {
    rows,
    setTabStop,
    /** Key handlers for the view around the days. */
    keys: keyActions({
      ArrowRight: goTo(() => addDays(tabStop, forward)),
      ArrowLeft: goTo(() => addDays(tabStop, -forward)),
      ArrowDown: goTo(() => addDays(tabStop, 7)),
      ArrowUp: goTo(() => addDays(tabStop, -7)),
      Home: goTo(() => startOfWeek(tabStop, look.firstDay)),
      End: goTo(() => addDays(startOfWeek(tabStop, look.firstDay), 6)),
      PageDown: goTo(() => addMonths(tabStop, 1)),
      PageUp: goTo(() => addMonths(tabStop, -1)),
    }),
  };
}
