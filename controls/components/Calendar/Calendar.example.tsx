/*
 * Shows the month calendar for today, for a fixed month, and with both kinds of marks.
 */
import { Calendar } from './Calendar.tsx';

const current = '2027-01-15';

export const Defaults = () => <Calendar />;
export const Plain = () => <Calendar current={current} />;
export const Marked = () => (
  <Calendar
    current={current}
    markedDates={{
      '2027-01-06': { marked: true },
      '2027-01-13': { selected: true, marked: true },
      '2027-01-20': { disabled: true },
    }}
  />
);
/**
 * A period has one entry per day. The 9th and 10th are neither its start nor its end.
 */
export const Period = () => (
  <Calendar
    current={current}
    markingType="period"
    markedDates={{
      '2027-01-08': { startingDay: true },
      '2027-01-09': {},
      '2027-01-10': {},
      '2027-01-11': { endingDay: true },
    }}
  />
);
