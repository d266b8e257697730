import { type ReactElement, type Ref, useEffect, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { hasPage } from '../base/host.ts';
import { connectivity } from '../device/connectivity.ts';
import { watchInlineFrame } from './inlineFrame.ts';
import { attributesOf, frameStyle, isPrerenderedPageLoaded, openFrame } from './prerenderedFrame.ts';
import { type FrameProps, type WebFrame, watchFrame } from './webFrame.ts';

export interface WebViewProps extends FrameProps {
  /** Called when the first page is visible. */
  onLoad?(): void;
  /** Called when a page couldn't be loaded, because of the connection or the server. */
  onError?(): void;
  onMessage?(event: { nativeEvent: { data: string } }): void;
  /** Shown until the first page is visible. */
  renderLoading?(): ReactElement;
  scrollEnabled?: boolean;
  /** The frame's name if the page's title is unknown, as it is for other origins. */
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<WebViewHandle>;

  // Only used on phones. Iframes don't support these.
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

/** The delay before a failed page is loaded again, in milliseconds. */
const retryDelay = 15_000;

/** Shows web pages in an iframe, which shares the browser's history with the app. */
export function WebView(props: WebViewProps) {
  const { source, renderLoading, renderError, scrollEnabled = true, style, ref } = props;
  const [isLoaded, setIsLoaded] = useState(() => !hasPage() || isPrerenderedPageLoaded(source));
  /** Consecutive failures. */
  const [failures, setFailures] = useState(0);
  const [title, setTitle] = useState('');
  const box = useRef<HTMLDivElement>(null);
  const frame = useRef<HTMLIFrameElement>(null);
  const view = useRef<WebFrame>(undefined);
  const latest = useRef(props);
  const inline = 'html' in source;
  const page = inline ? source.html : source.uri;

  useLayoutEffect(() => {
    latest.current = props;
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a change of `inline` needs a new iframe.
  useLayoutEffect(() => {
    const element = openFrame(box.current!, source);
    frame.current = element;
    const watch = inline ? watchInlineFrame : watchFrame;
    const watching = watch(element, {
      props: () => latest.current,
      onOpening: () => setIsLoaded(false),
      onLoaded(loadedTitle) {
        setTitle(loadedTitle);
        setIsLoaded(true);
        setFailures(0);
        latest.current.onLoad?.();
      },
      onFailed() {
        setFailures((count) => count + 1);
        latest.current.onError?.();
      },
    });
    view.current = watching;
    return () => {
      watching.dispose();
      element.remove();
    };
  }, [inline]);
  useEffect(() => {
    const onMessage = ({ source, data }: MessageEvent) => {
      if (source === frame.current?.contentWindow) latest.current.onMessage?.({ nativeEvent: { data } });
    };
    window.addEventListener('message', onMessage);
    return () => window.removeEventListener('message', onMessage);
  }, []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new object with the same source isn't a new page.
  useEffect(() => view.current?.load(source), [page]);
  useImperativeHandle(ref, () => ({ goBack: () => view.current?.goBack() }), []);

  const hasFailed = failures > 0 && renderError !== undefined;
  // biome-ignore lint/correctness/useExhaustiveDependencies: tries again after every failure.
  useEffect(() => {
    if (!hasFailed) return;
    const reload = () => view.current?.reload();
    const subscription = connectivity.addListener(({ isConnected }) => isConnected && reload());
    // Also tries regularly, in case the problem was the server.
    const timer = setTimeout(reload, retryDelay);
    return () => {
      subscription.remove();
      clearTimeout(timer);
    };
  }, [hasFailed, failures]);

  useLayoutEffect(() => {
    const name = title || (props.accessibilityLabel ?? '');
    Object.assign(frame.current!, { title: name, scrolling: scrollEnabled ? 'auto' : 'no', inert: hasFailed });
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
      {!isLoaded && !hasFailed && renderLoading && <View style={styles.cover}>{renderLoading()}</View>}
      {hasFailed && <View style={styles.cover}>{renderError(tryAgain)}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1, overflow: 'hidden' },
  // Opaque, because the browser's own error page may be below.
  cover: { ...StyleSheet.absoluteFill, backgroundColor: '#ffffff' },
});
