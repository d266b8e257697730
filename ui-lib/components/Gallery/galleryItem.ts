import { Constants } from '@vop/controls';
import { device } from '@vop/platform';
import { minBy } from 'es-toolkit';

export const MEDIA_TYPE = { PHOTO: 'PHOTO', VIDEO: 'VIDEO' } as const;
/** Where a video is hosted. "VOP" is our own media server. */
export const VIDEO_SOURCE = { VOP: 'VOP', YOUTUBE: 'YOUTUBE', VIMEO: 'VIMEO' } as const;
/** Two items per row, or one. */
export const GALLERY_LAYOUT = { MASONRY: 'MASONRY', STRIP: 'STRIP' } as const;

export type VideoSource = (typeof VIDEO_SOURCE)[keyof typeof VIDEO_SOURCE];
export type GalleryLayout = (typeof GALLERY_LAYOUT)[keyof typeof GALLERY_LAYOUT];

interface Size {
  width: number;
  height: number;
}

export interface GalleryItem {
  id: string | number;
  /** "PHOTO" or "VIDEO". Anything else is a custom item. */
  type: string;
  /** A photo's URL. */
  mediaUrl?: string;
  /** For photos and custom items. */
  width?: number;
  height?: number;
  /** A video's preview picture. */
  thumbnail?: Size & { url: string };
  source?: VideoSource;
  /** A video's URLs: under "mp4" for our own videos, otherwise under the source's name. */
  resolutions?: { width?: number; urls: Record<string, string | undefined> }[];
}

export type MediaSourceGenerator<Item extends GalleryItem = GalleryItem> = (item: Item, size: Size) => { uri?: string };

export const isVideo = (item: GalleryItem) => item.type === MEDIA_TYPE.VIDEO;
export const isPicture = (item: GalleryItem) => item.type === MEDIA_TYPE.PHOTO || isVideo(item);

/** The URL of an item's picture or preview. */
export function getMediaImageUrl(item: GalleryItem): string | undefined {
  if (isVideo(item)) return item.thumbnail?.url;
  return item.type === MEDIA_TYPE.PHOTO ? item.mediaUrl : undefined;
}

/** Width divided by height. Undefined if the item has no size. */
export function getImageAspectRatio(item: GalleryItem): number | undefined {
  const { width = 0, height = 0 } = (isVideo(item) ? item.thumbnail : item) ?? {};
  return width > 0 && height > 0 ? width / height : undefined;
}

/** An item's picture. `width` is in points and only matters to a `mediaSourceGenerator`. */
export function getMediaImageSource(
  item: GalleryItem,
  generator?: MediaSourceGenerator,
  width = Constants.windowWidth / 2,
): { uri?: string } {
  return generator ? generator(item, { width, height: 2 * width }) : { uri: getMediaImageUrl(item) };
}

/** For our own videos, the file that fits the screen best. For others, the video's page. */
export function getVideoURL({ source = VIDEO_SOURCE.VOP, resolutions = [] }: GalleryItem): string | undefined {
  if (source !== VIDEO_SOURCE.VOP) return resolutions[0]?.urls[source];
  const screen = Constants.windowWidth * device.pixelRatio;
  return minBy(resolutions, ({ width = 0 }) => Math.abs(width - screen))?.urls.mp4;
}
