import { type ReactElement, type Ref, useEffect, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { type FrameProps, watchFrame } from './webFrame.ts';

export interface WebViewProps extends FrameProps {
  /** Shown until the first page has loaded. */
  renderLoading?(): ReactElement;
  scrollEnabled?: boolean;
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

/** Shows web pages in a frame. It shares the browser's history with the app. */
export function WebView(props: WebViewProps) {
  const { source, renderLoading, scrollEnabled = true, style, ref } = props;
  /** Title of the page in view; undefined until the first one has loaded. */
  const [title, setTitle] = useState<string>();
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
    if (!frame.current) return;
    const watching = watchFrame(frame.current, () => newest.current, setTitle);
    view.current = watching;
    return () => watching.dispose();
  }, [inline]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: an equal source in a new record is no new page.
  useEffect(() => view.current?.load(source), [page]);
  useImperativeHandle(ref, () => ({ goBack: () => view.current?.goBack() }), []);

  return (
    <View style={[styles.box, style]}>
      <iframe
        key={inline ? 'inline' : 'page'}
        ref={frame}
        title={title ?? ''}
        sandbox={inline ? inlineRights : pageRights}
        allow="autoplay; fullscreen"
        scrolling={scrollEnabled ? undefined : 'no'}
        style={{ flex: 1, width: '100%', minHeight: 0, border: 0 }}
      />
      {renderLoading && title === undefined && <View style={StyleSheet.absoluteFill}>{renderLoading()}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1, overflow: 'hidden' },
});
