import { Constants } from '@vop/controls';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { WebView } from '../WebView/WebView.tsx';
import { getSource } from './webVideo.ts';

export interface WebVideoPlayerProps {
  /** Address of a player of YouTube or Vimeo. */
  url: string;
  style?: StyleProp<ViewStyle>;
}

/** Shows a video in the player of the service that it is from. */
export const WebVideoPlayer = ({ url, style }: WebVideoPlayerProps) => (
  <View style={style}>
    <WebView
      accessibilityLabel="Video player"
      contentMode="mobile"
      scrollEnabled={false}
      source={getSource(url)}
      // Some Android phones crash when a fully opaque page with a video leaves the screen.
      style={Constants.isAndroid && { opacity: 0.99 }}
    />
  </View>
);
