import lottie from 'lottie-web/build/player/lottie_light';
import { useLayoutEffect, useRef } from 'react';
import { type Animated, type StyleProp, View, type ViewStyle } from 'react-native';

export interface VectorAnimationProps {
  /** The parsed animation file. */
  source: object;
  /** From 0 to 1. */
  progress: Animated.Value;
  style?: StyleProp<ViewStyle>;
}

/** Plays a vector animation as far as `progress` says, without drawing the component anew. */
export function VectorAnimation({ source, progress, style }: VectorAnimationProps) {
  const box = useRef<View>(null);
  useLayoutEffect(() => {
    const animation = lottie.loadAnimation({
      container: box.current as unknown as Element,
      // The player writes into the record that it is given.
      animationData: structuredClone(source),
      renderer: 'svg',
      autoplay: false,
      loop: false,
    });
    const show = (value: number) => animation.goToAndStop(value * (animation.totalFrames - 1), true);
    const listener = progress.addListener(({ value }) => show(value));
    show((progress as unknown as { __getValue(): number }).__getValue());
    return () => {
      progress.removeListener(listener);
      animation.destroy();
    };
  }, [source, progress]);
  return <View ref={box} style={style} />;
}
