/*
 * Translates the library's colors and typography into the theme objects that the toolkit's
 * calendars expect. `getCalendarTheme` is the base, `getAgendaTheme` adds the agenda's colors to
 * it, and `getCalendarProviderTheme` styles only the today button. All three take the main color
 * from `ThemeService`, based on the props and the surrounding theme scope. `getFirstDay` stands
 * apart and supplies the first day of the week.
 */
import {
  type CalendarProviderTheme,
  type CalendarTheme,
  Colors,
  Constants,
  type ThemeProps,
  type ThemeScope,
  Typography,
} from '@vop/controls';
import { Formatters } from '@vop/localization';
import type { TextStyle } from 'react-native';
import { ThemeService } from '../../services/ThemeService.ts';

export interface CalendarThemeProps extends ThemeProps {
  /** White text on the theme's color. */
  inverted?: boolean;
  /** Overrides the library's own theme. */
  theme?: CalendarTheme;
}

/**
 * Limits a font size to a range and uses the minimum if the style has none. With 15 to 18, a size
 * of 16 stays, 22 becomes 18 and a missing one becomes 15.
 */
const withSize = (style: TextStyle, min: number, max: number) => ({
  size: Math.min(Math.max(style.fontSize ?? min, min), max),
  family: style.fontFamily,
  weight: style.fontWeight,
});

export function getCalendarTheme(props: CalendarThemeProps, scope: ThemeScope): CalendarTheme {
  const themeColor = ThemeService.getThemeColor(props, scope);
  const { black, grey40, white } = Colors;
  // Inverting swaps the roles: the theme's color moves to the background, and white is used for
  // the text and the accents.
  const background = props.inverted ? themeColor : white;
  const foreground = props.inverted ? white : black;
  const accent = props.inverted ? white : themeColor;
  const month = withSize(Typography.bodyBold, 15, 18);
  const dayHeader = withSize(Typography.subtext, 11, 13);
  const day = withSize(Typography.bodyBold, 17, 20);
  // A selected day has the accent behind it and the background color as its text, so it stays
  // legible in both modes. The caller's theme is spread last, so it can replace single keys
  // without repeating the rest.
  return {
    calendarBackground: background,
    arrowColor: foreground,
    arrowStyle: { padding: 0, paddingHorizontal: 2 },
    monthTextColor: foreground,
    textMonthFontSize: month.size,
    textMonthFontFamily: month.family,
    textMonthFontWeight: month.weight,
    textSectionTitleColor: foreground,
    textDayHeaderFontSize: dayHeader.size,
    textDayHeaderFontFamily: dayHeader.family,
    textDayHeaderFontWeight: dayHeader.weight,
    todayBackgroundColor: props.inverted ? Colors.rgba(white, 0.4) : Colors.getColorTint(themeColor, 80),
    todayTextColor: themeColor,
    dayTextColor: accent,
    textDayFontSize: day.size,
    textDayFontFamily: day.family,
    textDayFontWeight: day.weight,
    textDayStyle: Constants.isAndroid || Constants.isSmallScreen ? undefined : { marginTop: 4 },
    selectedDayBackgroundColor: accent,
    selectedDayTextColor: background,
    textDisabledColor: grey40,
    dotColor: accent,
    selectedDotColor: background,
    disabledDotColor: grey40,
    todayDotColor: themeColor,
    dotStyle: { marginTop: -2 },
    ...props.theme,
  };
}

/**
 * The agenda's keys come before the calendar theme, which ends with the caller's `theme`. Agenda
 * colors given by the caller therefore still win.
 */
export function getAgendaTheme(props: CalendarThemeProps, scope: ThemeScope): CalendarTheme {
  const themeColor = ThemeService.getThemeColor(props, scope);
  return {
    agendaDayTextColor: Colors.grey40,
    agendaDayNumColor: Colors.grey40,
    agendaTodayColor: themeColor,
    agendaKnobColor: props.inverted ? Colors.white : themeColor,
    ...getCalendarTheme(props, scope),
  };
}

/**
 * Takes no `theme` from the caller. Outside right-to-left layouts the position is undefined, which
 * leaves it to the toolkit.
 */
export function getCalendarProviderTheme(props: ThemeProps, scope: ThemeScope): CalendarProviderTheme {
  const { size, family, weight } = withSize(Typography.bodySmallBold, 13, 15);
  return {
    todayButtonTextColor: ThemeService.getThemeColor(props, scope),
    todayButtonFontFamily: family,
    todayButtonFontWeight: weight,
    todayButtonFontSize: size,
    todayButtonPosition: Constants.isRTL ? 'right' : undefined,
  };
}

/** Treats 0 (Sunday) like undefined: both use the locale's first day. */
export const getFirstDay = ({ firstDay }: { firstDay?: number }): number =>
  firstDay || Formatters.Date().firstDayOfWeek();
