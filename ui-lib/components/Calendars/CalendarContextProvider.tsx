import {
  asBaseComponent,
  CalendarProvider,
  type CalendarProviderProps,
  Constants,
  ThemeContext,
  type ThemeProps,
} from '@vop/controls';
import { useContext, useState } from 'react';
import { useScreenWidth } from '../../style/dimensions.ts';
import { getCalendarProviderTheme } from './calendarThemes.ts';

export type CalendarContextProviderProps = Omit<CalendarProviderProps, 'theme' | 'words'> &
  ThemeProps & {
    /** Puts the children side by side on tablets. */
    tabletLayout?: boolean;
  };

function CalendarContextProviderView({ tabletLayout, useCustomTheme, ...props }: CalendarContextProviderProps) {
  const scope = useContext(ThemeContext);
  const screenWidth = useScreenWidth();
  const [theme] = useState(() => getCalendarProviderTheme({ useCustomTheme }, scope));
  const tabletProps: CalendarProviderProps | false = Constants.isTablet &&
    Boolean(tabletLayout) && {
      todayBottomMargin: 34,
      // Moves the button from the calendar to the agenda next to it.
      todayButtonStyle: { start: (Constants.isLandscape ? 0.6 : 0.65) * screenWidth },
      style: { flex: 1, flexDirection: 'row' },
    };
  return <CalendarProvider {...props} theme={theme} {...tabletProps} />;
}
CalendarContextProviderView.displayName = 'CalendarContextProvider';

/** Connects calendars with an agenda, and shows a button that goes back to today. */
export const CalendarContextProvider = asBaseComponent(CalendarContextProviderView);
