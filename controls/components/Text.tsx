import { flattenText, pageLanguage, tieLoneLetters } from '@vop/platform';
import { cloneElement, isValidElement, type ReactNode, type Ref } from 'react';
import {
  type TextProps as NativeProps,
  Text as NativeText,
  type StyleProp,
  StyleSheet,
  type TextStyle,
} from 'react-native';
import { Constants } from '../foundation/Constants.ts';
import { splitBySearch } from '../foundation/matchesSearch.ts';
import { resolveModifiers, type WithModifiers } from '../foundation/modifiers.ts';
import type { ThemeProps } from '../foundation/ThemeManager.ts';
import { Colors, Typography } from '../foundation/tokens.ts';
import { useThemeProps } from '../foundation/useThemeProps.ts';

export type TextProps = WithModifiers<
  NativeProps &
    ThemeProps & {
      ref?: Ref<NativeText>;
      color?: string | null;
      uppercase?: boolean;
      /** Highlights every match of this search term. */
      highlightString?: string;
      highlightStyle?: StyleProp<TextStyle>;
    }
>;

function highlight(children: ReactNode, search: string, style: StyleProp<TextStyle>): ReactNode {
  if (Array.isArray(children)) return children.map((child: ReactNode) => highlight(child, search, style));
  if (isValidElement<TextProps>(children)) {
    return cloneElement(children, {}, highlight(children.props.children, search, style));
  }
  if (typeof children !== 'string') return children;
  return splitBySearch(children, search).map((part, index) =>
    index % 2 === 0 ? (
      part
    ) : (
      // biome-ignore lint/suspicious/noArrayIndexKey: the parts have no ids.
      <NativeText key={index} style={StyleSheet.flatten([styles.highlight, style])}>
        {part}
      </NativeText>
    ),
  );
}

/** Keeps one-letter words on the same line as the next word. Nested text elements do this for themselves. */
function withTiedLetters(children: ReactNode): ReactNode {
  if (Array.isArray(children)) return children.map(withTiedLetters);
  return typeof children === 'string' ? tieLoneLetters(children, pageLanguage) : children;
}

export function Text(props: TextProps) {
  const {
    margins,
    paddings,
    layout,
    background,
    color,
    typography = Typography.body,
    rest,
  } = resolveModifiers(useThemeProps(Text, props));
  const {
    color: ownColor,
    uppercase,
    highlightString,
    highlightStyle,
    numberOfLines,
    style,
    children,
    ...native
  } = rest;
  return (
    <NativeText
      {...native}
      numberOfLines={numberOfLines || undefined}
      style={flattenText([
        // Aligns text in another script with the rest of the screen.
        { textAlign: Constants.isRTL ? 'right' : 'left' },
        layout,
        paddings,
        margins,
        typography,
        { color: ownColor ?? color ?? Colors.grey10, backgroundColor: background },
        uppercase && styles.uppercase,
        Number(numberOfLines) > 1 && styles.cutAfterLines,
        style,
      ])}
    >
      {withTiedLetters(highlightString ? highlight(children, highlightString, highlightStyle) : children)}
    </NativeText>
  );
}
Text.displayName = 'Text';
Text.defaultProps = {} as Partial<TextProps>;

const styles = StyleSheet.create({
  // A space before the ellipsis would push it out of a centered line. React Native's types don't have this style.
  cutAfterLines: { whiteSpace: 'pre-line' } as TextStyle,
  highlight: { fontWeight: '700' },
  uppercase: { textTransform: 'uppercase' },
});
