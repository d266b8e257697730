import type { ImageSourcePropType } from 'react-native';
import { serviceHosts } from './serviceHosts.ts';

const SIZES = { SMALL: 100, MEDIUM: 400, LARGE: 1200 } as const;
const MODES = { FILL: 'fill', FIT: 'fit' } as const;

interface ImageProps {
  source?: ImageSourcePropType | null;
  /** Id of a picture of the media service, used without a source. */
  imageId?: string;
  size?: number | { width?: number; height?: number };
  width?: number | string;
  height?: number | string;
  mode?: (typeof MODES)[keyof typeof MODES];
}

const addressOf = (source: ImageProps['source']): string | undefined => {
  const first = Array.isArray(source) ? source[0] : source;
  return typeof first === 'object' ? first?.uri : undefined;
};

const isSourceEmpty = (source: ImageProps['source']): boolean => typeof source !== 'number' && !addressOf(source);

export const ImageService = {
  SIZES,
  MODES,
  isSourceEmpty,
  /** The picture to load for an image's properties. */
  getImageSource(props: ImageProps): ImageSourcePropType | undefined {
    const { source, imageId, size, width, height, mode = MODES.FILL } = props;
    if (!imageId || !isSourceEmpty(source)) return source ?? undefined;
    const box = typeof size === 'number' ? { width: size, height: size } : { width, height, ...size };
    const query = new URLSearchParams({ mode });
    for (const [side, points] of Object.entries(box)) {
      if (typeof points === 'number') query.set(side, String(Math.round(points)));
    }
    return { uri: `${serviceHosts.media}/images/${encodeURIComponent(imageId)}?${query}` };
  },
  /** In lower case; empty for packaged pictures and addresses without one. */
  getImageFileExtension({ source }: Pick<ImageProps, 'source'>): string {
    const [path = ''] = addressOf(source)?.split(/[?#]/) ?? [];
    return /\.([^./]+)$/.exec(path)?.[1]?.toLowerCase() ?? '';
  },
};
