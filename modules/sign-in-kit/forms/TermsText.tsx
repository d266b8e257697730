/*
 * Builds a sentence with links from a translated text, in which placeholders mark where the links
 * go. This lets each language choose their order.
 */
import { Linking } from '@vop/platform';
import { keyboardPress, Text, type TextProps } from '@vop/ui-lib';
import { StyleSheet } from 'react-native';
import { inBackground } from '../inBackground.ts';

interface TermsLink extends TextProps {
  label: string;
  url: string;
  onOpen(): void;
}

interface TermsTextProps extends TextProps {
  /** Contains "{{tou}}" and "{{pp}}" in any order. */
  text: string;
  tou: TermsLink;
  pp: TermsLink;
}

/** A disclaimer with links to the terms of use and the privacy policy. */
export function TermsText({ text, tou, pp, ...props }: TermsTextProps) {
  const links: Record<string, TermsLink> = { '{{tou}}': tou, '{{pp}}': pp };
  // The capturing group makes `split` keep the placeholders: "See {{tou}}." gives "See ",
  // "{{tou}}" and ".". Plain parts are returned as they are.
  return (
    <Text {...props}>
      {text.split(/(\{\{(?:tou|pp)\}\})/).map((part) => {
        if (!links[part]) return part;
        // These three are taken out so that only text props reach `Text`.
        const { label, url, onOpen, ...link } = links[part];
        const open = () => {
          onOpen();
          // A URL that can't be opened is logged, not thrown.
          inBackground(() => Linking.openURL(url));
        };
        return (
          <Text
            key={part}
            accessibilityRole="link"
            {...keyboardPress(open)}
            {...link}
            style={[props.style, styles.link]}
          >
            {label}
          </Text>
        );
      })}
    </Text>
  );
}

const styles = StyleSheet.create({ link: { textDecorationLine: 'underline' } });
