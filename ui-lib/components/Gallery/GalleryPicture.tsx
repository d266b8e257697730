import { Colors } from '@vop/controls';
import type { ReactNode } from 'react';
import { Image, View } from 'react-native';
import { createStyles } from '../../style/tokens.ts';
import {
  type GalleryItem,
  getImageAspectRatio,
  getMediaImageSource,
  type MediaSourceGenerator,
} from './galleryItem.ts';

interface GalleryPictureProps {
  item: GalleryItem;
  mediaSourceGenerator?: MediaSourceGenerator;
  /** In points. */
  width?: number;
  /** Drawn on top of the picture. */
  children?: ReactNode;
}

/** An item's picture, as wide as its cell. Renders nothing if the item has none. */
export function GalleryPicture({ item, mediaSourceGenerator, width, children }: GalleryPictureProps) {
  const { uri } = getMediaImageSource(item, mediaSourceGenerator, width);
  if (!uri) return null;
  const picture = <Image source={{ uri }} style={[styles.picture, { aspectRatio: getImageAspectRatio(item) }]} />;
  if (!children) return picture;
  return (
    <View>
      {picture}
      {children}
    </View>
  );
}

const styles = createStyles(() => ({ picture: { width: '100%', backgroundColor: Colors.grey70 } }));
