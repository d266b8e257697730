/*
 * Previews of the error screen and the error section, in the states that differ in text or button.
 * They share one simulated connection, which starts as connected and which `ConnectionSwitch` is
 * there to change.
 */
import { PreviewScreen } from '../../screenShell/PreviewScreen.tsx';
import { ConnectionSwitch, setConnected } from '../../screenShell/previewConnection.tsx';
import { ErrorSection } from '../ErrorSection/ErrorSection.tsx';
import { ErrorScreen, type ErrorScreenProps } from './ErrorScreen.tsx';

setConnected(true);

const Page = (props: ErrorScreenProps) => (
  <PreviewScreen height={400}>
    <ErrorScreen {...props} />
  </PreviewScreen>
);

/**
 * Rendered without the fixed-height frame that `Page` adds.
 */
export const Defaults = () => <ErrorScreen />;
export const Connection = ConnectionSwitch;
export const Failure = () => <Page />;
export const NoPermission = () => <Page errorType="no_permission" />;
export const CustomTexts = () => (
  <Page text="Time for an update" subtitle="This version no longer works." ctaText="Open the store" />
);
export const Section = () => <ErrorSection />;
