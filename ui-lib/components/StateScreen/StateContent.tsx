import { Colors, Spacings, Text, Typography, View } from '@vop/controls';
import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { createStyles } from '../../style/tokens.ts';

export interface StateContentProps {
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  subtitle?: string;
  /** Drawn below title and subtitle. */
  actionItem?: ReactNode;
  /** Under the title, where there is neither subtitle nor `actionItem`. */
  contentView?: ReactNode;
  /** Replaces everything else here. */
  customContent?: ReactNode;
  /** The page's background; on a dark one the texts are white. */
  backgroundColor?: string;
  style?: StyleProp<ViewStyle>;
}

/** What a state screen has to say. */
export function StateContent(props: StateContentProps) {
  const { title, titleStyle, subtitle, actionItem, contentView, customContent, backgroundColor, style } = props;
  if (customContent) return <View style={style}>{customContent}</View>;

  const color = Colors.getReadable(backgroundColor, Colors.dark10, Colors.white);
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

const styles = createStyles(() => ({
  block: { paddingTop: Spacings.s6, paddingHorizontal: Spacings.s8 },
  title: { ...Typography.heading, textAlign: 'center', maxWidth: 480 },
  subtitle: { ...Typography.body, textAlign: 'center', maxWidth: 480, marginTop: Spacings.s2 },
}));
