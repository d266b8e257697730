/*
 * Checks the day arithmetic where dates usually go wrong: clock changes, leap years, short months
 * and time zones.
 */
import { phone } from '@vop/platform';
import { afterEach, expect, test, vi } from 'vitest';
import { addDays, addMonths, getToday, toDay, toTimestamp, weekdayOf, weeksOf } from './days.ts';

afterEach(() => {
  phone!.set({ timeZone: undefined });
  vi.useRealTimers();
});

// Clocks change on 2027-03-28 in Europe and on 2027-11-07 in the USA. Days of 23 or 25 hours must
// not shift the result.
test.each([
  ['2027-03-27', 1, '2027-03-28'],
  ['2027-03-28', 1, '2027-03-29'],
  ['2027-11-08', -1, '2027-11-07'],
  ['2028-02-28', 1, '2028-02-29'],
  ['2027-12-31', 1, '2028-01-01'],
])('%s plus %i days is %s, even when the clocks change', (day, count, expected) => {
  expect(addDays(day, count)).toBe(expected);
  expect(toDay(toTimestamp(day))).toBe(day);
});

test('adding a month to the 31st doesn’t skip a shorter month', () => {
  expect(addMonths('2027-01-31', 1)).toBe('2027-02-01');
  expect(addMonths('2027-01-31', -1)).toBe('2026-12-01');
});

// August 2027 starts on a Sunday. With weeks from Monday, that day ends the row of 26 July, which
// makes six rows. February 2027 starts on a Monday and fills exactly four.
test('returns the weeks of a month for any first day of the week', () => {
  expect(weekdayOf('2027-08-01')).toBe(0);
  expect(weeksOf('2027-08-01', 0)).toEqual(['2027-08-01', '2027-08-08', '2027-08-15', '2027-08-22', '2027-08-29']);
  expect(weeksOf('2027-08-01', 1)[0]).toBe('2027-07-26');
  expect(weeksOf('2027-08-01', 1)).toHaveLength(6);
  expect(weeksOf('2027-02-01', 1)).toHaveLength(4);
});

test.each([
  ['Pacific/Honolulu', '2027-03-13'],
  ['Europe/Berlin', '2027-03-14'],
  ['Pacific/Kiritimati', '2027-03-15'],
])('returns today’s date in %s', (timeZone, day) => {
  // At 9:00 UTC it is still 23:00 on the 13th in Honolulu, and at 11:00 UTC it is already 1:00 on
  // the 15th in Kiritimati.
  vi.useFakeTimers({ now: Date.UTC(2027, 2, 14, timeZone.endsWith('Honolulu') ? 9 : 11) });
  phone!.set({ timeZone });
  expect(getToday()).toBe(day);
});
