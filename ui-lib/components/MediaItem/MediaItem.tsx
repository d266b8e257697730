/*
 * Draws a thumbnail in two layers of the same size: the picture, and above it the elements, badges
 * and buttons. The layers are siblings, so a press on an element isn't also a press on the
 * picture, while presses between the elements pass through to it. A checkbox among the elements
 * also changes the picture, which shrinks and gets a light overlay when the value is true. The
 * item doesn't store the selection; the caller has to pass the new value.
 */
import {
  Assets,
  asBaseComponent,
  BorderRadiuses,
  Button,
  Colors,
  extractAccessibilityProps,
  type ImageProps,
  keepColors,
  Text,
  ThemeContext,
  TouchableOpacity,
  useAnimatedTo,
} from '@vop/controls';
import { useContext } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { ThemeService } from '../../services/ThemeService.ts';
import { uiI18n } from '../../strings/index.ts';
import { createStyles } from '../../style/tokens.ts';
import { getImageSize, Image } from '../Image/Image.tsx';
import { getCornerStyle, type MediaElement, MediaItemElement, position } from './MediaItemElement.tsx';

export type { MediaElement };

export type MediaItemProps = Omit<ImageProps, 'width' | 'height' | 'onPress'> & {
  /** A number means a square. */
  size?: number | { width?: number; height?: number };
  /**
   * Has no effect together with `addNew`, whose button covers the item.
   */
  onPress?(): void;
  /** Drawn on top of the picture. */
  elements?: MediaElement[] | Record<string, MediaElement>;
  /** A video's length, shown as it is. */
  duration?: string | number;
  gif?: boolean;
  /** Adds a button that removes the item. */
  onDismiss?(): void;
  /** Turns the item into an "add" button. */
  addNew?(): void;
};

/** How much narrower a selected picture gets. */
const SHRINK = 6;

function MediaItemView(props: MediaItemProps) {
  // Whatever isn't taken out here is passed on to `Image`, so a new prop of the item itself
  // belongs in this list.
  const { size = 124, onPress, elements = [], duration, gif, onDismiss, addNew, style, ...image } = props;
  const box = getImageSize(size);
  const all = Object.values(elements);
  // If there are several checkboxes, the first one decides whether the item is selected.
  const checkbox = all.find((element) => element.checkbox)?.checkbox;
  const isSelected = Boolean(checkbox?.value);
  const shrunk = useAnimatedTo(isSelected ? 1 : 0, { duration: 220 });
  // At the default width of 124, the scale goes down to 118 / 124, about 0.95. The height shrinks
  // by the same factor, so the proportions stay.
  const scale = shrunk.interpolate({ inputRange: [0, 1], outputRange: [1, (box.width - SHRINK) / box.width] });
  const theme = ThemeService.getThemeColor({ useCustomTheme: true }, useContext(ThemeContext));
  // An empty label is kept, and only a missing one is replaced. A duration other than 0 or an
  // empty text makes the item a video.
  const label = image.accessibilityLabel ?? uiI18n.i18n(duration ? 'Video.VIDEO' : 'MediaItem.PICTURE');

  // With a button around or above it, the picture has no label of its own, because the button is
  // what screen readers announce. `box` comes after `style`, so a caller's style can't change the
  // size.
  const picture = (
    <Animated.View style={{ transform: [{ scale }] }}>
      <Image
        borderRadius={BorderRadiuses.br20}
        {...image}
        accessibilityLabel={onPress || addNew ? undefined : label}
        {...(isSelected && {
          overlayType: Image.overlayTypes.SOLID,
          overlayColor: Colors.rgba(Colors.white, 0.3),
        })}
        style={[style, box]}
      />
    </Animated.View>
  );
  // Scaling doesn't affect the layout, so this box and the elements keep their place while the
  // picture shrinks.
  return (
    <View style={box}>
      {onPress && !addNew ? (
        <TouchableOpacity
          role="button"
          {...extractAccessibilityProps(image)}
          accessibilityLabel={label}
          activeOpacity={checkbox ? 1 : 0.7}
          onPress={() => onPress()}
        >
          {picture}
        </TouchableOpacity>
      ) : (
        picture
      )}
      <View
        pointerEvents="box-none"
        style={[
          styles.elements,
          addNew ? { borderWidth: 1, borderColor: theme, borderRadius: BorderRadiuses.br20 } : keepColors,
        ]}
      >
        {Object.entries(elements).map(([key, element]) => (
          <MediaItemElement key={key} element={element} />
        ))}
        {onDismiss && (
          <Button
            accessibilityLabel={uiI18n.i18n('Label.DISMISS')}
            backgroundColor="transparent"
            hitSlop={10}
            iconSource={Assets.components.dismissButton}
            iconStyle={{ tintColor: null }}
            style={styles.dismiss}
            onPress={() => onDismiss()}
          />
        )}
        {duration ? (
          <View style={[getCornerStyle('bottom-right'), styles.duration]}>
            <Text white text90 style={styles.time}>
              {duration}
            </Text>
          </View>
        ) : null}
        {gif && (
          <View style={getCornerStyle('bottom-right')}>
            <Image source={Assets.components.gifLabel} accessibilityLabel="GIF" />
          </View>
        )}
        {addNew && (
          <Button
            accessibilityLabel={uiI18n.i18n('MediaItem.ADD')}
            backgroundColor="transparent"
            iconSource={Assets.icons.general.plus}
            iconStyle={{ tintColor: theme }}
            style={StyleSheet.absoluteFill}
            onPress={() => addNew()}
          />
        )}
      </View>
    </View>
  );
}
MediaItemView.displayName = 'MediaItem';
MediaItemView.position = position;

/** The thumbnail of a photo or video. */
export const MediaItem = asBaseComponent(MediaItemView, { pure: true });

/**
 * `start` moves the dismiss button to the other side in right-to-left languages, and -4 lets it
 * stick out of the corner.
 */
const styles = createStyles(() => ({
  elements: { ...StyleSheet.flatten(StyleSheet.absoluteFill), alignItems: 'center', justifyContent: 'center' },
  dismiss: { position: 'absolute', top: -4, start: -4, minHeight: 0, paddingHorizontal: 0 },
  duration: { borderRadius: BorderRadiuses.br10, backgroundColor: Colors.rgba(Colors.black, 0.6) },
  time: { margin: 2 },
}));
