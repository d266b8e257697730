/*
 * Adapts `TabBar` for use inside a tab controller. The props are split three ways: container
 * styling, defaults for the tabs, and the remainder, which goes to `TabBar` unchanged. The tabs
 * are then cloned with those defaults, and their own props are spread last, so a tab can override
 * a default. `isControlled` leaves the selection to the `selectedIndex` that comes from outside.
 */
import { asBaseComponent, elementsOf } from '@vop/controls';
import { cloneElement } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { TabBar, type TabBarProps } from '../TabBar/TabBar.tsx';
import type { TabInBarProps } from '../TabBar/TabBarItem.tsx';

export interface TabControllerBarProps extends Omit<TabBarProps, 'useTabletWide' | 'isControlled' | 'style'> {
  containerStyle?: StyleProp<ViewStyle>;
  /** Only used with `enableShadow`. */
  shadowStyle?: StyleProp<ViewStyle>;
  /** The following are defaults for the tabs. */
  labelStyle?: StyleProp<TextStyle>;
  selectedLabelStyle?: StyleProp<TextStyle>;
  labelColor?: string;
  selectedLabelColor?: string;
  backgroundColor?: string;
  activeBackgroundColor?: string;
}

function TabControllerBarView(props: TabControllerBarProps) {
  const { containerStyle, enableShadow, shadowStyle, children, ...rest } = props;
  // These defaults must not reach `TabBar` itself, so they are taken out in two steps. A tab's own
  // `labelStyle` replaces the whole default array, including `labelColor`.
  const { labelStyle, selectedLabelStyle, labelColor, selectedLabelColor, ...colored } = rest;
  const { backgroundColor, activeBackgroundColor, ...bar } = colored;
  return (
    <TabBar
      {...bar}
      isControlled
      // `containerStyle` and `shadowStyle` replace these.
      useTabletWide={false}
      enableShadow={false}
      style={[containerStyle, enableShadow && shadowStyle]}
    >
      {elementsOf<TabInBarProps>(children).map((tab) =>
        cloneElement(tab, {
          labelStyle: [labelStyle, { color: tab.props.ignore ? selectedLabelColor : labelColor }],
          selectedLabelStyle: [selectedLabelStyle, { color: selectedLabelColor }],
          backgroundColor,
          activeBackgroundColor,
          ...tab.props,
        }),
      )}
    </TabBar>
  );
}
TabControllerBarView.displayName = 'TabController.TabBar';

/** The tab bar of a `TabController`, which sets its `selectedIndex`. */
export const TabControllerBar = asBaseComponent(TabControllerBarView);
