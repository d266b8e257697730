/*
 * Chooses what an avatar shows (picture, label, initials or default illustration) and passes the
 * result to `AvatarBase`. The picture's URI ties a load result to its picture: a cache hit removes
 * the loader, and a failure lets text replace the picture. The helpers turn the size into pixels
 * and the name into initials and an automatic color. Apart from the load result, everything is
 * computed anew on each render.
 */
import {
  Assets,
  AvatarBase,
  type AvatarBaseProps,
  AvatarHelper,
  asBaseComponent,
  Colors,
  type ImageSource,
  ThemeContext,
} from '@vop/controls';
import { useContext, useEffect, useEffectEvent, useState } from 'react';
import { Image, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { ImageService } from '../../services/ImageService.ts';
import { ThemeService } from '../../services/ThemeService.ts';
import { LabelSize, PlainLabel } from '../Label/PlainLabel.tsx';
import { SkeletonView } from '../SkeletonView/SkeletonView.tsx';
import {
  AvatarSize,
  avatarColorList,
  getAvatarSize,
  getBadgeSize,
  hashStringToNumber,
  nameToInitials,
} from './avatarHelper.ts';

export { AvatarSize };

/**
 * The omitted props are either redefined here with wider types or, like the ribbon and the color
 * configuration, built from simpler props.
 */
export interface AvatarProps extends Omit<AvatarBaseProps, 'size' | 'source' | 'autoColorsConfig' | 'customRibbon'> {
  /**
   * A name or a number of pixels. Without a size, 48 pixels are used.
   */
  size?: AvatarSize | number;
  source?: ImageSource | null;
  /** Overrides `source`. */
  imageSource?: ImageSource;
  /** The id of a picture on the media server. */
  imageId?: string;
  /** Its initials are shown if there is no picture. */
  name?: string;
  /** Shown if there is no picture. Overrides the initials. */
  label?: string;
  /** Derives the color from the name. */
  useAutoColors?: boolean;
  /**
   * Without this text there is no ribbon, and the two ribbon styles have no effect.
   */
  ribbonLabel?: string;
  ribbonStyle?: StyleProp<ViewStyle>;
  ribbonLabelStyle?: StyleProp<TextStyle>;
  /** Pass false for no placeholder while the picture loads. */
  animate?: boolean;
}

/**
 * Takes the first entry of a list of sources. A bundled picture, which is a number, has no URI and
 * gives undefined. The `?.` is needed because `typeof null` is 'object' too.
 */
const uriOf = (source?: ImageSource | null) => {
  const first = Array.isArray(source) ? source[0] : source;
  return typeof first === 'object' ? first?.uri : undefined;
};

/** Falls back to the default picture if there is no text either. */
function getPicture(picture: ImageSource | undefined, hasText: boolean) {
  if (ImageService.isSourceEmpty(picture)) return hasText ? undefined : Assets.illustrations.defaultAvatar;
  const uri = uriOf(picture);
  // Only the URI is kept, so other fields of the source are dropped. A source without a URI is
  // passed on unchanged.
  return uri ? { uri: hasText ? uri : AvatarHelper.patchUrl(uri) } : picture;
}

/** `loadResult` is only set if the picture was already in the cache, or has failed to load. */
function useLoadResult(uri: string | undefined, waitsForPicture: boolean) {
  const [loadResult, setLoadResult] = useState<{ uri?: string; hasFailed: boolean }>();
  useEffect(() => {
    if (!uri || !waitsForPicture) return;
    // Cleared when the URI changes or the avatar unmounts, so that a late answer for an old
    // picture can't overwrite the result of the current one.
    let isCurrent = true;
    Image.queryCache?.([uri]).then(
      (found) => isCurrent && Object.keys(found).length > 0 && setLoadResult({ uri, hasFailed: false }),
      console.error,
    );
    return () => {
      isCurrent = false;
    };
  }, [uri, waitsForPicture]);
  // A result stored for another URI is ignored, so a new picture starts without a result and no
  // reset is needed.
  return {
    loadResult: loadResult?.uri === uri ? loadResult : undefined,
    fail: () => setLoadResult({ uri, hasFailed: true }),
  };
}

function AvatarView(props: AvatarProps) {
  const { size, source, imageSource, imageId, name, label, labelColor, backgroundColor, useAutoColors, children } =
    props;
  const { badgeProps, imageProps, animate, onImageLoadError, ribbonLabel, ribbonStyle, ribbonLabelStyle, ...rest } =
    props;
  const scope = useContext(ThemeContext);
  const pixels = getAvatarSize(size);
  // `source` may be null, which is turned into undefined here.
  const picture = imageSource ?? source ?? undefined;
  const uri = uriOf(picture);
  const isEmpty = ImageService.isSourceEmpty(picture);
  const isBlank = AvatarHelper.isBlankUrl(uri);
  // An `imageId` is enough to wait for, even if there is no source.
  const waitsForPicture = Boolean(animate && ((!isEmpty && !isBlank) || imageId));
  const { loadResult, fail } = useLoadResult(uri, waitsForPicture);
  const showsLoader = waitsForPicture && !loadResult;

  // An effect event reads the current `imageProps` without being a dependency, so the warning
  // belongs to mounting and isn't repeated on each render.
  const warn = useEffectEvent(() => {
    if (imageProps && 'animationDuration' in imageProps && imageProps.animationDuration) {
      console.warn(
        "'animationDuration' prop is deprecated, please remove it. Avatar animation is now handled internally",
      );
    }
  });
  useEffect(() => warn(), []);

  const hasText = Boolean(label || name);
  // Needs text to show instead. Without any, the failed source stays and `errorSource` covers the
  // failure. Example: with name "Ann Lee", label "?" and a broken URI, the failure sets the source
  // to undefined and the text to "?"; without the label it would be "AL".
  const isReplaced = hasText && loadResult?.hasFailed;
  const defaultColor = hasText ? Colors.grey40 : Colors.grey70;
  // Also decides whether the text is white or dark, unless `labelColor` is given.
  const fill = props.useCustomTheme ? ThemeService.getThemeColor(props, scope) : (backgroundColor ?? defaultColor);

  return (
    <AvatarBase
      {...rest}
      size={pixels}
      source={isReplaced ? undefined : getPicture(picture, hasText)}
      label={label && (loadResult?.hasFailed || isEmpty || isBlank) ? label : nameToInitials(name)}
      // Children cover the avatar. Text would show through.
      labelColor={children ? 'transparent' : (labelColor ?? Colors.getReadable(fill, Colors.white, Colors.grey10))}
      backgroundColor={useAutoColors ? undefined : fill}
      autoColorsConfig={
        useAutoColors && name
          ? { colors: avatarColorList(), hash: hashStringToNumber, fallback: defaultColor }
          : undefined
      }
      badgeProps={badgeProps && { size: getBadgeSize(pixels, Boolean(badgeProps.icon)), ...badgeProps }}
      animate={showsLoader}
      imageProps={{
        errorSource: Assets.illustrations.defaultAvatar,
        width: pixels,
        height: pixels,
        imageId: isReplaced ? undefined : imageId,
        ...imageProps,
        loader: showsLoader ? <SkeletonView circle width={pixels} height={pixels} /> : undefined,
        useDarkTheme: false,
      }}
      onImageLoadError={(event) => {
        onImageLoadError?.(event);
        // Causes the render in which text can take the picture's place.
        fail();
      }}
      customRibbon={
        ribbonLabel && (
          <PlainLabel
            text={ribbonLabel}
            size={LabelSize.SMALL}
            backgroundColor={Colors.violet80}
            color={Colors.primary}
            textStyle={ribbonLabelStyle}
            style={ribbonStyle}
          />
        )
      }
    />
  );
}
AvatarView.displayName = 'Avatar';
AvatarView.defaultProps = { animate: true } as Partial<AvatarProps>;
// These statics are set on the inner view but read from the exported `Avatar`, as in
// `Avatar.avatarSizes`.
AvatarView.avatarSizes = AvatarSize;
AvatarView.badgePosition = AvatarBase.badgePosition;
// Getters look up the color at each access. Plain values would keep the colors from when the
// module was loaded.
AvatarView.badgeStatusModes = {
  get ONLINE() {
    return Colors.green30;
  },
  get OFFLINE() {
    return Colors.dark60;
  },
  get AWAY() {
    return Colors.yellow30;
  },
};

export const Avatar = asBaseComponent(AvatarView, { pure: true });
