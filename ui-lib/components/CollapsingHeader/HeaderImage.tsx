import { Carousel, Colors, type ImageProps, type ImageSource } from '@vop/controls';
import { clamp } from 'es-toolkit';
import { StyleSheet } from 'react-native';
import { Image } from '../Image/Image.tsx';
import { Folding, MovingLayer } from './Folding.tsx';
import type { Geometry } from './geometry.ts';

export interface HeaderPictureProps {
  /** One picture, or several for a slide show. */
  headerImage?: ImageSource | ImageSource[];
  headerImageProps?: ImageProps;
  /** How long each picture of a slide show stays, in milliseconds. */
  transitionTime?: number;
}

interface HeaderImageProps extends HeaderPictureProps {
  geometry: Geometry;
  /** Shades the upper edge in this color, unless it is dark. */
  color?: string;
  testID?: string;
}

/** The picture behind the header. It fades out as the header collapses, and scrolls more slowly than the content. */
export function HeaderImage(props: HeaderImageProps) {
  const { headerImage, headerImageProps, transitionTime = 5000, geometry, color, testID } = props;
  const { collapsingHeight, stickyHeaderHeight, pictureHeight } = geometry;
  const sources = [headerImage ?? []].flat() as ImageSource[];
  if (sources.length === 0) return null;

  const pictures = sources.map((source, index) => (
    <Image
      // biome-ignore lint/suspicious/noArrayIndexKey: the same picture may appear twice.
      key={index}
      overlayType="top"
      overlayColor={Colors.isDark(color) ? undefined : color}
      {...headerImageProps}
      source={source}
      style={[{ width: '100%', height: pictureHeight }, headerImageProps?.style]}
    />
  ));
  const fadeEnd = 0.75 * collapsingHeight;
  const fadeStart = Math.min(stickyHeaderHeight, fadeEnd - 1);
  return (
    <MovingLayer testID={testID && `${testID}.headerImage`} pointerEvents="none" style={styles.layer}>
      <Folding
        foldedStyle={(folded) => ({
          opacity: 1 - clamp((folded - fadeStart) / (fadeEnd - fadeStart), 0, 1),
          transform: [{ translateY: (folded / collapsingHeight) * (collapsingHeight - 50) }],
        })}
      >
        {pictures.length > 1 ? (
          <Carousel loop autoplay autoplayInterval={transitionTime}>
            {pictures}
          </Carousel>
        ) : (
          pictures
        )}
      </Folding>
    </MovingLayer>
  );
}

const styles = StyleSheet.create({ layer: { justifyContent: 'flex-start', overflow: 'hidden' } });
