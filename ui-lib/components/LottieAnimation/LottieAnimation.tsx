import { useHandle, useLatest, View, type ViewProps } from '@vop/controls';
import { VectorAnimation } from '@vop/platform';
import { memo, type Ref, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { type AnimationProps, generateSource, getAnimationProps } from '../../services/animation.ts';

export interface LottieAnimationHandle {
  /** By default, plays from the current progress to the end. */
  play(from?: number | null, to?: number): void;
  /** Jumps to a progress, by default 0. Stops playing without calling `onEndAnimation`. */
  resetTo(point?: number): void;
}

export type LottieAnimationProps = AnimationProps &
  Omit<ViewProps, keyof AnimationProps | 'ref' | 'children'> & {
    ref?: Ref<LottieAnimationHandle>;
    /** Called when the animation has finished, but not when it is interrupted. */
    onEndAnimation?(): void;
  };

export const LottieAnimation = memo(function LottieAnimation(props: LottieAnimationProps) {
  const { ref, source, progress, loop, duration, easing, color, onEndAnimation, useCustomTheme, style, ...box } = props;
  const { width, height } = getAnimationProps(props);
  const [position] = useState(() => new Animated.Value(0));
  const run = useRef<{ target: number }>(undefined);
  const latest = useLatest(props);

  function start(target: number) {
    const started = { target };
    run.current = started;
    const { duration, easing } = getAnimationProps(latest.current);
    Animated.timing(position, { toValue: target, duration, easing, useNativeDriver: false }).start(({ finished }) => {
      // A new run stops the previous one, whose end must be ignored.
      if (run.current !== started) return;
      run.current = undefined;
      if (finished) continueFrom(target);
    });
  }

  function continueFrom(reached: number) {
    const { toValue, duration, loop } = getAnimationProps(latest.current);
    // A loop without a duration would freeze the app.
    if (loop && duration > 0) {
      position.setValue(0);
      start(toValue);
    } else if (latest.current.progress === undefined || reached >= toValue) {
      latest.current.onEndAnimation?.();
    } else {
      start(toValue);
    }
  }

  function resetTo(point = 0) {
    run.current = undefined;
    position.setValue(point);
  }

  useHandle(ref, {
    play(from, to = 1) {
      if (from !== undefined && from !== null) resetTo(from);
      start(to);
    },
    resetTo,
  });

  const follow = useEffectEvent((target: number) => {
    if (!run.current) start(target);
  });
  useEffect(() => follow(progress ?? 1), [progress]);

  useEffect(
    () => () => {
      run.current = undefined;
      position.stopAnimation();
    },
    [position],
  );

  return (
    <View {...box} style={[{ width, height }, style]}>
      <VectorAnimation source={generateSource(props)} progress={position} style={{ flex: 1 }} />
    </View>
  );
});
LottieAnimation.displayName = 'LottieAnimation';
