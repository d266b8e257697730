import { Formatters } from '@vop/localization';
import { getCalendarWords } from '../../services/calendarWords.ts';
import type { Presets } from './preset.ts';

const look = () => ({ words: getCalendarWords(), firstDay: Formatters.Date().firstDayOfWeek() });

/** Translates the calendars. */
export const calendarPresets: Presets = {
  defaults: {
    Agenda: look,
    AgendaList: look,
    Calendar: look,
    CalendarList: look,
    CalendarProvider: () => ({ words: getCalendarWords() }),
    ExpandableCalendar: look,
    WeekCalendar: look,
  },
};
