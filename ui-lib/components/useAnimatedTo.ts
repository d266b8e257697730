import { useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';

/** An animated number that starts at its first target and runs to every later one. */
export function useAnimatedTo(target: number, duration: number, easing?: (share: number) => number) {
  const [value] = useState(() => new Animated.Value(target));
  const last = useRef(target);

  useEffect(() => {
    if (last.current === target) return;
    last.current = target;
    Animated.timing(value, { toValue: target, duration, easing, useNativeDriver: false }).start();
  }, [value, target, duration, easing]);

  return value;
}
