/*
 * Shows a card inside a toast and keeps track of whether it is open. The close button, the toast's
 * own dismissal and the `ref` all lead to the same state change, which starts the closing. The
 * caller hears about it through `onDismiss` once the animation has ended. A press on the card is
 * reported separately and doesn't close it.
 */
import {
  Assets,
  BorderRadiuses,
  Button,
  Colors,
  Constants,
  contrastBorder,
  type ImageProps,
  Shadows,
  Spacings,
  Text,
  Toast,
  TouchableOpacity,
  Typography,
  useHandle,
  View,
} from '@vop/controls';
import { type Ref, useState } from 'react';
import { ImageService } from '../../services/ImageService.ts';
import { uiI18n } from '../../strings/index.ts';
import { useScreenWidth } from '../../style/dimensions.ts';
import { createStyles } from '../../style/tokens.ts';
import { Avatar, type AvatarProps } from '../Avatar/Avatar.tsx';
import { Divider } from '../Divider/Divider.tsx';
import { Image } from '../Image/Image.tsx';

/**
 * Used for the avatar and the picture alike, and also as the size requested from `ImageService`.
 */
const PICTURE_SIZE = 40;

export interface InAppNotificationProps {
  /**
   * Lets the parent close the card, for example from `onPress`. `onDismiss` is still called
   * afterwards.
   */
  ref?: Ref<{ closeNotification(): void }>;
  title?: string;
  message?: string;
  /** Shown in a line above the title. */
  placeName?: string;
  /**
   * The card sets the size itself and passes the source through `ImageService`.
   */
  avatarProps?: AvatarProps;
  imageProps?: ImageProps;
  onPress?(): void;
  /** Called after the card has closed, for any reason. */
  onDismiss?(): void;
  /** How long the card stays, in milliseconds. */
  autoDismiss?: number;
  /**
   * Set on the pressable area, not on the toast around it.
   */
  testID?: string;
}

/** A card at the top of the screen for notifications that arrive while the app is open. */
export function InAppNotification(props: InAppNotificationProps) {
  const {
    ref,
    title,
    message = '',
    placeName,
    avatarProps,
    imageProps,
    onPress,
    onDismiss,
    autoDismiss,
    testID,
  } = props;
  // Nothing sets this back to true, so showing the card again takes a new instance, such as one
  // with another `key`.
  const [isShown, setIsShown] = useState(true);
  // Only starts the closing. Calling `onDismiss` here would report it before the card has
  // disappeared.
  const hide = () => setIsShown(false);
  useHandle(ref, { closeNotification: hide });
  // Renders again when the width changes, because the margins depend on it.
  useScreenWidth();

  // False on other platforms, which renders nothing. With a place name, the second style overrides
  // the position to suit the header line.
  const closeButton = Constants.isIOS && (
    <Button
      link
      iconSource={Assets.icons.general.xSmall}
      iconStyle={{ tintColor: Colors.grey20 }}
      accessibilityLabel={uiI18n.i18n('Label.DISMISS')}
      onPress={hide}
      style={[styles.corner, placeName && styles.cornerOfHeader]}
    />
  );
  // Keeps text clear of the close button. Only the topmost line needs it: the place name if there
  // is one, otherwise the title, otherwise the message.
  const besideCloseButton = closeButton && { marginEnd: 26 };

  // `onAnimationEnd` also fires after opening, hence the check for `isVisible`. The toast's
  // message joins both texts, as in "New order. Three loaves". The close button is a sibling of
  // the pressable area, so pressing it doesn't call `onPress`. A message without a title may use
  // the title's line as well.
  return (
    <Toast
      position="top"
      visible={isShown}
      autoDismiss={autoDismiss}
      onDismiss={hide}
      onAnimationEnd={(isVisible) => !isVisible && onDismiss?.()}
      message={`${title ? `${title}.` : ''} ${message}`}
      style={{ marginHorizontal: Constants.isTablet ? 2 * Constants.getTabletMargins() : 0 }}
    >
      <View style={styles.card}>
        <TouchableOpacity
          role="button"
          testID={testID}
          activeOpacity={1}
          activeBackgroundColor={Colors.grey80}
          onPress={() => onPress?.()}
          style={styles.pressable}
        >
          {placeName && (
            <>
              <View style={styles.header}>
                <Text numberOfLines={1} style={[styles.placeName, besideCloseButton]}>
                  {placeName}
                </Text>
              </View>
              <Divider d10 />
            </>
          )}
          <View row centerV style={styles.content}>
            {avatarProps && (
              <Avatar
                {...avatarProps}
                source={ImageService.getImageSource({
                  source: avatarProps.source ?? avatarProps.imageSource,
                  width: PICTURE_SIZE,
                  height: PICTURE_SIZE,
                })}
                size={PICTURE_SIZE}
              />
            )}
            {imageProps && <Image {...imageProps} width={PICTURE_SIZE} height={PICTURE_SIZE} />}
            <View flex>
              {title ? (
                <Text numberOfLines={1} style={[styles.title, !placeName && besideCloseButton]}>
                  {title}
                </Text>
              ) : null}
              <Text numberOfLines={title ? 1 : 2} style={[styles.message, !title && !placeName && besideCloseButton]}>
                {message}
              </Text>
            </View>
          </View>
        </TouchableOpacity>
        {closeButton}
      </View>
    </Toast>
  );
}
InAppNotification.displayName = 'InAppNotification';

/**
 * `cornerOfHeader` must set both `top` and `end` to replace the values of `corner`, which is
 * applied first.
 */
const styles = createStyles(() => ({
  card: {
    margin: Spacings.s2,
    marginBottom: Spacings.s5,
    borderRadius: BorderRadiuses.br60,
    backgroundColor: Colors.white,
    ...Shadows.sh20.bottom,
    ...contrastBorder,
  },
  pressable: { borderRadius: BorderRadiuses.br60 },
  header: { paddingHorizontal: Spacings.s4, paddingVertical: Spacings.s2 },
  placeName: { ...Typography.bodySmall, color: Colors.grey30 },
  content: { gap: Spacings.s3, padding: Spacings.s4 },
  title: { ...Typography.bodySmallBold, color: Colors.grey10 },
  message: { ...Typography.bodySmall, color: Colors.grey20 },
  corner: { position: 'absolute', top: Spacings.s3, end: Spacings.s3 },
  cornerOfHeader: { top: Spacings.s2 + 2, end: Spacings.s4 },
}));
