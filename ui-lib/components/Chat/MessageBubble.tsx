/*
 * Lays out a message inside `Bubble`: sender, title or subject, text, custom children and source,
 * each left out if it is missing. Links in the text open through `Linking`. The colors of name,
 * title and source go through `getReadableColor` with the bubble's style, while the message text
 * takes `textColor` through `getMessageStyle`.
 */
import { Colors, HyperlinkText, type ImageSource, Spacings, Text, TouchableOpacity, Typography } from '@vop/controls';
import { Linking } from '@vop/platform';
import { View } from 'react-native';
import { createStyles } from '../../style/tokens.ts';
import { Image } from '../Image/Image.tsx';
import { Bubble, type BubbleProps, getReadableColor } from './Bubble.tsx';
import { getMessageStyle } from './getMessageStyle.ts';

export interface SenderProps {
  /** Shown in the first bubble of a group. */
  name?: string;
  nameColor?: string;
  /**
   * Without this, the name is plain text and not a button.
   */
  onNamePress?(): void;
}

export interface MessageBubbleProps extends BubbleProps, SenderProps {
  title?: string;
  /** Shown if there is no title. */
  subject?: string;
  titleColor?: string;
  message?: string;
  messageTextSelectable?: boolean;
  /** Enlarges messages that consist of a few emojis. */
  displayLargeEmojis?: boolean;
  highlightString?: string;
  /** Where the message came from. Shown below it. */
  source?: string;
  /**
   * Needs `source`; on its own it isn't shown.
   */
  sourceImage?: ImageSource;
}

function Sender({ name, nameColor, onNamePress }: SenderProps) {
  const text = <Text style={[Typography.bodyBold, { color: nameColor }]}>{name}</Text>;
  if (!onNamePress) return text;
  return (
    <TouchableOpacity role="button" activeOpacity={1} onPress={onNamePress} style={styles.sender}>
      {text}
    </TouchableOpacity>
  );
}

/**
 * Opening can fail, and without the `catch` that would be an unhandled rejection. `void` discards
 * the promise, so the press handler returns nothing.
 */
const open = (url: string) => void Linking.openURL(url).catch(console.warn);

export function MessageBubble(props: MessageBubbleProps) {
  const { position, groupPosition, style, name, message, displayLargeEmojis, source, sourceImage, children } = props;
  // Name and title follow `textColor` unless they have their own color: with just `textColor` set
  // to white, both start from white too.
  const { textColor = Colors.dark10, nameColor = textColor, titleColor = textColor } = props;
  // `||` rather than `??`, so that an empty title gives way to the subject too.
  const title = props.title || props.subject;
  const sourceColor = position === Bubble.Position.LEFT ? Colors.dark60 : Colors.white;
  return (
    <Bubble {...props}>
      <View style={styles.content}>
        {name && Bubble.isFirst(groupPosition) && <Sender {...props} nameColor={getReadableColor(style, nameColor)} />}
        {title && <Text style={[styles.title, { color: getReadableColor(style, titleColor) }]}>{title}</Text>}
        {message && (
          <HyperlinkText onPress={open}>
            <Text
              selectable={props.messageTextSelectable}
              highlightString={props.highlightString}
              highlightStyle={props.highlightStringStyle}
              style={getMessageStyle({ textColor, message, displayLargeEmojis, styleSheetStyle: Typography.body })}
            >
              {message}
            </Text>
          </HyperlinkText>
        )}
        {children}
        {source && (
          <View style={styles.source}>
            {sourceImage && <Image source={sourceImage} style={styles.sourceImage} />}
            <Text text90 color={getReadableColor(style, sourceColor)}>
              {source}
            </Text>
          </View>
        )}
      </View>
    </Bubble>
  );
}

/**
 * `flex-start` keeps the sender's button as wide as the name, so the empty space beside it can't
 * be pressed.
 */
const styles = createStyles(() => ({
  content: { marginHorizontal: 17, marginVertical: 10 },
  sender: { alignSelf: 'flex-start' },
  title: { ...Typography.bodyBold, fontWeight: '500', marginBottom: 4 },
  source: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', marginTop: Spacings.s2 },
  sourceImage: { width: 13, height: 13, marginEnd: 5 },
}));
