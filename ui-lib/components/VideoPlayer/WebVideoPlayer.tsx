import { Constants } from '@vop/controls';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { uiI18n } from '../../strings/index.ts';
import { WebView } from '../WebView/WebView.tsx';
import { getSource } from './webVideo.ts';

export interface WebVideoPlayerProps {
  /** The URL of a YouTube or Vimeo player. */
  url: string;
  style?: StyleProp<ViewStyle>;
}

export const WebVideoPlayer = ({ url, style }: WebVideoPlayerProps) => (
  <View style={style}>
    <WebView
      accessibilityLabel={uiI18n.i18n('Video.PLAYER')}
      contentMode="mobile"
      scrollEnabled={false}
      source={getSource(url)}
      // Some Android phones crash when a fully opaque web view with a video closes.
      style={Constants.isAndroid && { opacity: 0.99 }}
    />
  </View>
);
