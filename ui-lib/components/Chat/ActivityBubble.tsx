/*
 * Shows a card with a picture, up to three lines of text and optional buttons inside a chat
 * bubble. The `vertical` prop selects one of two layouts, and with it the styles, the bubble's
 * position and whether buttons appear. The props are handed on to `Bubble` as a whole, while the
 * card's picture receives only the three that concern it.
 */
import { Button, type ButtonProps, Card, type CardPictureProps, Colors, Text, type ThemeProps } from '@vop/controls';
import { View } from 'react-native';
import { createStyles } from '../../style/tokens.ts';
import { Bubble, type BubbleProps } from './Bubble.tsx';
import { ChatConstants } from './constants.ts';

export interface ActivityBubbleProps
  extends BubbleProps,
    ThemeProps,
    Pick<CardPictureProps, 'imageSource' | 'imageStyle' | 'overlayType'> {
  title?: string;
  /**
   * Applies to the title alone. The other lines have a fixed color.
   */
  titleColor?: string;
  description?: string;
  /**
   * A line below the description, in the same style. Either one can be left out without leaving a
   * gap.
   */
  extraInfo?: string;
  /** A narrow card with the picture at the top. Wide cards don't show `buttons`. */
  vertical?: boolean;
  /**
   * They share the width of the card equally. A button may bring its own `useCustomTheme`, but it
   * is always drawn as a link, and its `style` is replaced.
   */
  buttons?: ButtonProps[];
}

/** For anything that isn't a message, such as a shared event. */
export function ActivityBubble(props: ActivityBubbleProps) {
  // The default for `buttons` lets the code below read its length without a check.
  const { title, titleColor = Colors.dark10, description, extraInfo, vertical, buttons = [], useCustomTheme } = props;
  const { imageSource, imageStyle, overlayType } = props;
  // Also the first part of style names: `vertical` leads to `verticalPicture` and `verticalTexts`.
  // Renaming a style means changing these lookups as well.
  const orientation = vertical ? 'vertical' : 'horizontal';
  // The position comes after the spread props, so a wide card is centered whatever the caller asks
  // for. A narrow one keeps the given position.
  return (
    <Bubble {...props} position={vertical ? props.position : Bubble.Position.CENTER}>
      <Card enableShadow={false} style={styles[orientation]} containerStyle={styles.card}>
        <Card.Picture {...{ imageSource, imageStyle, overlayType }} style={styles[`${orientation}Picture`]} />
        <View style={[styles.texts, styles[`${orientation}Texts`]]}>
          {title && (
            <Text text70 numberOfLines={1} color={titleColor} style={styles.title}>
              {title}
            </Text>
          )}
          {[description, extraInfo].map(
            (line, index) =>
              line && (
                // biome-ignore lint/suspicious/noArrayIndexKey: the order never changes.
                <Text key={index} text70 dark10 numberOfLines={1} style={styles.line}>
                  {line}
                </Text>
              ),
          )}
        </View>
        {vertical && buttons.length > 0 && (
          <View style={styles.buttons}>
            {buttons.map((button, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: the order never changes.
              <Button key={index} useCustomTheme={useCustomTheme} {...button} link style={styles.button} />
            ))}
          </View>
        )}
      </Card>
    </Bubble>
  );
}

/**
 * Only one dimension of each card is fixed. A wide one is 105 high, with 102 of its width for the
 * picture and the rest for the texts. A narrow one is 165 wide and grows with its content: 126 for
 * the picture, then the texts, then 45 if there are buttons. Hiding the overflow clips the picture
 * to the card's outline.
 */
const styles = createStyles(() => ({
  card: { overflow: 'hidden', backgroundColor: ChatConstants.BUBBLE_BACKGROUND_COLOR },
  horizontal: { flexDirection: 'row', height: 105 },
  vertical: { width: 165 },
  horizontalPicture: { width: 102 },
  verticalPicture: { height: 126 },
  texts: { padding: 12 },
  horizontalTexts: { flex: 1, justifyContent: 'center' },
  verticalTexts: { alignItems: 'center' },
  title: { fontWeight: '500' },
  line: { marginTop: 5 },
  buttons: { flexDirection: 'row', height: 45, borderTopWidth: 1, borderTopColor: Colors.dark70 },
  button: { flex: 1 },
}));
