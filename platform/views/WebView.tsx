import {
  type ReactElement,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { hasPage } from '../base/host.ts';
import { connectivity } from '../device/connectivity.ts';
import { controlInlineFrame } from './inlineFrame.ts';
import { addFrame, attributesOf, frameStyle, isPrerenderedPageLoaded } from './prerenderedFrame.ts';
import { controlFrame, type FrameController, type FrameProps } from './webFrame.ts';

export interface WebViewProps extends FrameProps {
  /** Called each time a page has become visible. */
  onLoad?(): void;
  /** Called when a page couldn't be loaded, because of the connection or the server. */
  onError?(): void;
  onMessage?(event: { nativeEvent: { data: string } }): void;
  /** Shown while a page that the app has opened is loading. */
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
  const controller = useRef<FrameController>(undefined);
  const latestProps = useEffectEvent(() => props);
  const inline = 'html' in source;
  const page = inline ? source.html : source.uri;

  useLayoutEffect(() => {
    const element = addFrame(box.current!, latestProps().source);
    frame.current = element;
    const control = inline ? controlInlineFrame : controlFrame;
    const created = control(element, {
      props: () => latestProps(),
      onOpening: () => setIsLoaded(false),
      onLoaded(loadedTitle) {
        setTitle(loadedTitle);
        setIsLoaded(true);
        setFailures(0);
        latestProps().onLoad?.();
      },
      onFailed() {
        setFailures((count) => count + 1);
        latestProps().onError?.();
      },
    });
    controller.current = created;
    return () => {
      created.dispose();
      element.remove();
    };
  }, [inline]);
  useEffect(() => {
    const onMessage = ({ source, data }: MessageEvent) => {
      if (source === frame.current?.contentWindow) latestProps().onMessage?.({ nativeEvent: { data } });
    };
    window.addEventListener('message', onMessage);
    return () => window.removeEventListener('message', onMessage);
  }, []);
  useEffect(() => controller.current?.open(page), [page]);
  useImperativeHandle(ref, () => ({ goBack: () => controller.current?.goBack() }), []);

  const canShowError = renderError !== undefined;
  const hasFailed = canShowError && failures > 0;
  // Tries again after every failure.
  useEffect(() => {
    if (!canShowError || !failures) return;
    const reload = () => controller.current?.reload();
    const subscription = connectivity.addListener(({ isConnected }) => isConnected && reload());
    // Also tries regularly, in case the problem was the server.
    const timer = setTimeout(reload, retryDelay);
    return () => {
      subscription.remove();
      clearTimeout(timer);
    };
  }, [canShowError, failures]);

  useLayoutEffect(() => {
    const name = title || (props.accessibilityLabel ?? '');
    Object.assign(frame.current!, { title: name, scrolling: scrollEnabled ? 'auto' : 'no', inert: hasFailed });
  });

  const tryAgain = () => {
    setFailures(0);
    controller.current?.reload();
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
