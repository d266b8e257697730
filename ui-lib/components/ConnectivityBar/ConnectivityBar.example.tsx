/*
 * Previews the offline bar in both themes, with a custom message, and at the bottom of a screen.
 * The stories share one simulated connection, set to offline on import so that the bars start
 * open.
 */
import { View } from '@vop/controls';
import { ConnectionSwitch, setConnected } from '../../screenShell/previewConnection.tsx';
import { ConnectivityBar } from './ConnectivityBar.tsx';

setConnected(false);

export const Connection = ConnectionSwitch;
export const Dark = () => <ConnectivityBar />;
export const Light = () => <ConnectivityBar useLightTheme />;
export const CustomMessage = () => <ConnectivityBar message="Your changes are kept until you are back online." />;
export const OnScreen = () => (
  <View style={{ height: 200, borderWidth: 1 }}>
    <View flex />
    <ConnectivityBar />
  </View>
);
