import { Image as ToolkitImage } from '@vop/controls';
import { ImageService } from '../../services/ImageService.ts';

/** The toolkit's image, with the sizes and modes in which the media service gives pictures. */
export const Image = Object.assign(ToolkitImage, {
  imageSizes: ImageService.SIZES,
  imageModes: ImageService.MODES,
});

type Size = number | { width?: number; height?: number };

/** Width and height out of a size property; what it leaves open is `fallback`. */
export function getImageSize(size?: Size, fallback = 100) {
  const { width = fallback, height = fallback } =
    typeof size === 'number' ? { width: size, height: size } : (size ?? {});
  return { width, height };
}
