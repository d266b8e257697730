/*
 * Draws one chip of the list and connects its events to the list. `getColors` picks the fill, text
 * and border from the background, the theme and the selection, and the icon and badge colors are
 * then chosen to suit that fill. Presses and dismissals go first to the chip's own handlers and
 * then to the list, both with the full props of this chip.
 */
import {
  Assets,
  type BadgeProps,
  Chip,
  type ChipProps,
  Colors,
  Spacings,
  ThemeContext,
  Typography,
} from '@vop/controls';
import { useContext } from 'react';
import { StyleSheet } from 'react-native';
import { ThemeService } from '../../services/ThemeService.ts';

/**
 * `size` is left out because all chips of a list have the same one.
 */
export interface ChipsListRecord extends Omit<ChipProps, 'size'> {
  selected?: boolean;
  /** Adds an icon that removes the chip, and makes the chip itself not pressable. Only in wrapped rows. */
  removable?: boolean;
}

export interface ChipsListChipProps extends ChipsListRecord {
  index: number;
  onItemPress(chip: ChipsListChipProps): void;
  onItemRemove?(chip: ChipsListChipProps): void;
}

interface ColorOptions {
  backgroundColor?: string | null;
  selected?: boolean;
  isDark: boolean;
  theme: string;
}

/**
 * On white, the fill stays white and a selected chip stands out by its theme-colored text and
 * border. On any other background, selection swaps the colors: a dark chip goes from white text on
 * `grey10` to `grey10` text on white.
 */
function getColors({ backgroundColor, selected, isDark, theme }: ColorOptions) {
  const { white, grey10, grey30, grey60 } = Colors;
  if (Colors.areEqual(backgroundColor, white)) {
    const text = selected ? theme : grey30;
    return { fill: white, pressed: Colors.rgba(theme, 0.2), text, line: selected ? theme : grey60 };
  }
  const background = isDark ? grey10 : theme;
  const pressed = Colors.rgba(white, isDark ? 0.6 : 0.2);
  return selected
    ? { fill: white, pressed, text: background, line: white }
    : { fill: background, pressed, text: white, line: white };
}

export function ChipsListChip(props: ChipsListChipProps) {
  // `index` and the list's handlers are taken out so that they don't reach `Chip`.
  const { selected, removable, index: _, onItemPress, onItemRemove, useDarkTheme, ...chip } = props;
  const { label, labelStyle, iconStyle, badgeProps, useCounter, onPress, onDismiss, containerStyle } = chip;
  const scope = useContext(ThemeContext);
  const theme = ThemeService.getThemeColor(props, scope);
  const isDark = ThemeService.shouldUseDarkTheme(props, scope);
  const colors = getColors({ backgroundColor: props.backgroundColor, selected, isDark, theme });
  // The tint is adjusted to the fill, because the fill may be white or the theme color itself.
  const tint = Colors.getReadable(colors.fill, Colors.getColorTint(theme, 40));
  const selectedColor = isDark ? Colors.grey10 : tint;

  function getBadge({ labelStyle: ownStyle, ...badge }: BadgeProps): BadgeProps {
    const ownColor = StyleSheet.flatten(ownStyle)?.color;
    // Without a counter the label is white. With one, the badge's own color counts only while the
    // chip isn't selected.
    const color = !useCounter ? Colors.white : selected ? selectedColor : (ownColor ?? tint);
    return {
      ...badge,
      labelStyle: [useCounter && Typography.subtext, ownStyle, { color }],
      containerStyle: useCounter ? { marginEnd: 6 } : { marginStart: Spacings.s1, marginEnd: Spacings.s2 },
      labelFormatterLimit: 4,
      size: 'small',
    };
  }

  // `aria-pressed` is left out for removable chips, as they can't be switched on and off. The
  // selected tint comes last in `iconStyle`, so it beats the chip's own. A badge label of 0 or an
  // empty string shows no badge.
  return (
    <Chip
      {...chip}
      {...(!removable && { 'aria-pressed': Boolean(selected) })}
      size={{ width: 40, height: 28 }}
      label={label}
      labelStyle={[{ color: colors.text }, labelStyle]}
      iconStyle={[{ tintColor: Colors.grey60 }, iconStyle, selected && { tintColor: selectedColor }]}
      backgroundColor={colors.fill}
      activeBackgroundColor={colors.pressed}
      containerStyle={[{ marginEnd: Spacings.s3, borderColor: colors.line }, containerStyle]}
      badgeProps={badgeProps?.label ? getBadge(badgeProps) : undefined}
      onPress={(_props, event) => {
        // The chip's own handler runs before the list changes the selection.
        onPress?.(props, event);
        onItemPress(props);
      }}
      {...(removable && {
        dismissIcon: Assets.icons.general.xSmall,
        dismissIconStyle: { width: 16, height: 16, tintColor: colors.text },
        // As with presses, the chip's own handler runs before the list is told to remove it.
        onDismiss: (_props, event) => {
          onDismiss?.(props, event);
          onItemRemove?.(props);
        },
      })}
    />
  );
}
