import { type ComponentType, type ReactElement, useCallback, useMemo, useState } from 'react';
import { FlatList, StyleSheet, type ViewToken } from 'react-native';
import { GalleryCell, type GalleryCellHost } from './GalleryCell.tsx';
import { GALLERY_LAYOUT, type GalleryItem } from './galleryItem.ts';
import { VisibleItems } from './visibleItems.ts';

export interface GalleryProps extends GalleryCellHost {
  mediaItems?: GalleryItem[];
  onEndReached?(): void;
  /** Returns whether a video plays within the list. The others act like pictures. */
  isItemPlayableInGalleryList?(item: GalleryItem): boolean;
  isItemPressable?(item: GalleryItem): boolean;
  HeaderComponent?: ComponentType | ReactElement;
  FooterComponent?: ComponentType | ReactElement;
  testID?: string;
}

/** A scrolling list of photos, videos and custom items. */
export function Gallery(props: GalleryProps) {
  const [visible, setVisible] = useState<ReadonlySet<number | null>>();
  const onViewableItemsChanged = useCallback(
    ({ viewableItems }: { viewableItems: ViewToken[] }) => setVisible(new Set(viewableItems.map(({ index }) => index))),
    [],
  );

  const list = useMemo(() => {
    const { mediaItems = [], layout = GALLERY_LAYOUT.MASONRY, testID, HeaderComponent, FooterComponent } = props;
    const { onMediaItemPress, onOpenUrl, mediaSourceGenerator, renderCustomMediaItem } = props;
    const host = { layout, onMediaItemPress, onOpenUrl, mediaSourceGenerator, renderCustomMediaItem };
    return (
      <FlatList
        // A list can't change its number of columns, so a new layout needs a new list.
        key={layout}
        testID={testID}
        data={mediaItems}
        numColumns={layout === GALLERY_LAYOUT.MASONRY ? 2 : 1}
        keyExtractor={(_item, index) => String(index)}
        renderItem={({ item, index }) => (
          <GalleryCell
            {...host}
            item={item}
            index={index}
            isPressable={props.isItemPressable?.(item) ?? true}
            isPlayable={props.isItemPlayableInGalleryList?.(item) ?? false}
            testID={testID && `${testID}.media_item.${item.id}`}
          />
        )}
        onViewableItemsChanged={onViewableItemsChanged}
        onEndReached={props.onEndReached}
        ListHeaderComponent={HeaderComponent}
        ListFooterComponent={FooterComponent}
        contentContainerStyle={styles.content}
        // Renders one screen ahead, a few rows at a time, to keep scrolling smooth.
        windowSize={3}
        initialNumToRender={6}
        maxToRenderPerBatch={2}
      />
    );
  }, [props, onViewableItemsChanged]);

  return <VisibleItems value={visible}>{list}</VisibleItems>;
}

// Every cell adds 5 points after and below itself.
const styles = StyleSheet.create({ content: { paddingStart: 20, paddingEnd: 15, paddingBottom: 11 } });
