import { useMemo } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { Colors, Typography } from '../../foundation/tokens.ts';
import type { Day } from './days.ts';

/** Colors and fonts of a calendar. Set a key to undefined to remove that part of the style. */
export interface CalendarTheme {
  calendarBackground?: string;
  arrowColor?: string;
  arrowStyle?: StyleProp<ViewStyle>;
  monthTextColor?: string;
  textMonthFontSize?: number;
  textMonthFontFamily?: string;
  textMonthFontWeight?: TextStyle['fontWeight'];
  // Weekday names.
  textSectionTitleColor?: string;
  textDayHeaderFontSize?: number;
  textDayHeaderFontFamily?: string;
  textDayHeaderFontWeight?: TextStyle['fontWeight'];
  todayBackgroundColor?: string;
  todayTextColor?: string;
  dayTextColor?: string;
  textDayFontSize?: number;
  textDayFontFamily?: string;
  textDayFontWeight?: TextStyle['fontWeight'];
  textDayStyle?: StyleProp<TextStyle>;
  selectedDayBackgroundColor?: string;
  selectedDayTextColor?: string;
  textDisabledColor?: string;
  dotColor?: string;
  selectedDotColor?: string;
  disabledDotColor?: string;
  todayDotColor?: string;
  dotStyle?: StyleProp<ViewStyle>;
  // Days next to an agenda.
  agendaDayTextColor?: string;
  agendaDayNumColor?: string;
  agendaTodayColor?: string;
  agendaKnobColor?: string;
}

/** Names of months (from January) and weekdays (from Sunday). */
export interface CalendarWords {
  monthNames: string[];
  dayNames: string[];
  dayNamesShort: string[];
  today: string;
  /** Needed if dates in the language don't look like "Friday, 1 January 2027". */
  formatMonth?(month: Day): string;
  formatDay?(day: Day): string;
}

export interface CalendarLookProps {
  theme?: CalendarTheme;
  /** Defaults to English. */
  words?: CalendarWords;
  /** The first weekday of a week. 0 is Sunday. */
  firstDay?: number;
}

const DAY_NAMES = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'];
const ENGLISH: CalendarWords = {
  monthNames: [
    'January',
    'February',
    'March',
    'April',
    'May',
    'June',
    'July',
    'August',
    'September',
    'October',
    'November',
    'December',
  ],
  dayNames: DAY_NAMES,
  dayNamesShort: DAY_NAMES.map((name) => name.slice(0, 3)),
  today: 'Today',
};

const defaultTheme = (): CalendarTheme => ({
  calendarBackground: Colors.white,
  arrowColor: Colors.grey10,
  monthTextColor: Colors.grey10,
  textMonthFontSize: Typography.bodyBold.fontSize,
  textMonthFontFamily: Typography.bodyBold.fontFamily,
  textMonthFontWeight: Typography.bodyBold.fontWeight,
  textSectionTitleColor: Colors.grey30,
  textDayHeaderFontSize: Typography.subtext.fontSize,
  textDayHeaderFontFamily: Typography.subtext.fontFamily,
  todayBackgroundColor: Colors.grey70,
  todayTextColor: Colors.grey10,
  dayTextColor: Colors.grey10,
  textDayFontSize: Typography.body.fontSize,
  textDayFontFamily: Typography.body.fontFamily,
  selectedDayBackgroundColor: Colors.primary,
  selectedDayTextColor: Colors.white,
  textDisabledColor: Colors.grey40,
  dotColor: Colors.primary,
  selectedDotColor: Colors.white,
  disabledDotColor: Colors.grey40,
  todayDotColor: Colors.primary,
  agendaDayTextColor: Colors.grey30,
  agendaDayNumColor: Colors.grey30,
  agendaTodayColor: Colors.primary,
  agendaKnobColor: Colors.grey50,
});

export const fontOf = (theme: CalendarTheme, part: 'Month' | 'DayHeader' | 'Day'): TextStyle => ({
  fontSize: theme[`text${part}FontSize`],
  fontFamily: theme[`text${part}FontFamily`],
  fontWeight: theme[`text${part}FontWeight`],
});

export interface CalendarLook {
  theme: CalendarTheme;
  words: CalendarWords;
  firstDay: number;
}

/** Memoized, so that days only render again when something has changed. */
export function useLook({ theme, words = ENGLISH, firstDay = 0 }: CalendarLookProps): CalendarLook {
  return useMemo(() => ({ theme: { ...defaultTheme(), ...theme }, words, firstDay }), [theme, words, firstDay]);
}

/** The shadow between a calendar and the list below it. */
export const calendarShadow: ViewStyle = {
  shadowColor: '#000000',
  shadowOpacity: 0.1,
  shadowRadius: 6,
  shadowOffset: { width: 0, height: 2 },
  zIndex: 1,
};
