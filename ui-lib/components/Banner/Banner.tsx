/*
 * Draws a row of optional parts (dismiss button, picture, texts, action button and chevron) and
 * reports presses through the one `onPress` callback, with a value that tells which part was hit.
 * The modifiers are resolved first: margins go to the outer container, and the remaining props
 * drive the content. The colors come from `getBannerColors`, which weighs the message type, the
 * deprecated `color` and the theme. The content is built once, then wrapped in a touchable or a
 * plain view, depending on whether the banner itself can be pressed. It keeps no state, so what is
 * shown follows from the props.
 */
import {
  Assets,
  asBaseComponent,
  BorderRadiuses,
  Button,
  Colors,
  Constants,
  type ImageSource,
  resolveModifiers,
  Spacings,
  Text,
  ThemeContext,
  type ThemeProps,
  TouchableOpacity,
  Typography,
  useInsets,
  View,
  type WithModifiers,
} from '@vop/controls';
import { useContext, useEffect, useEffectEvent } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { ThemeService } from '../../services/ThemeService.ts';
import { uiI18n } from '../../strings/index.ts';
import { createStyles } from '../../style/tokens.ts';
import { Image } from '../Image/Image.tsx';
import { BannerActionType, BannerMessageType, getBannerColors } from './bannerTypes.ts';

/**
 * Each name is both a value and a type, so this one export passes on both.
 */
export { BannerActionType, BannerMessageType };

export type BannerProps = WithModifiers<
  ThemeProps & {
    /** Sets the colors. */
    messageType?: BannerMessageType;
    /** @deprecated Use `messageType`. */
    color?: string;
    /**
     * Without a title no element is drawn for it, whereas the element for `message` is there even
     * when it is empty.
     */
    title?: string;
    message?: string;
    /**
     * Tinted with the icon color of the message type. Ignored if there is an `image`.
     */
    icon?: ImageSource;
    /** Replaces the icon and keeps its own colors. */
    image?: ImageSource;
    /** Draws a card within the page instead of a strip across the screen. */
    inline?: boolean;
    /**
     * Pressing the button only reports `dismiss`. The banner doesn't hide itself, so the parent
     * has to stop rendering it.
     */
    showDismiss?: boolean;
    /** Adds a chevron. Pressing the banner then reports `next`. */
    showNext?: boolean;
    /**
     * An empty label means no button. Pressing the button reports `buttonPress`, not `banner`.
     */
    actionLabel?: string;
    /** Draws the action as a link instead of a filled button. */
    link?: boolean;
    /**
     * If this is missing, the banner isn't pressable, but the dismiss and action buttons are still
     * drawn.
     */
    onPress?(action: BannerActionType): void;
    /** Makes only the buttons pressable. */
    disableBannerPress?: boolean;
    /** Called with the height of the content. */
    onLayout?(height: number): void;
    /**
     * Applied to the content after its own styles, so it can change paddings. The background color
     * is set after it and can't be changed here.
     */
    style?: StyleProp<ViewStyle>;
    /**
     * Identifies the content. The parts add a suffix, so `promo` gives `promo.dismiss`,
     * `promo.title` and so on.
     */
    testID?: string;
  }
>;

/**
 * Returns two entries, each falsy if there is nothing to warn about, so the caller must skip
 * those. For the type `warning` the second entry suggests MAJOR instead of WARNING: uppercasing
 * the value gives back its key.
 */
function getDeprecationWarnings({ color, messageType }: BannerProps) {
  const { WARNING, ERROR } = BannerMessageType;
  const replacement = messageType === WARNING ? 'MAJOR' : messageType === ERROR ? 'CRITICAL' : undefined;
  return [
    color && "uilib's Banner, please stop sending the color props and start using Banner.messageTypes.X",
    replacement &&
      `uilib's Banner, please pass Banner.messageTypes.${replacement} instead of Banner.messageTypes.${messageType?.toUpperCase()} to messageType`,
  ];
}

