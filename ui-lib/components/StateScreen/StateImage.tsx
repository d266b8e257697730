import { Constants, type ImageProps } from '@vop/controls';
import { useLayoutEffect, useState } from 'react';
import { Image } from '../Image/Image.tsx';

export interface StateImageProps {
  imageSource: ImageProps['source'];
  imageTintColor?: string;
  imageStyle?: ImageProps['style'];
}

const noSize = { width: 0, height: 0 };

/** Returns the size of a remote picture, or 0 until it is known. */
function useNaturalSize(uri: string | undefined) {
  const [size, setSize] = useState(noSize);
  const [attempt, setAttempt] = useState(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: `attempt` repeats the request.
  useLayoutEffect(() => {
    if (!uri) return;
    let isCurrent = true;
    const fit = (naturalWidth: number, naturalHeight: number) => {
      if (!isCurrent || !naturalWidth) return;
      const width = Math.min(naturalWidth, Constants.screenWidth);
      setSize({ width, height: (width * naturalHeight) / naturalWidth });
    };
    Image.getSize(uri, fit, () => {});
    return () => {
      isCurrent = false;
    };
  }, [uri, attempt]);

  /** Called when the picture has loaded. The first request may have failed without a connection. */
  const retry = () => {
    if (size === noSize) setAttempt(attempt + 1);
  };
  return { size, retry };
}

/** A picture in its own size, but never wider than the screen. It shrinks if the page has too little space. */
export function StateImage({ imageSource, imageTintColor, imageStyle }: StateImageProps) {
  const uri = imageSource && typeof imageSource === 'object' && 'uri' in imageSource ? imageSource.uri : undefined;
  const { size, retry } = useNaturalSize(uri);
  return (
    <Image
      source={imageSource}
      tintColor={imageTintColor}
      onLoad={uri === undefined ? undefined : retry}
      style={[
        { alignSelf: 'center', flexShrink: 1 },
        uri !== undefined && { ...size, resizeMode: 'contain' },
        imageStyle,
      ]}
    />
  );
}
StateImage.displayName = 'StateImage';
