import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated } from 'react-native';

export interface AnimationOptions {
  /** Milliseconds. */
  duration: number;
  easing?(share: number): number;
  /** Called when the animation has reached its target. Not called if a new one replaces it. */
  onEnd?(reached: number): void;
}

/** An animated number that moves to every new target. Starts at `from`, by default the first target. */
export function useAnimatedTo(
  target: number,
  { duration, easing, onEnd }: AnimationOptions,
  from = target,
): Animated.Value {
  const [value] = useState(() => new Animated.Value(from));
  const last = useRef(from);
  const createAnimation = useEffectEvent((toValue: number) =>
    Animated.timing(value, { toValue, duration, easing, useNativeDriver: false }),
  );
  const reportEnd = useEffectEvent((reached: number) => onEnd?.(reached));

  useEffect(() => {
    if (last.current === target) return;
    last.current = target;
    const run = createAnimation(target);
    let isCurrent = true;
    run.start(({ finished }) => {
      if (finished) reportEnd(target);
      // Unmounting the view stops the animation early. Sets the final value, in case another view shows it next.
      else if (isCurrent) value.setValue(target);
    });
    return () => {
      isCurrent = false;
      run.stop();
    };
  }, [target, value]);

  return value;
}

export interface PresenceOptions extends Omit<AnimationOptions, 'onEnd'> {
  /** Also animates the first appearance if the element is visible from the start. */
  animateOnMount?: boolean;
  /** Called when the element has appeared or disappeared. */
  onEnd?(isVisible: boolean): void;
}

/**
 * For elements that appear and disappear with an animation. `shown` moves between 0 (hidden) and 1 (visible).
 * `isPresent` stays true until the element has disappeared.
 *
 *     const { isPresent, shown } = usePresence(visible, { duration: 200 });
 *     return isPresent && <Animated.View style={{ opacity: shown }}>…</Animated.View>;
 */
export function usePresence(isVisible: boolean, { animateOnMount, onEnd, ...run }: PresenceOptions) {
  const [isPresent, setPresent] = useState(isVisible);
  if (isVisible && !isPresent) setPresent(true);
  const end = () => {
    if (!isVisible) setPresent(false);
    onEnd?.(isVisible);
  };
  const shown = useAnimatedTo(isVisible ? 1 : 0, { ...run, onEnd: end }, animateOnMount ? 0 : undefined);
  return { isPresent: isPresent || isVisible, shown };
}
