import type { ViewStyle } from 'react-native';

// Contrast themes remove all fills. These styles keep what only a fill would show, and change nothing in other themes:
// `page.css` only sets their variables in contrast themes.

/** An outline for things that people recognize by their fill, such as buttons. */
export const contrastBorder = { borderWidth: 'var(--contrast-border, 0)' } as object as ViewStyle;

/**
 * A color that stays visible, for shapes such as the dot of a selected radio button. Don't use it behind text, which
 * always gets a background of its own.
 */
export const contrastColor = (color?: string) =>
  color && color !== 'transparent' ? `var(--contrast-color, ${color})` : color;

/** Keeps colors that are content, such as those of a palette, and those of controls on top of a picture. */
export const keepColors = { forcedColorAdjust: 'none' } as object as ViewStyle;
