/*
 * Gives the calendar controls their words and the first day of the week from the localization
 * code. Both are read inside functions, so each call gets the current values and not those from
 * when the module loaded.
 */
import { Formatters } from '@vop/localization';
import { getCalendarWords } from '../../services/calendarWords.ts';
import type { Presets } from './preset.ts';

const getLocaleProps = () => ({ words: getCalendarWords(), firstDay: Formatters.Date().firstDayOfWeek() });

/** Translates the calendars. */
export const calendarPresets: Presets = {
  defaults: {
    Agenda: getLocaleProps,
    AgendaList: getLocaleProps,
    Calendar: getLocaleProps,
    CalendarList: getLocaleProps,
    // Gets only the words, without a first day of the week.
    CalendarProvider: () => ({ words: getCalendarWords() }),
    ExpandableCalendar: getLocaleProps,
    WeekCalendar: getLocaleProps,
  },
};
