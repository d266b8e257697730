/*
 * Supplies default loading and error views for the platform's web view. The caller's props are
 * spread last, so their own `renderLoading` or `renderError` wins. After a failure, the retry
 * function from the platform becomes the button's press handler.
 */
import { Assets, View } from '@vop/controls';
import { WebView as PhoneWebView, type WebViewProps } from '@vop/platform';
import { type ConnectionProps, withConnectionState } from '../../services/withConnectionState.tsx';
import { uiI18n } from '../../strings/index.ts';
import { useOrientation } from '../../style/dimensions.ts';
import { Loader } from '../Loader/Loader.tsx';
import { StateScreen } from '../StateScreen/StateScreen.tsx';

const { i18n } = uiI18n;

/**
 * Has to be a component: the wrapper supplies `isConnected`, and the orientation hook can't run in
 * a plain render callback.
 */
const FailedPage = withConnectionState(({ isConnected, onPress }: ConnectionProps & { onPress(): void }) => (
  <StateScreen
    // In landscape there is no space for it above the button.
    imageSource={useOrientation() === 'portrait' ? Assets.illustrations.cloud : undefined}
    title={i18n(isConnected ? 'WebView.FAILED_TITLE' : 'WebView.OFFLINE_TITLE')}
    subtitle={i18n(isConnected ? 'WebView.FAILED_SUBTITLE' : 'WebView.OFFLINE_SUBTITLE')}
    mainCta={{ label: i18n('WebView.TRY_AGAIN'), onPress }}
  />
));

/**
 * Created once and shared by all web views, as nothing in it varies.
 */
const loading = (
  <View flex center>
    <Loader size={Loader.sizes.MEDIUM} />
  </View>
);

/** The phone's web view plus a loading indicator and an error message. */
export const WebView = (props: WebViewProps) => (
  <PhoneWebView
    renderLoading={() => loading}
    renderError={(tryAgain) => <FailedPage onPress={tryAgain} />}
    {...props}
  />
);
