/*
 * Shows the toolkit's week calendar with the library's theme and the locale's first day. On
 * tablets it gets a frame and a limited width, unless `tabletLayout` leaves the sizing to the
 * surrounding provider. A change of the screen's width mounts the toolkit's calendar again through
 * its key.
 */
import {
  asBaseComponent,
  Colors,
  Constants,
  type LinkedCalendarProps,
  ThemeContext,
  WeekCalendar as ToolkitWeekCalendar,
} from '@vop/controls';
import { useContext } from 'react';
import { useScreenWidth } from '../../style/dimensions.ts';
import { createStyles } from '../../style/tokens.ts';
import { type CalendarThemeProps, getCalendarTheme, getFirstDay } from './calendarThemes.ts';
import { getCalendarWidth } from './measures.ts';
import { TabletFrame } from './TabletFrame.tsx';

export type WeekCalendarProps = LinkedCalendarProps &
  CalendarThemeProps & {
    /** Affects the width on tablets. */
    horizontal?: boolean;
    /** On tablets: for use in a `CalendarContextProvider` that has the same prop. */
    tabletLayout?: boolean;
  };

/**
 * `horizontal` and `tabletLayout` are taken out here, so they aren't passed on to the toolkit's
 * calendar.
 */
function WeekCalendarView({ horizontal, tabletLayout, ...props }: WeekCalendarProps) {
  const scope = useContext(ThemeContext);
  const screenWidth = useScreenWidth();
  // Computed on every render, so a change of `inverted` or `theme` shows at once.
  const theme = getCalendarTheme(props, scope);
  // On phones this is `false`, and spreading `false` adds no props.
  const tabletProps = Constants.isTablet && {
    calendarWidth: tabletLayout ? undefined : getCalendarWidth(horizontal),
    allowShadow: false,
  };
  // The color of the day names is set after the theme is spread, so it wins even over a caller's
  // `theme`.
  return (
    <TabletFrame theme={theme} tabletLayout={tabletLayout} style={styles.container}>
      <ToolkitWeekCalendar
        key={screenWidth}
        {...props}
        theme={{ ...theme, textSectionTitleColor: props.inverted ? Colors.white : Colors.grey30 }}
        firstDay={getFirstDay(props)}
        calendarStyle={[styles.calendar, props.calendarStyle]}
        {...tabletProps}
      />
    </TabletFrame>
  );
}
WeekCalendarView.displayName = 'WeekCalendar';

export const WeekCalendar = asBaseComponent(WeekCalendarView);

/**
 * The shadow needs separate props on iOS and `elevation` elsewhere. `container` only has an effect
 * on tablets, because on phones the frame returns the calendar alone.
 */
const styles = createStyles(() => ({
  calendar: { paddingHorizontal: 15 },
  container: Constants.isIOS
    ? {
        shadowColor: '#858F96',
        shadowOpacity: 0.25,
        shadowRadius: 10,
        shadowOffset: { height: 2, width: 0 },
        zIndex: 99,
      }
    : { elevation: 3 },
}));
