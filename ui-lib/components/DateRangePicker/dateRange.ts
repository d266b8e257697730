import { addDays, type MarkingProps, toDay } from '@vop/controls';
import { Formatters } from '@vop/localization';

/** UTC timestamps of the first and last day. `end` is missing until the user has selected it. */
export interface DateRange {
  start: number;
  end?: number;
}

/** Returns the range after a press on a day. If the range was complete, this starts a new one. */
export function selectDay(range: DateRange | undefined, timestamp: number): DateRange {
  if (!range || range.end !== undefined) return { start: timestamp };
  return { start: Math.min(range.start, timestamp), end: Math.max(range.start, timestamp) };
}

export function getMarkingDatesFromRange(range?: DateRange): NonNullable<MarkingProps['markedDates']> {
  if (!range) return {};
  const first = toDay(range.start);
  const last = toDay(range.end ?? range.start);
  const marks: MarkingProps['markedDates'] = {};
  for (let day = first; day <= last; day = addDays(day, 1)) {
    Object.assign(marks, { [day]: { startingDay: day === first, endingDay: day === last } });
  }
  return marks;
}

export const formattedFromTime = (timestamp: number): string => Formatters.Date(timestamp, { timeZone: 'UTC' }).date();

export const toRangeFormat = ({ start, end }: Required<DateRange>): string =>
  start === end ? formattedFromTime(start) : `${formattedFromTime(start)} – ${formattedFromTime(end)}`;
