import { Constants, type ImageProps } from '@vop/controls';
import { useEffect, useState } from 'react';
import { Image } from '../Image/Image.tsx';

export interface StateImageProps {
  imageSource: ImageProps['source'];
  imageTintColor?: string;
  imageStyle?: ImageProps['style'];
  /** Shown while the picture loads. Needs a size in `imageStyle`. */
  imageLoader?: ImageProps['loader'];
}

/** A picture in its own size, but never wider than the screen. It shrinks if the page has too little space. */
export function StateImage({ imageSource, imageTintColor, imageStyle, imageLoader }: StateImageProps) {
  const uri = imageSource && typeof imageSource === 'object' && 'uri' in imageSource ? imageSource.uri : undefined;
  const [loadedUri, setLoadedUri] = useState<string>();
  const [size, setSize] = useState({ width: 0, height: 0 });

  useEffect(() => {
    if (uri === undefined || uri !== loadedUri) return;
    let isCurrent = true;
    function fit(naturalWidth: number, naturalHeight: number) {
      if (!isCurrent || !naturalWidth) return;
      const width = Math.min(naturalWidth, Constants.screenWidth);
      setSize({ width, height: (width * naturalHeight) / naturalWidth });
    }
    Image.getSize(uri, fit, () => {});
    return () => {
      isCurrent = false;
    };
  }, [uri, loadedUri]);

  return (
    <Image
      source={imageSource}
      tintColor={imageTintColor}
      loader={imageLoader}
      onLoad={() => setLoadedUri(uri)}
      style={[
        { alignSelf: 'center', flexShrink: 1 },
        uri !== undefined && { ...size, resizeMode: 'contain' },
        imageStyle,
      ]}
    />
  );
}
StateImage.displayName = 'StateImage';
