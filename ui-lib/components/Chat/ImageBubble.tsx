/*
 * Shows a picture in a frame of one of two fixed sizes, landscape or portrait. The orientation
 * comes from `imageSize` or from measuring the source, and the frame has a dark background until
 * the picture has loaded. When a sender's name must be shown, it gets a `MessageBubble` of its own
 * above the picture, and the two split the group position between them.
 */
import { Colors, Constants, type ImageSource } from '@vop/controls';
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type Image as NativeImage, View } from 'react-native';
import { uiI18n } from '../../strings/index.ts';
import { createStyles } from '../../style/tokens.ts';
import { Image } from '../Image/Image.tsx';
import { Bubble, type BubbleProps } from './Bubble.tsx';
import { ChatConstants } from './constants.ts';
import { MessageBubble, type SenderProps } from './MessageBubble.tsx';
import type { BubblePicture } from './vopBubble.tsx';

interface Size {
  width: number;
  height: number;
}

export interface ImageBubbleProps extends BubbleProps, SenderProps {
  ref?: Ref<BubblePicture>;
  source?: ImageSource;
  /** The picture's size, if the caller knows it. */
  imageSize?: Size;
}

const isPortrait = ({ width, height }: Size) => height > width;

/** Whether the frame is in portrait. Ignores later pictures, because a new size would move the conversation. */
function usePortraitFrame(source?: ImageSource, size: Size = { width: 0, height: 0 }) {
  // State without a setter keeps the first URI. Sources without a `uri` aren't measured and stay
  // in landscape.
  const [uri] = useState(typeof source === 'object' && 'uri' in source ? source.uri : undefined);
  // A known size of 3 by 6 starts in portrait. A missing size counts as 0 by 0 and starts in
  // landscape.
  const [hasPortraitFrame, setHasPortraitFrame] = useState(Boolean(uri) && size.width > 0 && isPortrait(size));
  useEffect(() => {
    if (!uri || hasPortraitFrame) return;
    // Cleared on cleanup, so that an answer arriving later is ignored.
    let isMounted = true;
    const measured = (width: number, height: number) => isMounted && setHasPortraitFrame(isPortrait({ width, height }));
    // A failure is ignored, which keeps the landscape frame.
    Image.getSize(uri, measured, () => {});
    return () => {
      isMounted = false;
    };
  }, [uri, hasPortraitFrame]);
  return hasPortraitFrame;
}

/** The group positions of the name and the picture if each has its own bubble. */
const SPLITS: Record<string, readonly [name: string, picture: string]> = {
  start: ['start', 'middle'],
  middle: ['middle', 'middle'],
  end: ['middle', 'end'],
};

export function ImageBubble({ ref, source, imageSize, ...props }: ImageBubbleProps) {
  const { name, nameColor, onNamePress, groupPosition = '' } = props;
  const { avatar, sentTime, showSentTime, style, position, bubbleShadow } = props;
  const hasPortraitFrame = usePortraitFrame(source, imageSize);
  const [isLoaded, setLoaded] = useState(false);
  const image = useRef<NativeImage>(null);
  const frame = useRef<View>(null);
  // React attaches the refs of the elements below before it runs this, so the handle can read them
  // on mount.
  useImperativeHandle(ref, () => ({ imageRef: image.current, imageContainerRef: frame.current }), []);

  // The `style` here replaces the one in the props; with a name, the caller's style goes to the
  // name's bubble. The dark background stays until `onLoad`.
  const renderPicture = (bubble: BubbleProps) => (
    <Bubble {...bubble} style={[!isLoaded && { backgroundColor: Colors.dark70 }, styles.clip]}>
      <View ref={frame} style={[styles.clip, hasPortraitFrame ? styles.portrait : styles.landscape]}>
        <Image
          ref={image}
          source={source}
          accessibilityLabel={uiI18n.i18n('MediaItem.PICTURE')}
          borderRadius={Constants.isAndroid ? ChatConstants.BUBBLE_BORDER_RADIUS : 0}
          style={styles.picture}
          onLoad={() => setLoaded(true)}
        />
      </View>
    </Bubble>
  );

  if (!name || !Bubble.isFirst(groupPosition)) return renderPicture(props);
  // "start" becomes "start" and "middle", so that the next message still joins on. A single
  // message, with an empty position, becomes "start" and "end".
  const [namePosition, picturePosition] = SPLITS[groupPosition] ?? ['start', 'end'];
  // The time goes to the name's bubble, hence "never" for the picture. Both can receive the
  // avatar, because the picture's position isn't first and so just leaves space for it.
  return (
    <View>
      <MessageBubble
        {...{ name, nameColor, onNamePress, avatar, sentTime, showSentTime, style, position, bubbleShadow }}
        groupPosition={namePosition}
      />
      {renderPicture({ ...props, groupPosition: picturePosition, showSentTime: 'never' })}
    </View>
  );
}

/**
 * The picture fills its frame, so its own dimensions don't affect the bubble's size.
 */
const styles = createStyles(() => ({
  clip: { overflow: 'hidden', flexGrow: 1 },
  picture: { width: '100%', height: '100%' },
  landscape: { width: ChatConstants.MAX_BUBBLE_WIDTH, height: ChatConstants.HORIZONTAL_IMAGE_HEIGHT },
  portrait: { width: ChatConstants.VERTICAL_IMAGE_WIDTH, height: ChatConstants.VERTICAL_IMAGE_HEIGHT },
}));
