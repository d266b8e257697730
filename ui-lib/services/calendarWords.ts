import type { CalendarWords, Day } from '@vop/controls';
import { Formatters, MONTHS, WEEKDAYS } from '@vop/localization';
import { memoize } from 'es-toolkit';

const dateFormats = {
  formatMonth: (month: Day) => Formatters.Date(month, { timeZone: 'UTC' }).monthAndYear(),
  formatDay: (day: Day) => Formatters.Date(day, { timeZone: 'UTC' }).fullDate(),
} satisfies Partial<CalendarWords>;

const wordsOf = memoize((_locale: string) => {
  const full = Formatters.Format();
  const short = Formatters.Format({ full: false });
  return {
    monthNames: MONTHS.map((month) => full[month]()),
    monthNamesShort: MONTHS.map((month) => short[month]()),
    dayNames: WEEKDAYS.map((day) => full[day]()),
    dayNamesShort: WEEKDAYS.map((day) => short[day]()),
    today: full.today(),
    // Chinese, Japanese and Korean number their months, and put the year first: "2027年3月1日".
    ...(/^\d/.test(full.january()) && dateFormats),
  };
});

/** Names of months (from January) and weekdays (from Sunday) in the app's language. */
export const getCalendarWords = () => wordsOf(Formatters.getLocale());
