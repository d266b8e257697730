/*
 * Draws a chip that can be selected and may carry a counter, resolving its colors from the
 * selection, the caller's props and the theme. The chip holds no state: `selected` comes from
 * outside, and a press only hands the chip's props to the callbacks. Dark mode replaces some of
 * the caller's colors with a fixed grey.
 */
import {
  asBaseComponent,
  type BadgeProps,
  Chip,
  type ChipProps,
  Colors,
  Spacings,
  ThemeContext,
  Typography,
} from '@vop/controls';
import { useContext } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { ThemeService } from '../../services/ThemeService.ts';

export interface ChipItemProps
  extends Omit<ChipProps, 'containerStyle' | 'labelStyle' | 'size' | 'onPress' | 'onLayout' | 'useCounter'> {
  selected?: boolean;
  selectedBackgroundColor?: string;
  labelColor?: string;
  selectedLabelColor?: string;
  outlineColor?: string;
  selectedOutlineColor?: string;
  /** A short text after the label, usually a number. */
  counterLabel?: string;
  counterColor?: string;
  selectedCounterColor?: string;
  /** Shows the counter in a red badge. */
  useBadge?: boolean;
  badgeProps?: BadgeProps;
  /** Passed to `onLayout`. */
  index?: number;
  onPress?(chip: ChipItemProps): void;
  /** For the list that contains the chip. Called after `onPress`. */
  onListPress?(chip: ChipItemProps): void;
  onLayout?(event: LayoutChangeEvent, index?: number): void;
}

/**
 * `badgeProps` can override everything here except the size. A `labelStyle` in it replaces the
 * whole style, including the color chosen above.
 */
function getCounter(props: ChipItemProps, isDark: boolean): BadgeProps {
  const { counterLabel, useBadge, selected, counterColor, selectedCounterColor, badgeProps } = props;
  // In order: a badge is white on red whatever the state, an unselected chip uses `counterColor`,
  // and a selected one uses grey in dark mode or else `selectedCounterColor`.
  const color = useBadge ? Colors.white : !selected ? counterColor : isDark ? Colors.grey10 : selectedCounterColor;
  return {
    label: counterLabel,
    labelStyle: [!useBadge && Typography.subtext, { color }],
    backgroundColor: useBadge ? Colors.red30 : 'transparent',
    containerStyle: useBadge ? { marginStart: Spacings.s1, marginEnd: Spacings.s2 } : { marginEnd: 6 },
    labelFormatterLimit: 4,
    ...badgeProps,
    size: 'small',
  };
}

function ChipItemView(props: ChipItemProps) {
  // Taken out so that they don't reach `Chip` with the remaining props. The ones named with
  // underscores are still used, since `getCounter` reads them from `props`.
  const {
    selected = false,
    backgroundColor,
    selectedBackgroundColor,
    labelColor,
    selectedLabelColor,
    outlineColor,
    selectedOutlineColor,
    counterLabel,
    counterColor: _,
    selectedCounterColor: __,
    useBadge: ___,
    index,
    onPress,
    onListPress,
    onLayout,
    useDarkTheme,
    ...chip
  } = props;
  const scope = useContext(ThemeContext);
  const isDark = ThemeService.shouldUseDarkTheme(props, scope);
  // The background when not selected. In dark mode the caller's `backgroundColor` is ignored.
  const base = isDark ? Colors.grey10 : backgroundColor;
  const textColor = !selected ? labelColor : isDark ? Colors.grey10 : selectedLabelColor;
  // A tint of the selected color would suit a colored chip, but a white one gets the theme color
  // at 0.2. Otherwise it is `selectedBackgroundColor`, at 0.6 when selected and 0.3 when not, or
  // nothing if that color isn't set. The test looks at `base`, even when the chip is selected.
  const pressed = Colors.areEqual(base, Colors.white)
    ? Colors.rgba(ThemeService.getThemeColor(props, scope), 0.2)
    : selectedBackgroundColor && Colors.rgba(selectedBackgroundColor, selected ? 0.6 : 0.3);
  // Without a `counterLabel` there is no badge, even if `badgeProps` is given. Both press
  // callbacks get the props of this render, so `selected` is still the state before the press.
  return (
    <Chip
      {...{ 'aria-pressed': selected }}
      {...chip}
      size={{ width: Spacings.s10, height: Spacings.s7 }}
      backgroundColor={selected ? selectedBackgroundColor : base}
      activeBackgroundColor={pressed}
      labelStyle={[Typography.text90M, { color: textColor }]}
      containerStyle={{ marginEnd: Spacings.s3, borderColor: selected ? selectedOutlineColor : outlineColor }}
      badgeProps={counterLabel ? getCounter(props, isDark) : undefined}
      onPress={() => {
        onPress?.(props);
        onListPress?.(props);
      }}
      onLayout={(event) => onLayout?.(event, index)}
    />
  );
}
ChipItemView.displayName = 'ChipItem';

export const ChipItem = asBaseComponent(ChipItemView);
