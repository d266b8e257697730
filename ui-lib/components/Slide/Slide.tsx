import { Colors, Text, Typography, View } from '@vop/controls';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

/** Space for the ellipsis, which browsers draw beyond the last line of a truncated, centered text. */
const DOTS_WIDTH = 24;

export interface SlideProps {
  message?: string;
  description?: string;
  messageColor?: string;
  /** The color of the description. */
  textColor?: string;
  textAlign?: TextStyle['textAlign'];
  containerStyle?: StyleProp<ViewStyle>;
  /** Shown above the text. */
  children?: ReactNode;
}

export function Slide(props: SlideProps) {
  const { message = 'message', description = 'description', textAlign = 'center', containerStyle, children } = props;
  const { messageColor = Colors.dark10, textColor = Colors.dark10 } = props;
  return (
    <View style={[styles.slide, containerStyle]}>
      {children && <View style={styles.content}>{children}</View>}
      <View style={styles.texts}>
        <Text
          numberOfLines={2}
          color={messageColor}
          style={[Typography.text40BL, styles.text, styles.message, { textAlign }]}
        >
          {message}
        </Text>
        <Text numberOfLines={3} color={textColor} style={[Typography.text70, styles.text, { textAlign }]}>
          {description}
        </Text>
      </View>
    </View>
  );
}
Slide.displayName = 'Slide';

const styles = StyleSheet.create({
  slide: { flex: 1, justifyContent: 'center', paddingBottom: 72 },
  content: { marginBottom: 40 },
  texts: { paddingHorizontal: 40 - DOTS_WIDTH },
  text: { paddingHorizontal: DOTS_WIDTH },
  // The line height leaves no room for descenders, and truncated text is clipped.
  message: { paddingBottom: 4, marginBottom: 4 },
});
