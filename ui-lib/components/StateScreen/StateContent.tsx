/*
 * Shows the texts of a state page in a centered column, in a color that is readable on the page's
 * background. Below the title comes a subtitle, an action item or both, and the content view only
 * fills in when both are missing. `customContent` bypasses all of this.
 */
import { Colors, Spacings, Text, Typography, View } from '@vop/controls';
import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { createStyles } from '../../style/tokens.ts';

export interface StateContentProps {
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  subtitle?: string;
  /** Shown below title and subtitle. */
  actionItem?: ReactNode;
  /** Shown below the title if there is neither a subtitle nor an `actionItem`. */
  contentView?: ReactNode;
  /** Replaces all other content. */
  customContent?: ReactNode;
  /** The page's background. Text is white on dark ones. */
  backgroundColor?: string;
  style?: StyleProp<ViewStyle>;
}

export function StateContent(props: StateContentProps) {
  const { title, titleStyle, subtitle, actionItem, contentView, customContent, backgroundColor, style } = props;
  // Custom content gets only the caller's `style`, without the padding or the text color used
  // below.
  if (customContent) return <View style={style}>{customContent}</View>;

  const color = Colors.getReadable(backgroundColor, Colors.dark10, Colors.white);
  // Empty strings count as missing, so a subtitle of "" still lets `contentView` appear.
  // `titleStyle` comes last and can override the color.
  return (
    <View centerH style={[styles.block, style]}>
      {title ? (
        <Text accessibilityRole="header" style={[styles.title, { color }, titleStyle]}>
          {title}
        </Text>
      ) : null}
      {subtitle ? <Text style={[styles.subtitle, { color }]}>{subtitle}</Text> : null}
      {actionItem}
      {!subtitle && !actionItem && contentView}
    </View>
  );
}
StateContent.displayName = 'StateContent';

/**
 * The column centers the text blocks, but wrapped lines within them need `textAlign` as well.
 */
const styles = createStyles(() => ({
  block: { paddingTop: Spacings.s6, paddingHorizontal: Spacings.s8 },
  title: { ...Typography.heading, textAlign: 'center', maxWidth: 480 },
  subtitle: { ...Typography.body, textAlign: 'center', maxWidth: 480, marginTop: Spacings.s2 },
}));
