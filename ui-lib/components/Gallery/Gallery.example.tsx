/*
 * Shows the gallery in both layouts, filled with generated photos, with videos from two sources
 * and one without a thumbnail or URL, and with an item that the caller renders.
 */
import { Text, View } from '@vop/controls';
import clip from '../../../local-server/files/clip.webm?url';
import { examplePhotos } from './examplePhotos.ts';
import { Gallery, type GalleryProps } from './Gallery.tsx';
import type { GalleryItem, VideoSource } from './galleryItem.ts';

const [photo] = examplePhotos(1) as [GalleryItem];
/**
 * The URL is stored under `mp4` for a `VOP` video and under the source's own name otherwise, so
 * the outside video gets `urls: { YOUTUBE: … }`.
 */
const video = (id: string, source: VideoSource, url: string): GalleryItem => ({
  id,
  type: 'VIDEO',
  source,
  thumbnail: { url: photo.mediaUrl!, width: 600, height: 400 },
  resolutions: [{ width: 640, urls: { [source === 'VOP' ? 'mp4' : source]: url } }],
});
const videos = [
  video('own', 'VOP', clip),
  video('outside', 'YOUTUBE', 'https://www.youtube.com/watch?v=1'),
  { ...video('missing', 'VOP', ''), thumbnail: undefined, resolutions: undefined },
];

/**
 * The fixed height bounds the list, so it scrolls by itself and doesn't have to render all 200
 * photos.
 */
const Page = (props: GalleryProps) => (
  <View style={{ height: 420, marginHorizontal: -16 }}>
    <Gallery {...props} />
  </View>
);

export const Defaults = () => <Gallery mediaItems={examplePhotos(5)} />;
export const Masonry = () => <Page mediaItems={examplePhotos(200)} onMediaItemPress={() => {}} />;
export const Strip = () => <Page layout="STRIP" mediaItems={examplePhotos(5)} onMediaItemPress={() => {}} />;
export const VideosInList = () => (
  <Page layout="STRIP" mediaItems={videos} isItemPlayableInGalleryList={() => true} onOpenUrl={() => {}} />
);
/**
 * The quote may share its id with the first video, because the list keys its items by index.
 */
export const OtherVideosAndContent = () => (
  <Page
    mediaItems={[...videos, { id: 'own', type: 'QUOTE', width: 2, height: 1 }]}
    onMediaItemPress={() => {}}
    renderCustomMediaItem={() => <Text>The best bread in town</Text>}
    HeaderComponent={<Text heading>Gallery</Text>}
  />
);
