/*
 * Shows the collage with one to five pictures, and with more pictures than it has tiles for.
 */
import { View } from 'react-native';
import { examplePhotos } from '../Gallery/examplePhotos.ts';
import { GalleryPreview } from './GalleryPreview.tsx';

/**
 * A width of 320 makes the collage 158 high, which fits the box. Without `total`, no count is
 * drawn.
 */
const Preview = ({ count, total }: { count: number; total?: number }) => (
  <View style={{ height: 160 }}>
    <GalleryPreview containerWidth={320} mediaItems={examplePhotos(count)} totalItemsCount={total} />
  </View>
);

/** Fills the width of the screen. */
export const Defaults = () => (
  <View style={{ marginHorizontal: -16 }}>
    <GalleryPreview mediaItems={examplePhotos(5)} />
  </View>
);
export const One = () => <Preview count={1} />;
export const Two = () => <Preview count={2} />;
export const Three = () => <Preview count={3} />;
export const Four = () => <Preview count={4} />;
export const Five = () => <Preview count={5} />;
/**
 * The fifth tile shows "+4", for nine pictures minus the five shown.
 */
export const Nine = () => <Preview count={9} total={9} />;
