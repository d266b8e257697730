/*
 * Checks the conversions between 24-hour and 12-hour times, and their text. The table sends a
 * value through normalizing and then formatting, as the picker does.
 */
import { Formatters } from '@vop/localization';
import { afterEach, expect, test } from 'vitest';
import { getTimeFromDate, getTimeString, normalizeTimeValue } from './timeHelpers.ts';

// The locale is global, so a test that changes it would affect the next ones.
afterEach(() => Formatters.setLocale('en'));

// Covers midnight as 12 AM, noon, hours above 12, and minutes rounded down to the interval. The
// 9:44 row keeps `amPm` absent, and its text still says AM.
test.each([
  [{ hours: 0, minutes: 5, amPm: 'AM' }, {}, { hours: 12, minutes: 5, amPm: 'AM' }, '12:05 AM'],
  [{ hours: 12, minutes: 0, amPm: 'PM' }, {}, { hours: 12, minutes: 0, amPm: 'PM' }, '12:00 PM'],
  [{ hours: 3, minutes: 0, amPm: 'PM' }, {}, { hours: 3, minutes: 0, amPm: 'PM' }, '3:00 PM'],
  [{ hours: 15, minutes: 20 }, {}, { hours: 3, minutes: 20, amPm: 'PM' }, '3:20 PM'],
  [{ hours: 9, minutes: 44 }, { minuteInterval: 15 }, { hours: 9, minutes: 30 }, '9:30 AM'],
  [{ hours: 15, minutes: 20 }, { is24Hour: true }, { hours: 15, minutes: 20 }, '15:20'],
] as const)('%o with %o', (value, settings, normalized, text) => {
  expect(normalizeTimeValue({ value, ...settings })).toEqual(normalized);
  const { is24Hour } = { is24Hour: false, ...settings };
  // The formatter may use a special space before "PM", which would fail a plain comparison.
  expect(getTimeString(normalized, is24Hour).replace(/\s/, ' ')).toBe(text);
});

test.each([
  ['de', '3:00 PM'],
  ['cs', '3:00 odp.'],
])('formats 3 PM in "%s"', (locale, text) => {
  Formatters.setLocale(locale);
  expect(getTimeString({ hours: 3, minutes: 0, amPm: 'PM' }).replace(/\s/, ' ')).toBe(text);
});

test('reads the time of a date', () => {
  // Midnight is 0 here; only normalizing turns it into 12.
  expect(getTimeFromDate(new Date(2026, 0, 1, 0, 7))).toEqual({ hours: 0, minutes: 7, amPm: 'AM' });
  expect(getTimeFromDate(new Date(2026, 0, 1, 13, 7))).toEqual({ hours: 1, minutes: 7, amPm: 'PM' });
  expect(getTimeFromDate(new Date(2026, 0, 1, 13, 7), true)).toEqual({ hours: 13, minutes: 7 });
});
