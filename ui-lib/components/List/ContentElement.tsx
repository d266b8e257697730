/*
 * Renders one text of a list item, styled by its row and position, with optional icons around it.
 * `lineStyle` picks the base style; typography, color and the caller's `style` follow in that
 * order, so later ones win.
 */
import { type ImageProps, Text, type TextProps, Typography, type TypographyTokens } from '@vop/controls';
import { memo } from 'react';
import { View } from 'react-native';
import { Image } from '../Image/Image.tsx';
import { styles } from './listItemStyles.ts';

export type ContentElementProps = Omit<TextProps, 'color' | 'row' | 'children'> & {
  text?: string;
  /** Title, subtitle or description. */
  row?: 0 | 1 | 2;
  /** Anything but "left" means the small text at the end of the line. */
  position?: 'left' | 'right';
  typography?: keyof TypographyTokens;
  color?: string;
  /** Maximum number of lines. 0 means no limit. */
  lines?: number;
  leadingIcon?: ImageProps;
  trailingIcon?: ImageProps;
};

/**
 * The position is checked first, so a text at the end ignores its row. `stretched` is left off
 * where an icon follows the text, and for subtitles also where one precedes it. Without a row
 * there is no base style.
 */
function lineStyle({ row, position = 'left', leadingIcon, trailingIcon }: ContentElementProps) {
  if (position !== 'left') return styles.accessoryLabel;
  if (row === 0) return [styles.title, !trailingIcon && styles.stretched];
  if (row === 1) return [styles.subtitle, !leadingIcon && !trailingIcon && styles.stretched];
  return row === 2 && styles.description;
}

export const ContentElement = memo(function ContentElement(props: ContentElementProps) {
  // Layout props are separated here so that `rest` passes only text props on to `Text`. One line
  // is the default.
  const { text, row, position, typography, color, lines = 1, leadingIcon, trailingIcon, style, ...rest } = props;
  const line = (
    <Text
      {...rest}
      numberOfLines={lines}
      style={[lineStyle(props), typography && Typography[typography], color !== undefined && { color }, style]}
    >
      {text}
    </Text>
  );
  // Without icons the text is returned bare, so it is a direct child of the caller's layout and
  // not wrapped in a row.
  if (!leadingIcon && !trailingIcon) return line;
  return (
    <View style={styles.line}>
      {leadingIcon && <Image {...leadingIcon} />}
      {line}
      {trailingIcon && <Image {...trailingIcon} />}
    </View>
  );
});
ContentElement.displayName = 'ContentElement';