function BannerView(props: BannerProps) {
  const { margins, rest } = resolveModifiers(props);
  const { messageType, color, title, message, icon, image, inline, showDismiss, showNext, actionLabel, link } = rest;
  const { onPress, disableBannerPress, onLayout, style, testID } = rest;
  const scope = useContext(ThemeContext);
  const { left, right } = useInsets();
  // Of the message types only `minor` uses the theme's color. The others ignore the last argument.
  const colors = getBannerColors(messageType, color, ThemeService.getThemeColor(props, scope));
  // Without a testID the parts get none either, instead of something like `undefined.icon`.
  const testIDOf = (part: string) => testID && `${testID}.${part}`;
  const { x, xSmall, chevronRight } = Assets.icons.general;

  // An effect event can read the props without being a dependency, which is why the effect below
  // can have an empty list.
  const warn = useEffectEvent(() => {
    for (const warning of getDeprecationWarnings(props)) if (warning) console.warn(warning);
  });
  // Runs on mount only, so a banner that renders often doesn't repeat its warnings.
  useEffect(() => warn(), []);

  // Decides two things that must agree: whether the content gets a touchable around it, and
  // whether the texts have the role of a button.
  const isPressable = Boolean(onPress) && !disableBannerPress;
  const content = (
    <View
      testID={testID}
      onLayout={({ nativeEvent }) => onLayout?.(nativeEvent.layout.height)}
      style={[styles.content, inline && styles.card, style, { backgroundColor: colors.background }]}
    >
      {showDismiss && (
        <Button
          link
          iconSource={inline ? xSmall : x}
          iconStyle={{ tintColor: Colors.grey20 }}
          accessibilityLabel={uiI18n.i18n('Picker.DIALOG_DISMISS_LABEL')}
          testID={testIDOf('dismiss')}
          onPress={() => onPress?.(BannerActionType.DISMISS)}
          style={inline ? styles.smallStart : styles.start}
        />
      )}
      {(image ?? icon) !== undefined && (
        <Image
          source={image ?? icon}
          tintColor={image === undefined ? colors.icon : undefined}
          resizeMode="contain"
          testID={testIDOf('icon')}
          style={[
            image === undefined ? styles.icon : styles.image,
            !inline ? styles.start : image === undefined ? styles.smallStart : styles.imageOfCard,
          ]}
        />
      )}
      <View
        flex
        // The banner may contain other buttons, so only its text acts as a button.
        {...(isPressable && { role: 'button', tabIndex: 0 })}
      >
        {title ? (
          <Text testID={testIDOf('title')} style={Typography.bodySmallBold}>
            {title}
          </Text>
        ) : null}
        <Text testID={testIDOf('message')} style={Typography.bodySmall}>
          {message}
        </Text>
      </View>
      {actionLabel ? (
        <Button
          label={actionLabel}
          link={link}
          size={inline ? 'small' : 'medium'}
          color={link ? colors.button : Colors.white}
          backgroundColor={colors.button}
          labelStyle={Typography.bodySmallBold}
          testID={testIDOf('action')}
          onPress={() => onPress?.(BannerActionType.BUTTON_PRESS)}
          style={[styles.end, { maxWidth: 0.4 * Constants.screenWidth }]}
        />
      ) : null}
      {showNext && (
        <Image
          supportRTL
          source={chevronRight}
          tintColor={colors.icon}
          testID={testIDOf('next')}
          style={styles.chevron}
        />
      )}
    </View>
  );
  // A strip repeats its background here so that the color also covers the side insets, while a
  // card leaves them bare. The touchable is taken out of the tab order because the texts inside it
  // already have a tab stop.
  return (
    <View
      testID={testIDOf('container')}
      style={[{ paddingLeft: left, paddingRight: right }, margins, !inline && { backgroundColor: colors.background }]}
    >
      {isPressable ? (
        <TouchableOpacity
          tabIndex={-1}
          testID={testIDOf('banner')}
          onPress={() => onPress?.(showNext ? BannerActionType.NEXT : BannerActionType.BANNER)}
        >
          {content}
        </TouchableOpacity>
      ) : (
        <View testID={testIDOf('banner')}>{content}</View>
      )}
    </View>
  );
}
BannerView.displayName = 'Banner';
// The deprecation warnings tell callers to use `Banner.messageTypes`, so the two names have to
// stay in step.
BannerView.messageTypes = BannerMessageType;
BannerView.actionTypes = BannerActionType;

export const Banner = asBaseComponent(BannerView, { pure: true });

/**
 * `card` comes after `content` in the style list, so its paddings replace the ones for a strip.
 */
const styles = createStyles(() => ({
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: Spacings.s5,
    paddingVertical: Spacings.s4,
  },
  card: {
    minHeight: 44,
    marginHorizontal: Spacings.s5,
    paddingHorizontal: Spacings.s4,
    paddingVertical: Spacings.s2,
    borderRadius: BorderRadiuses.br40,
  },
  start: { marginEnd: Spacings.s4 },
  smallStart: { marginStart: -Spacings.s1, marginEnd: Spacings.s2 },
  icon: { width: 24, height: 24 },
  image: { width: 28, height: 28 },
  imageOfCard: { marginEnd: Spacings.s3 },
  end: { marginStart: Spacings.s4 },
  // The icon file has empty space at its sides.
  chevron: { marginStart: Spacings.s2, marginEnd: -Spacings.s2 },
}));
