import { type CalendarTheme, Colors, Constants } from '@vop/controls';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { TabletView } from '../../style/TabletView.tsx';

interface TabletFrameProps {
  theme: CalendarTheme;
  /** The calendar stands beside something else, and needs no frame. */
  tabletLayout?: boolean;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** On a tablet: carries the calendar's ground to the edges of the screen. */
export function TabletFrame({ theme, tabletLayout, style, children }: TabletFrameProps) {
  if (!Constants.isTablet || tabletLayout) return children;
  const backgroundColor = theme.calendarBackground ?? Colors.white;
  return (
    <TabletView style={[style, { paddingHorizontal: Constants.getTabletMargins(), backgroundColor }]}>
      {children}
    </TabletView>
  );
}
