/*
 * Repeats a placeholder as often as asked and swaps it for content when that is ready.
 * `SkeletonViewView` makes the copies, `One` decides whether a copy can ever be replaced, and
 * `Fading` animates those that can. Each copy keeps its own opacity and state, but only the first
 * brings in the content; the others fade to nothing.
 */
import { asBaseComponent } from '@vop/controls';
import { range } from 'es-toolkit';
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { contentTypes, Placeholder, type PlaceholderProps, sizes, templates } from './Placeholder.tsx';

export interface SkeletonViewProps extends PlaceholderProps {
  /** Set it to true once the content is ready: the placeholder then fades out. */
  showContent?: boolean;
  renderContent?(props: SkeletonViewProps): ReactNode;
  /** @deprecated Use `renderContent`. */
  children?: ReactNode;
  /** Repeats the placeholder this many times. */
  times?: number;
  timesKey?: string;
}

const FADE = { duration: 400, easing: Easing.ease, useNativeDriver: false };

/** Shows the placeholder until it has faded out, then the content. */
function Fading({ showContent, renderContent, children, ...props }: SkeletonViewProps) {
  // Content that is ready from the start is shown at once. Later this only goes from true to
  // false.
  const [isWaiting, setWaiting] = useState(!showContent);
  // Created once and starting at 0, so the placeholder fades in first.
  const [opacity] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const fade = Animated.timing(opacity, { toValue: showContent ? 0 : 1, ...FADE });
    fade.start(({ finished }) => {
      // A stopped fade also calls back, with `finished` false. If `showContent` turns false
      // halfway, the placeholder thus stays and fades in again.
      if (finished && showContent) setWaiting(false);
    });
    return () => fade.stop();
  }, [showContent, opacity]);

  if (!isWaiting) return renderContent ? renderContent(props) : children;
  return (
    <Animated.View pointerEvents="none" style={{ opacity }}>
      <Placeholder {...props} />
    </Animated.View>
  );
}

function One(props: SkeletonViewProps) {
  const { showContent, renderContent, children } = props;
  // Without `showContent` the placeholder stays for good, even if there is content to render.
  return showContent !== undefined && (renderContent || children) ? <Fading {...props} /> : <Placeholder {...props} />;
}

/**
 * A function and not undefined, so that `One` still picks `Fading` for the other copies, and
 * `children` aren't rendered once per copy.
 */
const renderNothing = () => null;

function SkeletonViewView({ times = 0, timesKey, showLastSeparator, ...props }: SkeletonViewProps) {
  const { hideSeparator, renderContent, children, testID } = props;
  // An effect event, so the effect can run just once, on mount, without listing `children` as a
  // dependency.
  const warn = useEffectEvent(() => {
    if (!children) return;
    console.error(
      "Please stop passing 'children' to SkeletonView and start passing 'renderContent' instead. It is safer in error prevention.",
    );
  });
  useEffect(() => warn(), []);

  // Zero or less means one placeholder, whose test ID gets no index.
  if (times <= 0) return <One {...props} />;
  const showsLastSeparator = props.listProps?.showLastSeparator ?? showLastSeparator;
  // With `times` 3 and the test ID "row", the copies are "row-0" to "row-2". The last one has its
  // separator hidden unless `showsLastSeparator` is set.
  return range(times).map((index) => (
    <One
      {...props}
      key={timesKey ? `${timesKey}-${index}` : index}
      testID={testID && `${testID}-${index}`}
      hideSeparator={hideSeparator || (index === times - 1 && !showsLastSeparator)}
      // Only the first copy renders the content.
      renderContent={index === 0 ? renderContent : renderNothing}
    />
  ));
}
SkeletonViewView.displayName = 'SkeletonView';
SkeletonViewView.defaultProps = { size: sizes.SMALL, listProps: { size: sizes.SMALL } } as Partial<SkeletonViewProps>;
SkeletonViewView.templates = templates;
SkeletonViewView.sizes = sizes;
SkeletonViewView.contentTypes = contentTypes;

/** A placeholder for content that is still loading. */
export const SkeletonView = asBaseComponent(SkeletonViewView);
