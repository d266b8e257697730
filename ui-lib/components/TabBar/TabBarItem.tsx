/*
 * Draws one tab: an icon, a label, a badge and a line below that fades in when the tab is
 * selected. The tab doesn't select itself. It passes presses and its layout on through its props,
 * and takes `selected` from the bar that contains it. Two states follow from `selected`: the
 * animated opacity of the line, and `isMarked`, which switches the label, the icon color and the
 * accessibility state when the animation ends.
 */
import {
  asBaseComponent,
  Badge,
  type BadgeProps,
  Colors,
  Constants,
  type ImageSource,
  Spacings,
  Text,
  type ThemeProps,
  TouchableOpacity,
  Typography,
  useAnimatedTo,
} from '@vop/controls';
import { type ReactNode, useState } from 'react';
import {
  Animated,
  Easing,
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { createStyles } from '../../style/tokens.ts';
import { Image } from '../Image/Image.tsx';

export interface TabBarItemProps extends ThemeProps {
  /**
   * An empty label counts as none: no text is drawn, and the icon loses its margin.
   */
  label?: string;
  icon?: ImageSource;
  /** Defaults to the label's color, like `iconSelectedColor`. */
  iconColor?: string;
  /**
   * Without this, the icon takes the color of `selectedLabelStyle` and then the primary color. It
   * doesn't fall back to `iconColor`.
   */
  iconSelectedColor?: string;
  labelStyle?: StyleProp<TextStyle>;
  /** Added to `labelStyle` while the tab is selected. */
  selectedLabelStyle?: StyleProp<TextStyle>;
  uppercase?: boolean;
  maxLines?: number;
  badgeProps?: BadgeProps;
  /** A line at the end of the tab. */
  showDivider?: boolean;
  /**
   * Fixes the tab's width. Without it, the tab shares the bar's width with the others.
   */
  width?: number;
  /** Makes the tab act like a button that is never selected. */
  ignore?: boolean;
  onPress?(): void;
  backgroundColor?: string;
  activeBackgroundColor?: string;
  /**
   * In a bar, this replaces the label in the text for screen readers, which also gives the tab's
   * position.
   */
  accessibilityLabel?: string;
  testID?: string;
  /** Shown after the label. */
  children?: ReactNode;
}

/** With the props that the bar adds. */
export interface TabInBarProps extends TabBarItemProps {
  /**
   * The bar sets this to false for tabs with `ignore` and for a tab that is alone.
   */
  selected?: boolean;
  indicatorStyle?: StyleProp<ViewStyle>;
  darkTheme?: boolean;
  onLayout?(event: LayoutChangeEvent): void;
}

/**
 * Flattens nested style arrays first, so the last color in them counts. Gives undefined if there
 * is none.
 */
const colorOf = (style: StyleProp<TextStyle>) => StyleSheet.flatten(style)?.color as string | undefined;

function TabBarItemView(props: TabInBarProps) {
  const { label, icon, selected = false, maxLines = 1, badgeProps, showDivider, width } = props;
  const { labelStyle, selectedLabelStyle, activeBackgroundColor, backgroundColor, indicatorStyle } = props;

  // The label changes after the line below it has finished its animation.
  const [isMarked, setMarked] = useState(selected);
  // Serves as the opacity of the line, from 0 to 1. A tab that is selected from the start is
  // marked at once, through the initial state above.
  const shown = useAnimatedTo(selected ? 1 : 0, {
    duration: 150,
    easing: Easing.ease,
    // Fading out ends at 0, which removes the mark. So the old tab keeps its bold label until its
    // line is gone.
    onEnd: (reached) => setMarked(reached === 1),
  });
  // Follows the same order as the label, where `selectedLabel` comes after `labelStyle` and sets
  // the primary color again. A color in `labelStyle` therefore applies only while the tab isn't
  // marked.
  const iconColor = isMarked
    ? (props.iconSelectedColor ?? colorOf(selectedLabelStyle))
    : (props.iconColor ?? colorOf(labelStyle));

  return (
    <TouchableOpacity
      role="tab"
      aria-selected={isMarked}
      accessibilityLabel={props.accessibilityLabel}
      testID={props.testID}
      activeOpacity={1}
      backgroundColor={backgroundColor}
      activeBackgroundColor={activeBackgroundColor}
      onPress={() => props.onPress?.()}
      onLayout={props.onLayout}
      style={width === undefined ? styles.sharing : { width }}
    >
      <View style={[styles.content, showDivider && styles.divided]}>
        {icon !== undefined && (
          <Image source={icon} tintColor={iconColor ?? Colors.primary} style={label ? styles.icon : undefined} />
        )}
        {label ? (
          <Text
            numberOfLines={maxLines}
            uppercase={props.uppercase}
            style={[styles.label, labelStyle, isMarked && [styles.selectedLabel, selectedLabelStyle]]}
          >
            {label}
          </Text>
        ) : null}
        {props.children}
        {badgeProps && (
          <Badge
            backgroundColor={Colors.red30}
            size="small"
            {...badgeProps}
            containerStyle={[styles.badge, badgeProps.containerStyle]}
          />
        )}
      </View>
      <Animated.View style={[styles.indicator, indicatorStyle, { opacity: shown }]} />
    </TouchableOpacity>
  );
}
TabBarItemView.displayName = 'TabBar.Item';

export const TabBarItem = asBaseComponent(TabBarItemView, { pure: true });

const styles = createStyles(() => {
  // Used for both the content's padding and the line's margins, so the line starts and ends where
  // the content may. Change them together.
  const margin = Constants.isTablet ? Spacings.s7 : Spacings.s5;
  return {
    // Equal widths, but never narrower than the content.
    sharing: { flexGrow: 1, flexBasis: 0, minWidth: 'auto' },
    content: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: margin,
    },
    divided: { borderEndWidth: 1, borderColor: Colors.dark70, marginVertical: 14 },
    icon: { marginEnd: 6 },
    label: { ...Typography.bodySmall, color: Colors.primary },
    selectedLabel: { ...Typography.bodySmallBold, color: Colors.primary },
    badge: { marginStart: Spacings.s1 },
    indicator: { height: 2, marginHorizontal: margin, backgroundColor: Colors.primary },
  };
});
