import { Constants, type ImageProps } from '@vop/controls';
import { useState } from 'react';
import { Image } from '../Image/Image.tsx';

export interface StateImageProps {
  imageSource: ImageProps['source'];
  imageTintColor?: string;
  imageStyle?: ImageProps['style'];
}

/** A picture in its own size, but never wider than the screen. It shrinks if the page has too little space. */
export function StateImage({ imageSource, imageTintColor, imageStyle }: StateImageProps) {
  const uri = imageSource && typeof imageSource === 'object' && 'uri' in imageSource ? imageSource.uri : undefined;
  const [size, setSize] = useState({ width: 0, height: 0 });

  function fit(naturalWidth: number, naturalHeight: number) {
    if (!naturalWidth) return;
    const width = Math.min(naturalWidth, Constants.screenWidth);
    setSize({ width, height: (width * naturalHeight) / naturalWidth });
  }

  return (
    <Image
      source={imageSource}
      tintColor={imageTintColor}
      onLoad={uri === undefined ? undefined : () => Image.getSize(uri, fit, () => {})}
      style={[
        { alignSelf: 'center', flexShrink: 1 },
        uri !== undefined && { ...size, resizeMode: 'contain' },
        imageStyle,
      ]}
    />
  );
}
StateImage.displayName = 'StateImage';
