import {
  type ReactElement,
  type Ref,
  useContext,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { connectivity } from '../device/connectivity.ts';
import { device } from '../device/device.ts';
import { CoveredContext } from '../screens/CoveredContext.ts';
import { type FrameProps, watchFrame } from './webFrame.ts';

export interface WebViewProps extends FrameProps {
  /** The first page can be seen. */
  onLoad?(): void;
  /** A page could not be loaded: no connection, no answer, or a failure of the server. */
  onError?(): void;
  /** Shown until the first page can be seen. */
  renderLoading?(): ReactElement;
  scrollEnabled?: boolean;
  /** Names the frame where its page tells no title, as those of other origins. */
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<WebViewHandle>;

  // Only for a phone shell: a frame cannot honour them.
  userAgent?: string;
  javaScriptEnabled?: boolean;
  javaScriptCanOpenWindowsAutomatically?: boolean;
  setSupportMultipleWindows?: boolean;
  allowsBackForwardNavigationGestures?: boolean;
  contentMode?: 'mobile';
}

export interface WebViewHandle {
  goBack(): void;
}

// For pages of the app's own origin. They may do most things, but not replace the app itself.
const pageRights = 'allow-scripts allow-same-origin allow-forms allow-popups allow-downloads';
// For HTML that may come from anywhere: its scripts must not reach the app's cookies and storage.
const inlineRights = 'allow-scripts';

/** Until a page that could not be loaded is tried again, in milliseconds. */
const pause = 15_000;

/** Shows web pages in a frame. It shares the browser's history with the app. */
export function WebView(props: WebViewProps) {
  const { source, renderLoading, renderError, scrollEnabled = true, style, ref } = props;
  const [isLoaded, setIsLoaded] = useState(false);
  /** In a row. */
  const [failures, setFailures] = useState(0);
  const [title, setTitle] = useState('');
  const frame = useRef<HTMLIFrameElement>(null);
  const view = useRef<ReturnType<typeof watchFrame>>(undefined);
  const newest = useRef(props);
  const isCovered = useRef(false);
  const inline = 'html' in source;
  const page = inline ? source.html : source.uri;

  isCovered.current = useContext(CoveredContext);
  useLayoutEffect(() => {
    newest.current = props;
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: `inline` makes a new frame.
  useLayoutEffect(() => {
    if (!frame.current) return;
    const watching = watchFrame(frame.current, {
      props: () => newest.current,
      isCovered: () => isCovered.current,
      onOpening: () => setIsLoaded(false),
      onLoaded(loadedTitle) {
        setTitle(loadedTitle);
        setIsLoaded(true);
        setFailures(0);
        newest.current.onLoad?.();
      },
      onFailed() {
        setFailures((count) => count + 1);
        newest.current.onError?.();
      },
    });
    view.current = watching;
    return () => watching.dispose();
  }, [inline]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: an equal source in a new record is no new page.
  useEffect(() => view.current?.load(source), [page]);
  useImperativeHandle(ref, () => ({ goBack: () => view.current?.goBack() }), []);

  const hasGivenUp = failures > 0 && renderError !== undefined;
  // biome-ignore lint/correctness/useExhaustiveDependencies: after each failure the page is tried once more.
  useEffect(() => {
    if (!hasGivenUp) return;
    const reload = () => view.current?.reload();
    const subscription = connectivity.addListener(({ isConnected }) => isConnected && reload());
    // A server can be back as well, of which the phone knows nothing.
    const timer = setTimeout(reload, pause);
    return () => {
      subscription.remove();
      clearTimeout(timer);
    };
  }, [hasGivenUp, failures]);

  const tryAgain = () => {
    setFailures(0);
    view.current?.reload();
  };

  return (
    <View style={[styles.box, style]}>
      <iframe
        key={inline ? 'inline' : 'page'}
        ref={frame}
        title={title || (props.accessibilityLabel ?? '')}
        // For pages of the app's own origin: the browser tells them its own language, not the phone's.
        lang={device.locale}
        sandbox={inline ? inlineRights : pageRights}
        allow="autoplay; fullscreen"
        scrolling={scrollEnabled ? undefined : 'no'}
        inert={hasGivenUp}
        style={{ flex: 1, width: '100%', minHeight: 0, border: 0 }}
      />
      {!isLoaded && !hasGivenUp && renderLoading && <View style={styles.cover}>{renderLoading()}</View>}
      {hasGivenUp && <View style={styles.cover}>{renderError(tryAgain)}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1, overflow: 'hidden' },
  // Opaque, since the browser's own error page may lie beneath.
  cover: { ...StyleSheet.absoluteFill, backgroundColor: '#ffffff' },
});
