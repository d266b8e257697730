import { type CalendarTheme, Colors, Constants } from '@vop/controls';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { TabletView } from '../../style/TabletView.tsx';

interface TabletFrameProps {
  theme: CalendarTheme;
  /** The calendar is next to an agenda and needs no frame. */
  tabletLayout?: boolean;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Extends the calendar's background to the edges of a tablet's screen. */
export function TabletFrame({ theme, tabletLayout, style, children }: TabletFrameProps) {
  if (!Constants.isTablet || tabletLayout) return children;
  const backgroundColor = theme.calendarBackground ?? Colors.white;
  return (
    <TabletView style={[style, { paddingHorizontal: Constants.getTabletMargins(), backgroundColor }]}>
      {children}
    </TabletView>
  );
}
