/*
 * Builds the labels of months and days, preferring the formatters of the given words over the
 * English order.
 */
import { type Day, weekdayOf } from './days.ts';
import type { CalendarWords } from './look.ts';

/** "January 2027" */
export function monthText(month: Day, { monthNames, formatMonth }: CalendarWords): string {
  // Accepts any day of the month, because the third part is dropped. dayText relies on this.
  const [year, number] = month.split('-');
  return formatMonth?.(month) ?? `${monthNames[Number(number) - 1]} ${year}`;
}

/** "Friday, 1 January 2027" */
export const dayText = (day: Day, words: CalendarWords): string =>
  words.formatDay?.(day) ?? `${words.dayNames[weekdayOf(day)]}, ${Number(day.slice(8))} ${monthText(day, words)}`;
