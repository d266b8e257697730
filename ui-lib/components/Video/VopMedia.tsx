import { View } from '@vop/controls';
import type { ImageStyle, StyleProp, ViewStyle } from 'react-native';
import { Image } from '../Image/Image.tsx';
import { Video } from './Video.tsx';

export interface VopMediaProps {
  mediaType: 'picture' | 'video';
  /** The id of the picture or of the video's first frame. */
  imageId: string;
  /** The video's URL or id. */
  url: string;
  style?: StyleProp<ViewStyle>;
}

/** A picture or video from the media server. */
export const VopMedia = ({ mediaType, imageId, url, style }: VopMediaProps) => (
  <View>
    {mediaType === 'video' ? (
      <Video firstFrameImageId={imageId} videoUrl={url} style={style} />
    ) : (
      <Image imageId={imageId} style={style as StyleProp<ImageStyle>} />
    )}
  </View>
);
