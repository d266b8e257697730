import { View } from '@vop/controls';
import type { ImageStyle, StyleProp, ViewStyle } from 'react-native';
import { Image } from '../Image/Image.tsx';
import { Video } from './Video.tsx';

export interface VopMediaProps {
  mediaType: 'picture' | 'video';
  /** The picture, or the first frame of the video. */
  imageId: string;
  /** The video's address, or its id. */
  url: string;
  style?: StyleProp<ViewStyle>;
}

/** A picture or a video of the media service. */
export const VopMedia = ({ mediaType, imageId, url, style }: VopMediaProps) => (
  <View>
    {mediaType === 'video' ? (
      <Video firstFrameImageId={imageId} videoUrl={url} style={style} />
    ) : (
      <Image imageId={imageId} style={style as StyleProp<ImageStyle>} />
    )}
  </View>
);
