/*
 * Draws the frame that the text, picture and file bubbles put their content in. A message is a row
 * with an optional avatar beside a column that holds the bubble and its sent time. `position`
 * picks the side and its styles, while `groupPosition` decides the spacing above, the avatar and
 * which corners are sharp. Nothing is remembered between bubbles, so the caller must give each one
 * its place in the group.
 */
import { Colors, contrastBorder, Shadows, Spacings, Text, Typography } from '@vop/controls';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { uiI18n } from '../../strings/index.ts';
import { createStyles } from '../../style/tokens.ts';
import { Avatar, type AvatarProps } from '../Avatar/Avatar.tsx';
import { ChatConstants } from './constants.ts';

/**
 * These values are also the first half of style names such as `leftLine` and `leftMessage`, so a
 * new position needs both styles.
 */
const Position = { LEFT: 'left', RIGHT: 'right', CENTER: 'center' } as const;
export type BubblePosition = (typeof Position)[keyof typeof Position];

export interface BubbleProps {
  /** The user's own messages are on the right. Mirrored in right-to-left languages. */
  position?: BubblePosition;
  /** "start", "middle" or "end" of consecutive messages by one sender. Anything else is a single message. */
  groupPosition?: string;
  /**
   * Applied last to the bubble itself, so it can override the corners and the shadow.
   */
  style?: StyleProp<ViewStyle>;
  textColor?: string;
  /** Shown next to the first bubble of a group. The others leave space for it. */
  avatar?: AvatarProps;
  /** The sender's name. */
  name?: string;
  sentTime?: string;
  /**
   * Leaving this out has the same effect as "always".
   */
  showSentTime?: 'always' | 'never';
  bubbleShadow?: boolean;
  highlightStringStyle?: StyleProp<TextStyle>;
  testID?: string;
  children?: ReactNode;
}

const { START_POSITION, MIDDLE_POSITION, END_POSITION, NO_BORDER_RADIUS } = ChatConstants;

/**
 * A missing or unknown position counts as both first and last, which is what makes a single
 * message.
 */
const isFirst = (groupPosition?: string) => groupPosition !== MIDDLE_POSITION && groupPosition !== END_POSITION;
const isLast = (groupPosition?: string) => groupPosition !== START_POSITION && groupPosition !== MIDDLE_POSITION;

/** Bubbles of a group have sharp corners where they meet. */
function getCorners(position: BubblePosition, groupPosition?: string): ViewStyle {
  // Undefined leaves a corner to the bubble's `borderRadius`. For "middle" on the left, both start
  // corners are sharp; for "start", just the bottom one.
  const above = isFirst(groupPosition) ? undefined : NO_BORDER_RADIUS;
  const below = isLast(groupPosition) ? undefined : NO_BORDER_RADIUS;
  if (position === Position.LEFT) return { borderTopStartRadius: above, borderBottomStartRadius: below };
  if (position === Position.RIGHT) return { borderTopEndRadius: above, borderBottomEndRadius: below };
  return {};
}

/** Returns the first color that is readable on the bubble's background. */
export function getReadableColor(style: BubbleProps['style'], ...colors: [string, ...string[]]): string {
  // `flatten` gives undefined for a missing style, hence the fallback. A background that isn't a
  // string is passed on as undefined.
  const { backgroundColor } = StyleSheet.flatten(style) ?? {};
  return Colors.getReadable(typeof backgroundColor === 'string' ? backgroundColor : undefined, ...colors);
}

/** The frame of every message. */
export function Bubble(props: BubbleProps) {
  const { position = Position.LEFT, groupPosition, style, avatar, name, sentTime, showSentTime, bubbleShadow } = props;
  // Labels each bubble of a group for screen readers, even where the name isn't drawn. A left or
  // centered bubble without a name has no label.
  const sender = name ?? (position === Position.RIGHT ? uiI18n.i18n('Chat.YOU') : undefined);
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
// `ImageBubble` and `MessageBubble` use this test too, so that the name and the avatar appear in
// the same bubble.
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
    ...contrastBorder,
  },
  sentTime: { ...Typography.subtext, color: Colors.grey30, marginTop: 2, marginHorizontal: Spacings.s2 },
}));
