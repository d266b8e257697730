import { device } from '@vop/platform';

const DAY = 86_400_000;

/** A day such as "2027-01-31", independent of time zones. Can be compared with `<`. */
export type Day = string;

/** Describes a pressed day. */
export interface CalendarDay {
  date: Day;
  /** The start of the day in UTC. */
  timestamp: number;
}

export const toDay = (timestamp: number): Day => new Date(timestamp).toISOString().slice(0, 10);
export const toTimestamp = (day: Day): number => Date.parse(day);

/** Returns the day in the device's time zone. The Swedish date format is the same as that of `Day`. */
export const dayAt = (moment: Date | number): Day =>
  new Intl.DateTimeFormat('sv', { dateStyle: 'short', timeZone: device.timeZone }).format(moment);
export const getToday = () => dayAt(Date.now());

export const addDays = (day: Day, count: number): Day => toDay(toTimestamp(day) + count * DAY);

/** 0 is Sunday. */
export const weekdayOf = (day: Day): number => new Date(day).getUTCDay();

/** `firstDay` is the first weekday of a week. */
export const startOfWeek = (day: Day, firstDay: number): Day => addDays(day, -((weekdayOf(day) - firstDay + 7) % 7));

/** Months are represented by their first day. */
export const monthOf = (day: Day): Day => `${day.slice(0, 7)}-01`;

export function addMonths(day: Day, count: number): Day {
  const month = new Date(monthOf(day));
  return toDay(month.setUTCMonth(month.getUTCMonth() + count));
}

/** The first day of each week that has days in the month. */
export function weeksOf(month: Day, firstDay: number): Day[] {
  const next = addMonths(month, 1);
  const weeks: Day[] = [];
  for (let week = startOfWeek(month, firstDay); week < next; week = addDays(week, 7)) weeks.push(week);
  return weeks;
}

export const daysOf = (week: Day): Day[] => [0, 1, 2, 3, 4, 5, 6].map((count) => addDays(week, count));
