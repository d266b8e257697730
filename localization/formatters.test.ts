/*
 * Checks `Formatters` against known instants and three locales. Locale and time zone are module
 * state shared by the tests, so an expectation holds only for the values set before it.
 */
import { afterEach, expect, test } from 'vitest';
import { Formatters } from './formatters.ts';

// Resets just the locale. The time zone set in the first test stays, so later tests pass their own
// where it matters.
afterEach(() => Formatters.setLocale('en'));

/**
 * 23:30 UTC on 5 March is 18:30 the same day in New York and 8:30 on the 6th in Tokyo, so a wrong
 * zone shows.
 */
const timestamp = Date.UTC(2024, 2, 5, 23, 30);

test('formats a date in the default time zone or in another one', () => {
  Formatters.setTimezone('America/New_York');
  const newYork = Formatters.Date(timestamp);
  expect([newYork.date(), newYork.time(), newYork.time24h()]).toEqual(['Mar 5, 2024', '6:30 PM', '18:30']);
  const tokyo = Formatters.Date(timestamp, { timeZone: 'Asia/Tokyo' });
  expect([tokyo.month(), tokyo.dayOfMonth(), tokyo.time()]).toEqual([2, 6, '8:30 AM']);
});

test.each([
  { locale: 'en', firstDay: 0, words: ['January', 'Jan', 'Sunday', 'Sun', 'today', 'hour', 'hours', 'min'] },
  { locale: 'de', firstDay: 1, words: ['Januar', 'Jan', 'Sonntag', 'So', 'heute', 'Stunde', 'Stunden', 'Min.'] },
  { locale: 'zh', firstDay: 0, words: ['1月', '1月', '星期日', '週日', '今天', '小時', '小時', '分鐘'] },
])('knows the calendar words of $locale', ({ locale, firstDay, words }) => {
  Formatters.setLocale(locale);
  const full = Formatters.Format();
  const short = Formatters.Format({ full: false });
  expect(Formatters.Date().firstDayOfWeek()).toBe(firstDay);
  expect([
    full.january(),
    short.january(),
    full.sunday(),
    short.sunday(),
    full.today(),
    full.hour(),
    full.hours(),
    short.minutes(),
  ]).toEqual(words);
});

test('formats numbers and durations', () => {
  expect(Formatters.Number(1234.5).format()).toBe('1,234.5');
  expect(Formatters.Currency(3, 'EUR').format()).toBe('€3.00');
  expect(Formatters.Timer(3_605_000).format()).toBe('1:00:05');
  expect(Formatters.Duration(5_400_000).format()).toBe('1 hour 30 minutes');
  // The rest of the name depends on whether summer time applies when the test runs.
  expect(Formatters.Timezone('Europe/Berlin').format()).toMatch(/^Central European/);
});
