import { cloneElement, isValidElement, type ReactElement } from 'react';
import { Text as NativeText, type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { keyboardPress } from '../foundation/keyboard.ts';
import { Text, type TextProps } from './Text.tsx';

export interface HyperlinkTextProps {
  /** A text, or one text element. */
  children?: string | ReactElement<TextProps>;
  /** What is shown in an address's place. */
  linkText?(url: string): string;
  linkStyle?: StyleProp<TextStyle>;
  linkProps?(url: string): TextProps;
  onPress?(url: string): void;
}

const CHARACTER = `[^\\s"'“”‘’<>()]`;
const IN_BRACKETS = `\\(${CHARACTER}*\\)`;

/**
 * An address ends before a blank, a quote or an apostrophe, and before the punctuation that closes a sentence, a bracket
 * included that was opened before the address.
 */
const ADDRESS = new RegExp(
  `(https?://(?:${CHARACTER}|${IN_BRACKETS})*(?:[^\\s"'“”‘’<>.,;:!?()[\\]{}…]|${IN_BRACKETS}))`,
  'gi',
);

/** Makes the web addresses of a text into links. Opens nothing itself. */
function HyperlinkTextView({ children, linkText, linkStyle, linkProps, onPress }: HyperlinkTextProps) {
  const withLinks = (text: string) =>
    text.split(ADDRESS).map((part, index) =>
      index % 2 === 0 ? (
        part
      ) : (
        <NativeText
          // biome-ignore lint/suspicious/noArrayIndexKey: the parts have nothing else to tell them apart.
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
