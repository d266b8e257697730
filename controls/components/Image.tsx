import { connectivity } from '@vop/platform';
import { type ReactElement, type ReactNode, type Ref, useEffect, useState } from 'react';
import {
  type ImageSourcePropType,
  type ImageStyle,
  Image as NativeImage,
  type ImageProps as NativeProps,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { Assets } from '../foundation/Assets.ts';
import { Constants } from '../foundation/Constants.ts';
import { keepColors } from '../foundation/contrast.ts';
import { gradient } from '../foundation/gradient.ts';
import { resolveModifiers, type WithModifiers } from '../foundation/modifiers.ts';
import type { ThemeProps } from '../foundation/ThemeManager.ts';
import { useThemeProps } from '../foundation/useThemeProps.ts';

/** A bundled picture, an object with a URL, or a list, of which only the first entry is used. */
export type ImageSource = ImageSourcePropType;

type OverlayType = 'top' | 'solid';

export type ImageProps = WithModifiers<
  Omit<NativeProps, 'source' | 'tintColor' | 'children'> &
    ThemeProps & {
      ref?: Ref<NativeImage>;
      source?: ImageSource;
      /** The name of a picture in the asset registry. `assetGroup` is its group. */
      assetName?: string;
      assetGroup?: string;
      /** Returns the source to show. Gets the component's props. */
      sourceTransformer?(props: any): ImageSource | undefined;
      /** A picture's id, which `sourceTransformer` can turn into a URL. */
      imageId?: string;
      tintColor?: string | null;
      /** Makes the picture as wide as its parent. */
      cover?: boolean;
      /** Mirrors the picture in right-to-left languages. */
      supportRTL?: boolean;
      /** Shown if the picture can't be loaded. */
      errorSource?: ImageSource;
      /** Shown while the picture loads. */
      loader?: ReactElement;
      overlayType?: OverlayType;
      overlayColor?: string | null;
      /** Shown on top of the picture. */
      children?: ReactNode;
    }
>;

const overlay = (type: OverlayType, color: string): ViewStyle =>
  type === 'top' ? gradient('to bottom', [color, 'transparent 75%']) : { backgroundColor: color };

export function Image(props: ImageProps) {
  const themed = useThemeProps(Image, props);
  const { margins, background, rest } = resolveModifiers(themed);
  const {
    source: given,
    assetName,
    assetGroup,
    sourceTransformer,
    imageId: _,
    tintColor,
    cover,
    width,
    height,
    borderRadius,
    supportRTL,
    errorSource,
    loader,
    overlayType,
    overlayColor,
    style,
    children,
    onLoad,
    onError,
    ...native
  } = rest;

  const named = assetName ? (Assets.getAsset(assetName, assetGroup) as ImageSource | undefined) : given;
  const transformed = sourceTransformer ? sourceTransformer({ ...themed, source: named }) : named;
  const wanted = Array.isArray(transformed) ? transformed[0] : transformed;
  const key = typeof wanted === 'object' ? wanted.uri : wanted;
  const [outcome, setOutcome] = useState<{ key: unknown; failed: boolean }>();
  const settled = outcome?.key === key ? outcome : undefined;
  const hasFailed = settled?.failed ?? false;
  const source = hasFailed ? errorSource : wanted;

  useEffect(() => {
    if (!hasFailed) return;
    const regained = connectivity.addListener(({ isConnected }) => isConnected && setOutcome(undefined));
    return () => regained.remove();
  }, [hasFailed]);

  const {
    tintColor: styleTint,
    resizeMode,
    ...box
  } = StyleSheet.flatten<ImageStyle>([
    margins as ImageStyle,
    { width, height, borderRadius, backgroundColor: background },
    cover && { width: '100%' },
    supportRTL && Constants.isRTL && { transform: [{ scaleX: -1 }] },
    style,
  ]);
  const tint = styleTint ?? tintColor ?? undefined;
  const picture = (pictureStyle: ImageStyle) => (
    <NativeImage
      resizeMode={resizeMode}
      {...native}
      source={source}
      tintColor={tint}
      // In contrast themes, icons take this color. The theme replaces it with that of text unless `keepColors` applies.
      style={[pictureStyle, { color: tint } as ImageStyle]}
      onLoad={(event) => {
        // This is only the error picture.
        if (hasFailed) return;
        if (!settled) setOutcome({ key, failed: false });
        onLoad?.(event);
      }}
      onError={(event) => {
        if (!settled) setOutcome({ key, failed: true });
        onError?.(event);
      }}
    />
  );
  if (!children && !overlayType && !loader) return picture(box);

  // Without a size, bundled pictures keep their own.
  const natural = source ? NativeImage.resolveAssetSource(source) : undefined;
  return (
    <View style={{ width: natural?.width, height: natural?.height, overflow: 'hidden', ...(box as ViewStyle) }}>
      {picture(styles.picture)}
      {overlayType && (
        <View
          style={[StyleSheet.absoluteFill, keepColors, overlay(overlayType, overlayColor ?? 'rgba(0, 0, 0, 0.5)')]}
        />
      )}
      {loader && key !== undefined && !settled && <View style={styles.loader}>{loader}</View>}
      {children}
    </View>
  );
}
Image.displayName = 'Image';
Image.defaultProps = {} as Partial<ImageProps>;
Image.overlayTypes = { TOP: 'top', SOLID: 'solid' } as const;
Image.getSize = NativeImage.getSize;
Image.prefetch = NativeImage.prefetch;
Image.queryCache = NativeImage.queryCache;

const styles = StyleSheet.create({
  picture: { position: 'absolute', width: '100%', height: '100%' },
  loader: { ...StyleSheet.flatten(StyleSheet.absoluteFill), alignItems: 'center', justifyContent: 'center' },
});
