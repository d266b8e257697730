import { device } from '@vop/platform';

const DAY = 86_400_000;

/** A day as "2027-01-31". It knows no clock and no time zone, and of two days the later is the greater text. */
export type Day = string;

/** What is reported of a pressed day. */
export interface CalendarDay {
  date: Day;
  /** The day's first millisecond in UTC. */
  timestamp: number;
}

export const toDay = (timestamp: number): Day => new Date(timestamp).toISOString().slice(0, 10);
export const toTimestamp = (day: Day): number => Date.parse(day);

/** The day that it is at a moment where the device is. Swedes write dates as we keep them. */
export const dayAt = (moment: Date | number): Day =>
  new Intl.DateTimeFormat('sv', { dateStyle: 'short', timeZone: device.timeZone }).format(moment);
export const getToday = () => dayAt(Date.now());

export const addDays = (day: Day, count: number): Day => toDay(toTimestamp(day) + count * DAY);

/** 0 for Sunday. */
export const weekdayOf = (day: Day): number => new Date(day).getUTCDay();

/** `firstDay` is the weekday on which weeks begin. */
export const startOfWeek = (day: Day, firstDay: number): Day => addDays(day, -((weekdayOf(day) - firstDay + 7) % 7));

/** A month is named by its first day. */
export const monthOf = (day: Day): Day => `${day.slice(0, 7)}-01`;

export function addMonths(day: Day, count: number): Day {
  const month = new Date(monthOf(day));
  return toDay(month.setUTCMonth(month.getUTCMonth() + count));
}

/** The first days of the weeks that a month touches. */
export function weeksOf(month: Day, firstDay: number): Day[] {
  const next = addMonths(month, 1);
  const weeks: Day[] = [];
  for (let week = startOfWeek(month, firstDay); week < next; week = addDays(week, 7)) weeks.push(week);
  return weeks;
}

export const daysOf = (week: Day): Day[] => [0, 1, 2, 3, 4, 5, 6].map((count) => addDays(week, count));
