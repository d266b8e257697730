import { type ReactElement, type Ref, useEffect, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { hasPage } from '../base/host.ts';
import { connectivity } from '../device/connectivity.ts';
import { attributesOf, frameStyle, isPageDrawn, openFrame } from './drawnFrame.ts';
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

/** Until a page that could not be loaded is tried again, in milliseconds. */
const pause = 15_000;

/** Shows web pages in a frame. It shares the browser's history with the app. */
export function WebView(props: WebViewProps) {
  const { source, renderLoading, renderError, scrollEnabled = true, style, ref } = props;
  const [isLoaded, setIsLoaded] = useState(() => !hasPage() || isPageDrawn(source));
  /** In a row. */
  const [failures, setFailures] = useState(0);
  const [title, setTitle] = useState('');
  const box = useRef<HTMLDivElement>(null);
  const frame = useRef<HTMLIFrameElement>(null);
  const view = useRef<ReturnType<typeof watchFrame>>(undefined);
  const newest = useRef(props);
  const inline = 'html' in source;
  const page = inline ? source.html : source.uri;

  useLayoutEffect(() => {
    newest.current = props;
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: `inline` makes a new frame.
  useLayoutEffect(() => {
    const element = openFrame(box.current!, source);
    frame.current = element;
    const watching = watchFrame(element, {
      props: () => newest.current,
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
    return () => {
      watching.dispose();
      element.remove();
    };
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

  useLayoutEffect(() => {
    const name = title || (props.accessibilityLabel ?? '');
    Object.assign(frame.current!, { title: name, scrolling: scrollEnabled ? 'auto' : 'no', inert: hasGivenUp });
  });

  const tryAgain = () => {
    setFailures(0);
    view.current?.reload();
  };

  return (
    <View style={[styles.box, style]}>
      <div ref={box} style={{ display: 'flex', flex: 1, minHeight: 0 }}>
        {!hasPage() && 'uri' in source && <iframe {...attributesOf(source)} src={source.uri} style={frameStyle} />}
      </div>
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
