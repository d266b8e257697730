/*
 * Adapts the toolkit's expandable calendar to the library's theme and to tablets. On phones the
 * calendar carries its own shadow and border. On tablets `TabletFrame` draws them around it,
 * unless `tabletLayout` is set: then there is no frame, and the calendar stays open beside an
 * agenda.
 */
import {
  asBaseComponent,
  Colors,
  Constants,
  Shadows,
  ThemeContext,
  ExpandableCalendar as ToolkitExpandableCalendar,
  type ExpandableCalendarProps as ToolkitProps,
} from '@vop/controls';
import { useContext, useState } from 'react';
import { useScreenWidth } from '../../style/dimensions.ts';
import { createStyles } from '../../style/tokens.ts';
import { arrowBack, arrowNext } from './arrows.ts';
import { type CalendarThemeProps, getCalendarTheme, getFirstDay } from './calendarThemes.ts';
import { getCalendarWidth } from './measures.ts';
import { TabletFrame } from './TabletFrame.tsx';

export type ExpandableCalendarProps = Omit<ToolkitProps, 'style'> &
  CalendarThemeProps & {
    /** On tablets: stays open and fills the left half of a `CalendarContextProvider` that has the same prop. */
    tabletLayout?: boolean;
  };

/**
 * Returns overrides for three cases: none on phones, a width between the margins on ordinary
 * tablets, and a fixed open half next to an agenda.
 */
function getTabletProps({ horizontal, tabletLayout }: ExpandableCalendarProps): Partial<ToolkitProps> {
  if (!Constants.isTablet) return {};
  // The frame has the shadow here, so the calendar's own is turned off.
  if (!tabletLayout) return { calendarWidth: getCalendarWidth(horizontal), allowShadow: false };
  // On a screen 1024 wide with margins of 40, this is 512 - 40 = 472.
  const width = Constants.screenWidth / 2 - Constants.getTabletMargins();
  return {
    style: [styles.half, { width }],
    calendarStyle: [styles.besideAgenda, { width }],
    horizontal: false,
    initialPosition: 'open',
    disablePan: true,
    hideKnob: true,
    allowShadow: false,
  };
}

function ExpandableCalendarView(props: ExpandableCalendarProps) {
  const { tabletLayout, calendarStyle } = props;
  const scope = useContext(ThemeContext);
  // Serves as the key below, so a new width, for instance after rotation, mounts the toolkit's
  // calendar afresh and drops its internal state.
  const screenWidth = useScreenWidth();
  // Computed once per mount. It lives outside the keyed calendar, so it outlasts a change of
  // width.
  const [theme] = useState(() => getCalendarTheme(props, scope));
  // The tablet props have to be last. Beside an agenda they replace the caller's `horizontal`,
  // `initialPosition` and also `calendarStyle`.
  return (
    <TabletFrame theme={theme} tabletLayout={tabletLayout} style={[styles.container, styles.onTablet]}>
      <ToolkitExpandableCalendar
        key={screenWidth}
        {...props}
        theme={theme}
        firstDay={getFirstDay(props)}
        leftArrowImageSource={arrowBack}
        rightArrowImageSource={arrowNext}
        calendarStyle={[styles.calendar, calendarStyle]}
        style={Constants.isTablet ? undefined : styles.container}
        {...getTabletProps(props)}
      />
    </TabletFrame>
  );
}
ExpandableCalendarView.displayName = 'ExpandableCalendar';

/** Shows the selected day's week, or its month when pulled down. */
export const ExpandableCalendar = asBaseComponent(ExpandableCalendarView);

/**
 * `container` belongs to the calendar on phones and to the frame on tablets. `onTablet` raises the
 * frame on iOS above the views that follow it.
 */
const styles = createStyles(() => ({
  calendar: { paddingHorizontal: 15 },
  container: { ...Shadows.sh10.bottom, borderBottomWidth: 1, borderColor: Colors.grey60 },
  onTablet: { zIndex: Constants.isIOS ? 99 : undefined },
  half: { flexGrow: 0, flexBasis: 'auto' },
  besideAgenda: { paddingStart: 0, paddingEnd: 20, borderEndWidth: 1, borderColor: Colors.grey50 },
}));
