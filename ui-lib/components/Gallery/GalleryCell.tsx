/*
 * Decides what an item of the gallery looks like and which view reacts to a press. `GalleryCell`
 * sizes and labels the box, and `renderContent` fills it according to the item's kind. Both look
 * at `isPressable` and `isPlayable`, and must agree: either the whole cell takes the press or
 * something inside it does, so that one press isn't reported twice.
 */
import { Constants, TouchableOpacity } from '@vop/controls';
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { uiI18n } from '../../strings/index.ts';
import { GalleryPicture } from './GalleryPicture.tsx';
import { GalleryExternalVideo, GalleryVideoPlayer, GalleryVideoThumbnail } from './GalleryVideo.tsx';
import {
  GALLERY_LAYOUT,
  type GalleryItem,
  type GalleryLayout,
  getImageAspectRatio,
  isPicture,
  isVideo,
  type MediaSourceGenerator,
  VIDEO_SOURCE,
} from './galleryItem.ts';
import { useIsVisible } from './visibleItems.ts';

/** Props that a gallery passes to all of its cells. */
export interface GalleryCellHost {
  layout?: GalleryLayout;
  onMediaItemPress?(item: GalleryItem, index: number): void;
  /** Opens a video's page on YouTube or Vimeo. */
  onOpenUrl?(url: string): void;
  mediaSourceGenerator?: MediaSourceGenerator;
  renderCustomMediaItem?(item: GalleryItem, layout: GalleryLayout, isVisible: boolean): ReactNode;
}

export interface GalleryCellProps extends GalleryCellHost {
  item: GalleryItem;
  index: number;
  isPressable: boolean;
  /** The video plays within the list and handles its own presses. */
  isPlayable: boolean;
  testID?: string;
}

/** An item that the caller renders. */
function CustomItem({ item, index, layout = GALLERY_LAYOUT.MASONRY, renderCustomMediaItem }: GalleryCellProps) {
  // Counts as hidden until the list first reports its visible items, unlike the video player,
  // which assumes that it is visible.
  const isVisible = useIsVisible(index) ?? false;
  return renderCustomMediaItem?.(item, layout, isVisible);
}

function renderContent(cell: GalleryCellProps, press: () => void) {
  const { item, index, layout, isPressable, isPlayable, mediaSourceGenerator } = cell;
  const picture = { item, mediaSourceGenerator };
  // A component of its own, because `useIsVisible` is a hook and can't be called conditionally
  // from here.
  if (!isPicture(item)) return <CustomItem {...cell} />;
  if (!isVideo(item)) {
    // Only `STRIP` is compared, so an omitted layout counts as masonry, as it does in the cell's
    // style.
    const width = layout === GALLERY_LAYOUT.STRIP ? undefined : Constants.windowWidth / 4;
    return <GalleryPicture {...picture} width={width} />;
  }
  // A pressable cell already handles the press, so the button gets a handler only if the cell has
  // none.
  if (!isPlayable) return <GalleryVideoThumbnail {...picture} onPlayPress={isPressable ? undefined : press} />;
  if (item.source === VIDEO_SOURCE.VOP) return <GalleryVideoPlayer {...picture} index={index} />;
  return <GalleryExternalVideo {...picture} onOpenUrl={cell.onOpenUrl} />;
}

/**
 * Skips rendering while every prop is identical. A caller that passes a new `onMediaItemPress`
 * each time therefore renders all mounted cells again.
 */
export const GalleryCell = memo(function GalleryCell(cell: GalleryCellProps) {
  const { item, index, layout, isPressable, isPlayable, onMediaItemPress, testID } = cell;
  const press = () => onMediaItemPress?.(item, index);
  const box = {
    testID,
    accessibilityLabel: uiI18n.i18n('GALLERY_MEDIA_ITEM.INDEX.accessibility', { mediaIndex: index + 1 }),
    // Widths proportional to the aspect ratios give both pictures of a row the same height.
    style: [styles.cell, layout !== GALLERY_LAYOUT.STRIP && { flexBasis: 0, flexGrow: getImageAspectRatio(item) ?? 1 }],
    children: renderContent(cell, press),
  };
  if (isPressable && !isPlayable) return <TouchableOpacity {...box} role="button" onPress={press} />;
  // Screen readers treat an image as a single element and ignore what is inside. Videos and custom
  // items may contain controls, so they are groups.
  return <View {...box} role={isVideo(item) || !isPicture(item) ? 'group' : 'img'} />;
});

const styles = StyleSheet.create({ cell: { marginEnd: 5, marginBottom: 5 } });
