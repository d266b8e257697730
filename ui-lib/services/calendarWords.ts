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

/** Names of months (from January) and weekdays (from Sunday) in the app's language. */
export const getCalendarWords = () => wordsOf(Formatters.getLocale());
