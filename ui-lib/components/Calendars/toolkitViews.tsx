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

type LookProps = CalendarThemeProps & { firstDay?: number };

function useLibraryLook(props: LookProps, getTheme: typeof getCalendarTheme) {
  const scope = useContext(ThemeContext);
  return { theme: getTheme(props, scope), firstDay: getFirstDay(props) };
}

// The toolkit's calendars with the library's theme and the app's language.

export const Calendar = (props: CalendarProps & LookProps) => (
  <ToolkitCalendar {...props} {...useLibraryLook(props, getCalendarTheme)} />
);

export const Agenda = (props: AgendaProps & LookProps) => (
  <ToolkitAgenda {...props} {...useLibraryLook(props, getAgendaTheme)} />
);

export const AgendaList = (props: AgendaListProps & LookProps) => (
  <ToolkitAgendaList {...props} {...useLibraryLook(props, getAgendaTheme)} />
);
