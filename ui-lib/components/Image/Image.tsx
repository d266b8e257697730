import { Image as ToolkitImage } from '@vop/controls';
import { ImageService } from '../../services/ImageService.ts';

/** The toolkit's image plus the sizes and modes that the media server supports. */
export const Image = Object.assign(ToolkitImage, {
  imageSizes: ImageService.SIZES,
  imageModes: ImageService.MODES,
});

type Size = number | { width?: number; height?: number };

/** Reads width and height from a `size` prop. Uses `fallback` for missing values. */
export function getImageSize(size?: Size, fallback = 100) {
  const { width = fallback, height = fallback } =
    typeof size === 'number' ? { width: size, height: size } : (size ?? {});
  return { width, height };
}
