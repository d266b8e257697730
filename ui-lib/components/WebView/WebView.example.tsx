/*
 * Shows the web view's error page in a frame of fixed height, using the texts for a working
 * connection.
 */
import { Colors, View } from '@vop/controls';
import '../../preview.ts';
import { setConnected } from '../../screenShell/previewConnection.tsx';
import { WebView } from './WebView.tsx';

setConnected(true);

/** A URL that no browser can open. */
export const Failure = () => (
  <View style={{ height: 400, borderWidth: 1, borderColor: Colors.grey60 }}>
    <WebView source={{ uri: 'http://' }} />
  </View>
);
