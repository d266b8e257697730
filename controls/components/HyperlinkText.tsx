import { cloneElement, isValidElement, type ReactElement } from 'react';
import { Text as NativeText, type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { keyboardPress } from '../foundation/keyboard.ts';
import { Text, type TextProps } from './Text.tsx';

export interface HyperlinkTextProps {
  /** A string, or a single text element. */
  children?: string | ReactElement<TextProps>;
  /** Returns the text to show instead of a URL. */
  linkText?(url: string): string;
  linkStyle?: StyleProp<TextStyle>;
  linkProps?(url: string): TextProps;
  onPress?(url: string): void;
}

const CHARACTER = `[^\\s"'“”‘’<>()]`;
const IN_BRACKETS = `\\(${CHARACTER}*\\)`;

/**
 * A URL ends before a space, a quotation mark or an apostrophe. It doesn't include punctuation at the end of a
 * sentence, nor a closing bracket that was opened before the URL.
 */
const URL_PATTERN = new RegExp(
  `(https?://(?:${CHARACTER}|${IN_BRACKETS})*(?:[^\\s"'“”‘’<>.,;:!?()[\\]{}…]|${IN_BRACKETS}))`,
  'gi',
);

/** Turns URLs in a text into links. Opening them is up to `onPress`. */
function HyperlinkTextView({ children, linkText, linkStyle, linkProps, onPress }: HyperlinkTextProps) {
  const withLinks = (text: string) =>
    text.split(URL_PATTERN).map((part, index) =>
      index % 2 === 0 ? (
        part
      ) : (
        <NativeText
          // biome-ignore lint/suspicious/noArrayIndexKey: the parts have no ids.
          key={index}
          accessibilityRole="link"
          {...(onPress && keyboardPress(() => onPress(part)))}
          {...linkProps?.(part)}
          style={StyleSheet.flatten([styles.link, linkStyle])}
        >
          {linkText ? linkText(part) : part}
        </NativeText>
      ),
    );
  if (!isValidElement(children)) return <Text>{withLinks(children ?? '')}</Text>;
  const text = children.props.children;
  return typeof text === 'string' ? cloneElement(children, {}, withLinks(text)) : children;
}
HyperlinkTextView.displayName = 'HyperlinkText';

export const HyperlinkText = asBaseComponent(HyperlinkTextView);

const styles = StyleSheet.create({
  link: { textDecorationLine: 'underline' },
});
