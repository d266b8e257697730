import { Colors, View } from '@vop/controls';
import { ConnectionSwitch, setConnected } from '../../screenShell/previewConnection.tsx';
import { ErrorSection } from '../ErrorSection/ErrorSection.tsx';
import { ErrorScreen, type ErrorScreenProps } from './ErrorScreen.tsx';

setConnected(true);

const Page = (props: ErrorScreenProps) => (
  <View style={{ height: 400, borderWidth: 1, borderColor: Colors.grey60 }}>
    <ErrorScreen {...props} />
  </View>
);

export const Defaults = () => <ErrorScreen />;
export const Connection = ConnectionSwitch;
export const Failure = () => <Page />;
export const NoPermission = () => <Page errorType="no_permission" />;
export const OwnTexts = () => (
  <Page text="Time for an update" subtitle="This version no longer works." ctaText="Open the store" />
);
export const Section = () => <ErrorSection />;
