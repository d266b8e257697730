import { Constants, type ImageProps } from '@vop/controls';
import { useLayoutEffect, useState } from 'react';
import { Image } from '../Image/Image.tsx';

export interface StateImageProps {
  imageSource: ImageProps['source'];
  imageTintColor?: string;
  imageStyle?: ImageProps['style'];
}

const noSize = { width: 0, height: 0 };

/** The size of a remote picture, as soon as it is known. */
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
  const askAgain = () => {
    if (size === noSize) setAttempt(attempt + 1);
  };
  return { size, askAgain };
}

/** A picture as wide as it is, or as the screen; smaller where a page has no room for it. */
export function StateImage({ imageSource, imageTintColor, imageStyle }: StateImageProps) {
  const uri = imageSource && typeof imageSource === 'object' && 'uri' in imageSource ? imageSource.uri : undefined;
  const { size, askAgain } = useNaturalSize(uri);
  return (
    <Image
      source={imageSource}
      tintColor={imageTintColor}
      onLoad={uri === undefined ? undefined : askAgain}
      style={[
        { alignSelf: 'center', flexShrink: 1 },
        uri !== undefined && { ...size, resizeMode: 'contain' },
        imageStyle,
      ]}
    />
  );
}
StateImage.displayName = 'StateImage';
