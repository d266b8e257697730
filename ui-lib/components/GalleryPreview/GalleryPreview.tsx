/*
 * Arranges up to five items with the first on the left and the others in rows on the right. The
 * number of items selects an arrangement from a table, and each tile's size follows from the
 * container's width by halving it once or twice. Pictures are drawn here, while other items are
 * left to the caller's render function.
 */
import { Colors, type ImageSource, Text } from '@vop/controls';
import type { ReactNode } from 'react';
import { Image, type ImageStyle, StyleSheet, View, type ViewStyle } from 'react-native';
import { uiI18n } from '../../strings/index.ts';
import { useScreenWidth } from '../../style/dimensions.ts';
import { createStyles } from '../../style/tokens.ts';
import { type GalleryItem, getMediaImageUrl, isPicture } from '../Gallery/galleryItem.ts';

/**
 * Must match the last index of `RIGHT_HALVES`, because the capped number of items is used to look
 * up the rows.
 */
const MAX_MEDIA_PREVIEW = 5;
const PHOTO_SEPARATOR_SIZE = 4;

/** Indices of the items in each row of the right half, by the number of items. Item 0 fills the left half. */
const RIGHT_HALVES: readonly (readonly (readonly number[])[])[] = [
  [],
  [],
  [[1]],
  [[1], [2]],
  [[1, 2], [3]],
  [
    [1, 2],
    [3, 4],
  ],
];

/**
 * Two halves and the gap between them add up to the full length: 400 gives 198, and 198 + 4 + 198
 * is 400.
 */
const half = (length: number) => length / 2 - PHOTO_SEPARATOR_SIZE / 2;

export interface GalleryPreviewProps {
  /** Only the first five are shown. */
  mediaItems: GalleryItem[];
  /** The size of the whole gallery. The last picture shows how many more there are. */
  totalItemsCount?: number;
  /** Defaults to the width of the screen. */
  containerWidth?: number;
  /**
   * Called during rendering for each picture tile, but not for custom items. If it returns
   * nothing, the item's own URL is used.
   */
  mediaSourceGenerator?(item: GalleryItem, size: { width: number; height: number }): ImageSource;
  /** Renders custom items. */
  renderCustomMediaItem?(item: GalleryItem, style: ViewStyle, cornerStyle: ViewStyle): ReactNode;
  testID?: string;
}

/** A collage of a gallery's first pictures, twice as wide as it is high. */
export function GalleryPreview(props: GalleryPreviewProps) {
  const { mediaItems, totalItemsCount = 0, mediaSourceGenerator, renderCustomMediaItem } = props;
  const screenWidth = useScreenWidth();
  // The hook above runs even if the caller gives a width, since React needs the same hooks on
  // every render.
  const { containerWidth = screenWidth } = props;
  const height = half(containerWidth);
  // Nine items are capped to 5, and no items give 0. Both have an entry in the table, so the
  // lookup can't fail.
  const rows = RIGHT_HALVES[Math.min(mediaItems.length, MAX_MEDIA_PREVIEW)]!;

  function renderTile(index: number, size: { width: number; height: number }) {
    const item = mediaItems[index]!;
    // A picture on its own has square corners. The rounding is only for tiles in a collage.
    const corners = mediaItems.length > 1 ? styles.corners : {};
    if (!isPicture(item)) return renderCustomMediaItem?.(item, { ...size, ...corners }, styles.corners);
    return (
      <Image
        accessibilityLabel={uiI18n.i18n('GALLERY_MEDIA_ITEM.INDEX.accessibility', { mediaIndex: index + 1 })}
        resizeMode="cover"
        source={mediaSourceGenerator?.(item, size) ?? { uri: getMediaImageUrl(item) }}
        style={[size, corners as ImageStyle]}
      />
    );
  }

  // Without rows on the right, item 0 takes the whole width. Otherwise it is a square. On the
  // right, a tile is halved in width if it shares its row, and in height if there are two rows.
  return (
    <View testID={props.testID} style={styles.collage}>
      {mediaItems.length > 0 && renderTile(0, { width: rows.length > 0 ? height : containerWidth, height })}
      <View style={styles.rightHalf}>
        {rows.map((row) => (
          <View key={row[0]} style={styles.row}>
            {row.map((index) => (
              <View key={index}>
                {renderTile(index, {
                  width: row.length > 1 ? half(height) : height,
                  height: rows.length > 1 ? half(height) : height,
                })}
                {index === MAX_MEDIA_PREVIEW - 1 && totalItemsCount > MAX_MEDIA_PREVIEW && (
                  <View style={styles.more}>
                    <Text white text80M>{`+${totalItemsCount - MAX_MEDIA_PREVIEW}`}</Text>
                  </View>
                )}
              </View>
            ))}
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = createStyles(() => ({
  collage: { flex: 1, flexDirection: 'row', gap: PHOTO_SEPARATOR_SIZE },
  rightHalf: { gap: PHOTO_SEPARATOR_SIZE },
  row: { flexDirection: 'row', gap: PHOTO_SEPARATOR_SIZE },
  corners: { borderRadius: 2 },
  more: {
    ...StyleSheet.flatten(StyleSheet.absoluteFill),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 2,
    backgroundColor: Colors.rgba(Colors.dark10, 0.6),
  },
}));
