/*
 * Renders a picture, a carousel or an empty tinted cover, and puts one overlay on top. The source
 * is normalized first, and both the picture and the overlay are chosen from the result. Loading
 * takes priority over the two buttons, so the picture can't be changed during an upload. The
 * component keeps no state: a press only calls `onPress`, and the new picture arrives through
 * `source`.
 */
import {
  Assets,
  asBaseComponent,
  Button,
  Carousel,
  Colors,
  type ImageProps,
  type ImageSource,
  Spacings,
  Text,
  ThemeContext,
  TouchableOpacity,
} from '@vop/controls';
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { ThemeService } from '../../services/ThemeService.ts';
import { uiI18n } from '../../strings/index.ts';
import { createStyles } from '../../style/tokens.ts';
import { Image } from '../Image/Image.tsx';
import { Loader, LoaderSize, LoaderType } from '../Loader/Loader.tsx';

export type CoverImageUploadProps = Omit<ImageProps, 'source'> & {
  /** Several pictures are shown as a carousel. An empty list means no picture. */
  source?: ImageSource | ImageSource[];
  isImageLoading?: boolean;
  /** Called when the user wants to add or change the picture. */
  onPress?(): void;
  /**
   * Label of the empty cover. An empty string is kept; only a missing value falls back to the
   * default text.
   */
  uploadText?: string;
};

function CoverImageUploadView(props: CoverImageUploadProps) {
  const { source: given, isImageLoading, onPress, uploadText, testID, style, ...image } = props;
  // An empty array is truthy, so without this it would get an empty carousel and the edit button.
  const source = Array.isArray(given) && given.length === 0 ? undefined : given;
  const theme = ThemeService.getThemeColor({ useCustomTheme: true }, useContext(ThemeContext));
  const background = Colors.getColorTint(theme, 80);
  // The tint comes from the theme color, so the text and icon need a variant of that color that is
  // readable on it.
  const foreground = Colors.getReadable(background, theme);
  // Gives `cover.uploadButton` for the test ID `cover`, and stays undefined without one.
  const idOf = (part: string) => testID && `${testID}.${part}`;
  // Serves both as the `map` callback and for a single or missing picture. The spread lets callers
  // override the label and resize mode, but not the source; their style is merged last, so it can
  // replace the ratio. Index 0 is read out as picture 1.
  const renderPicture = (picture?: ImageSource, index = 0) => (
    <Image
      key={index}
      cover
      resizeMode="stretch"
      accessibilityLabel={picture ? uiI18n.i18n('CoverImageUpload.PICTURE', { index: index + 1 }) : undefined}
      {...image}
      source={picture}
      style={[{ backgroundColor: background, aspectRatio: 16 / 9 }, style]}
    />
  );

  // The veil ignores touches, so the carousel below can still be swiped during an upload. On the
  // empty cover, `box-none` lets only the placeholder itself react, not the area around it. Both
  // buttons wrap `onPress` so that the press event isn't passed on.
  return (
    <View>
      {Array.isArray(source) ? (
        <Carousel loop showCounter showPageControl>
          {source.map(renderPicture)}
        </Carousel>
      ) : (
        renderPicture(source)
      )}
      {isImageLoading ? (
        <View pointerEvents="none" style={[styles.fill, styles.veil]}>
          <Loader useCustomTheme size={LoaderSize.MEDIUM} type={LoaderType.INDETERMINATE} />
        </View>
      ) : source ? (
        <Button
          useCustomTheme
          round
          accessibilityLabel={uiI18n.i18n('CoverImageUpload.CHANGE')}
          iconSource={Assets.icons.general.edit}
          iconStyle={{ tintColor: theme }}
          backgroundColor={Colors.white}
          testID={idOf('uploadButton')}
          style={[styles.edit, Array.isArray(source) && styles.aboveDots]}
          onPress={() => onPress?.()}
        />
      ) : (
        <View pointerEvents="box-none" style={styles.fill}>
          <TouchableOpacity
            role="button"
            testID={idOf('defaultUploadButton')}
            style={styles.placeholder}
            onPress={() => onPress?.()}
          >
            <Image source={Assets.icons.general.cameraBig} tintColor={foreground} />
            <Text text65M color={foreground}>
              {uploadText ?? uiI18n.i18n('CoverImageUpload.UPLOAD_TEXT')}
            </Text>
          </TouchableOpacity>
        </View>
      )}
    </View>
  );
}
CoverImageUploadView.displayName = 'CoverImageUpload';

/** Shows a cover picture. Choosing and uploading it is up to the screen. */
export const CoverImageUpload = asBaseComponent(CoverImageUploadView, { pure: true });

/**
 * `aboveDots` has to follow `edit` in the style list to replace its `bottom`. It lifts the button
 * by 38 to clear the carousel's page control, even for a list with one picture.
 */
const styles = createStyles(() => ({
  fill: { ...StyleSheet.flatten(StyleSheet.absoluteFill), alignItems: 'center', justifyContent: 'center' },
  veil: { backgroundColor: Colors.rgba(Colors.white, 0.4) },
  edit: { position: 'absolute', end: Spacings.s5, bottom: Spacings.s5, width: 42, height: 42, minHeight: 42 },
  aboveDots: { bottom: Spacings.s5 + 38 },
  placeholder: { alignItems: 'center', gap: Spacings.s2 },
}));
