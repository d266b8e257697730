import { Constants } from '@vop/controls';
import { device } from '@vop/platform';
import { minBy } from 'es-toolkit';

export const MEDIA_TYPE = { PHOTO: 'PHOTO', VIDEO: 'VIDEO' } as const;
/** Where a video is hosted; "VOP" is our own media service. */
export const VIDEO_SOURCE = { VOP: 'VOP', YOUTUBE: 'YOUTUBE', VIMEO: 'VIMEO' } as const;
/** Two items in a row, or one. */
export const GALLERY_LAYOUT = { MASONRY: 'MASONRY', STRIP: 'STRIP' } as const;

export type VideoSource = (typeof VIDEO_SOURCE)[keyof typeof VIDEO_SOURCE];
export type GalleryLayout = (typeof GALLERY_LAYOUT)[keyof typeof GALLERY_LAYOUT];

interface Size {
  width: number;
  height: number;
}

export interface GalleryItem {
  id: string | number;
  /** "PHOTO" or "VIDEO"; the host draws any other. */
  type: string;
  /** A photo's address. */
  mediaUrl?: string;
  /** Of a photo, and of what the host draws. */
  width?: number;
  height?: number;
  /** A video's picture. */
  thumbnail?: Size & { url: string };
  source?: VideoSource;
  /** A video's addresses: by "mp4" for our own, else by the name of the source. */
  resolutions?: { width?: number; urls: Record<string, string | undefined> }[];
}

export type MediaSourceGenerator<Item extends GalleryItem = GalleryItem> = (item: Item, size: Size) => { uri?: string };

export const isVideo = (item: GalleryItem) => item.type === MEDIA_TYPE.VIDEO;
export const isPicture = (item: GalleryItem) => item.type === MEDIA_TYPE.PHOTO || isVideo(item);

/** The address of the picture that stands for an item. */
export function getMediaImageUrl(item: GalleryItem): string | undefined {
  if (isVideo(item)) return item.thumbnail?.url;
  return item.type === MEDIA_TYPE.PHOTO ? item.mediaUrl : undefined;
}

/** Width by height; nothing where the item does not tell them. */
export function getImageAspectRatio(item: GalleryItem): number | undefined {
  const { width = 0, height = 0 } = (isVideo(item) ? item.thumbnail : item) ?? {};
  return width > 0 && height > 0 ? width / height : undefined;
}

/** The picture of an item, of a width in points if the host can make one. */
export function getMediaImageSource(
  item: GalleryItem,
  generator?: MediaSourceGenerator,
  width = Constants.windowWidth / 2,
): { uri?: string } {
  return generator ? generator(item, { width, height: 2 * width }) : { uri: getMediaImageUrl(item) };
}

/** What to play: of our own videos the one that suits the screen, else the page of the video. */
export function getVideoURL({ source = VIDEO_SOURCE.VOP, resolutions = [] }: GalleryItem): string | undefined {
  if (source !== VIDEO_SOURCE.VOP) return resolutions[0]?.urls[source];
  const screen = Constants.windowWidth * device.pixelRatio;
  return minBy(resolutions, ({ width = 0 }) => Math.abs(width - screen))?.urls.mp4;
}
