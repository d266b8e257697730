/*
 * Works out which picture a component should load. A usable `source` wins; otherwise `imageId` is
 * turned into a media server URL that asks for the wanted size and mode.
 */
import type { ImageSourcePropType } from 'react-native';
import { serviceHosts } from './serviceHosts.ts';

const SIZES = { SMALL: 100, MEDIUM: 400, LARGE: 1200 } as const;
const MODES = { FILL: 'fill', FIT: 'fit' } as const;

interface ImageProps {
  source?: ImageSourcePropType | null;
  /** The id of a picture on the media server. Only used if there is no `source`. */
  imageId?: string;
  size?: number | { width?: number; height?: number };
  width?: number | string;
  height?: number | string;
  mode?: (typeof MODES)[keyof typeof MODES];
}

/**
 * For a list of sources, only the first entry counts. Numbers have no URI.
 */
const uriOf = (source: ImageProps['source']): string | undefined => {
  const first = Array.isArray(source) ? source[0] : source;
  return typeof first === 'object' ? first?.uri : undefined;
};

/**
 * A number stands for a bundled picture, so it is never empty, not even 0.
 */
const isSourceEmpty = (source: ImageProps['source']): boolean => typeof source !== 'number' && !uriOf(source);

export const ImageService = {
  SIZES,
  MODES,
  isSourceEmpty,
  getImageSource(props: ImageProps): ImageSourcePropType | undefined {
    const { source, imageId, size, width, height, mode = MODES.FILL } = props;
    if (!imageId || !isSourceEmpty(source)) return source ?? undefined;
    // `size` overrides `width` and `height`: a width of 50 with a `size` of `{ width: 80 }` gives
    // 80.
    const box = typeof size === 'number' ? { width: size, height: size } : { width, height, ...size };
    const query = new URLSearchParams({ mode });
    // Sizes such as '100%' are left out of the URL, and 99.6 becomes 100.
    for (const [side, points] of Object.entries(box)) {
      if (typeof points === 'number') query.set(side, String(Math.round(points)));
    }
    return { uri: `${serviceHosts.media}/images/${encodeURIComponent(imageId)}?${query}` };
  },
  /** Returns it in lower case, or an empty string for bundled pictures and URLs without an extension. */
  getImageFileExtension({ source }: Pick<ImageProps, 'source'>): string {
    // Cuts off query and hash first: 'a/photo.PNG?v=1.2' gives 'png', not '2'.
    const [path = ''] = uriOf(source)?.split(/[?#]/) ?? [];
    return /\.([^./]+)$/.exec(path)?.[1]?.toLowerCase() ?? '';
  },
};
