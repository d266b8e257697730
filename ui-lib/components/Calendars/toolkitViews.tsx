/*
 * Wraps three of the toolkit's views in the same way: a shared hook computes the theme and the
 * first day, and these replace the props of the same name.
 */
import {
  type AgendaListProps,
  type AgendaProps,
  type CalendarProps,
  ThemeContext,
  Agenda as ToolkitAgenda,
  AgendaList as ToolkitAgendaList,
  Calendar as ToolkitCalendar,
} from '@vop/controls';
import { useContext } from 'react';
import { type CalendarThemeProps, getAgendaTheme, getCalendarTheme, getFirstDay } from './calendarThemes.ts';

type ThemedProps = CalendarThemeProps & { firstDay?: number };

/**
 * Reads a context, so the usual rules for hooks apply: call it on every render. Nothing is lost
 * when its result overrides the props, since both values already take the caller's into account.
 */
function useCalendarProps(props: ThemedProps, getTheme: typeof getCalendarTheme) {
  const scope = useContext(ThemeContext);
  return { theme: getTheme(props, scope), firstDay: getFirstDay(props) };
}

// The toolkit's calendars with the library's theme and the locale's first day of the week.

export const Calendar = (props: CalendarProps & ThemedProps) => (
  <ToolkitCalendar {...props} {...useCalendarProps(props, getCalendarTheme)} />
);

/**
 * Uses the agenda theme, which also contains all the calendar's keys.
 */
export const Agenda = (props: AgendaProps & ThemedProps) => (
  <ToolkitAgenda {...props} {...useCalendarProps(props, getAgendaTheme)} />
);

export const AgendaList = (props: AgendaListProps & ThemedProps) => (
  <ToolkitAgendaList {...props} {...useCalendarProps(props, getAgendaTheme)} />
);
