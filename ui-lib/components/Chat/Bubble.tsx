import { Colors, Shadows, Spacings, Text, Typography } from '@vop/controls';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { createStyles } from '../../style/tokens.ts';
import { Avatar, type AvatarProps } from '../Avatar/Avatar.tsx';
import { ChatConstants } from './constants.ts';

const Position = { LEFT: 'left', RIGHT: 'right', CENTER: 'center' } as const;
export type BubblePosition = (typeof Position)[keyof typeof Position];

export interface BubbleProps {
  /** The sender's side: the user's own messages are on the right. Mirrored where the language runs from right to left. */
  position?: BubblePosition;
  /** The place in a run of one sender's messages: "start", "middle" or "end". Anything else stands alone. */
  groupPosition?: string;
  style?: StyleProp<ViewStyle>;
  textColor?: string;
  /** Shown by the first bubble of a run; the others keep its room. */
  avatar?: AvatarProps;
  /** The sender. */
  name?: string;
  sentTime?: string;
  showSentTime?: 'always' | 'never';
  bubbleShadow?: boolean;
  highlightStringStyle?: StyleProp<TextStyle>;
  testID?: string;
  children?: ReactNode;
}

const { START_POSITION, MIDDLE_POSITION, END_POSITION, NO_BORDER_RADIUS } = ChatConstants;

const isFirst = (groupPosition?: string) => groupPosition !== MIDDLE_POSITION && groupPosition !== END_POSITION;
const isLast = (groupPosition?: string) => groupPosition !== START_POSITION && groupPosition !== MIDDLE_POSITION;

/** The bubbles of a run are joined on their sender's side. */
function getCorners(position: BubblePosition, groupPosition?: string): ViewStyle {
  const above = isFirst(groupPosition) ? undefined : NO_BORDER_RADIUS;
  const below = isLast(groupPosition) ? undefined : NO_BORDER_RADIUS;
  if (position === Position.LEFT) return { borderTopStartRadius: above, borderBottomStartRadius: below };
  if (position === Position.RIGHT) return { borderTopEndRadius: above, borderBottomEndRadius: below };
  return {};
}

/** The first of the colours that can be read in a bubble of this style. */
export function getInk(style: BubbleProps['style'], ...colors: [string, ...string[]]): string {
  const { backgroundColor } = StyleSheet.flatten(style) ?? {};
  return Colors.getReadable(typeof backgroundColor === 'string' ? backgroundColor : undefined, ...colors);
}

/** What every message of a conversation is drawn in. */
export function Bubble(props: BubbleProps) {
  const { position = Position.LEFT, groupPosition, style, avatar, name, sentTime, showSentTime, bubbleShadow } = props;
  const sender = name ?? (position === Position.RIGHT ? 'You' : undefined);
  return (
    <View
      role="group"
      aria-label={sender}
      testID={props.testID}
      style={[styles.line, styles[`${position}Line`], isFirst(groupPosition) && styles.firstLine]}
    >
      {avatar && (
        <View aria-hidden style={styles.avatar}>
          {isFirst(groupPosition) && <Avatar size={ChatConstants.AVATAR_SIZE} {...avatar} />}
        </View>
      )}
      <View style={[styles.message, styles[`${position}Message`]]}>
        <View style={[styles.bubble, getCorners(position, groupPosition), bubbleShadow && Shadows.sh10.bottom, style]}>
          {props.children}
        </View>
        {sentTime && showSentTime !== 'never' && <Text style={styles.sentTime}>{sentTime}</Text>}
      </View>
    </View>
  );
}
Bubble.Position = Position;
Bubble.isFirst = isFirst;

const styles = createStyles(() => ({
  line: { marginTop: 2, gap: Spacings.s2 },
  firstLine: { marginTop: ChatConstants.BUBBLE_SPACING },
  leftLine: { flexDirection: 'row' },
  rightLine: { flexDirection: 'row-reverse' },
  centerLine: {},
  avatar: { width: ChatConstants.AVATAR_SIZE },
  message: { flexShrink: 1 },
  leftMessage: { alignItems: 'flex-start', maxWidth: ChatConstants.MAX_BUBBLE_WIDTH },
  rightMessage: { alignItems: 'flex-end', maxWidth: ChatConstants.MAX_BUBBLE_WIDTH },
  centerMessage: { alignItems: 'stretch' },
  bubble: {
    minWidth: ChatConstants.MIN_BUBBLE_WIDTH,
    minHeight: ChatConstants.MIN_BUBBLE_HEIGHT,
    maxWidth: '100%',
    borderRadius: ChatConstants.BUBBLE_BORDER_RADIUS,
  },
  sentTime: { ...Typography.subtext, color: Colors.grey30, marginTop: 2, marginHorizontal: Spacings.s2 },
}));
