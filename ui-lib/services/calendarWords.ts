import { Formatters, MONTHS, WEEKDAYS } from '@vop/localization';
import { memoize } from 'es-toolkit';

const wordsOf = memoize((_locale: string) => {
  const full = Formatters.Format();
  const short = Formatters.Format({ full: false });
  return {
    monthNames: MONTHS.map((month) => full[month]()),
    monthNamesShort: MONTHS.map((month) => short[month]()),
    dayNames: WEEKDAYS.map((day) => full[day]()),
    dayNamesShort: WEEKDAYS.map((day) => short[day]()),
    today: full.today(),
  };
});

/** What a calendar writes in the app's language: months from January on, days from Sunday on. */
export const getCalendarWords = () => wordsOf(Formatters.getLocale());
