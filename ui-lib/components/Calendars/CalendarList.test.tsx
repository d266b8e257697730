/*
 * Checks that the locale set in `Formatters` reaches both the month titles and the accessible
 * names of the days.
 */
import { Formatters } from '@vop/localization';
import { afterEach, expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { CalendarList } from './CalendarList.tsx';

// The locale is shared by the whole module, so it would otherwise leak into the next test.
afterEach(() => Formatters.setLocale('en'));

test.each([
  ['de', 'März 2027', 'Montag, 1 März 2027'],
  ['ja', '2027年3月', '2027年3月1日月曜日'],
  ['ko', '2027년 3월', '2027년 3월 1일 월요일'],
  ['zh', '2027年3月', '2027年3月1日 星期一'],
])('names months and days in the language %s', async (locale, month, day) => {
  // Must come before rendering, since the names are looked up while the calendar renders.
  Formatters.setLocale(locale);
  const { getByText, getByRole } = await render(<CalendarList horizontal current="2027-03-01" />);
  await expect.element(getByText(month, { exact: true })).toBeVisible();
  await expect.element(getByRole('button', { name: day, exact: true })).toBeVisible();
});
