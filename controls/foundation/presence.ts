import { useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { useLatest } from './useLatest.ts';

export interface Run {
  /** Milliseconds. */
  duration: number;
  easing?(share: number): number;
  /** Called when a run has ended, not when another one took its place. */
  onEnd?(reached: number): void;
}

/** An animated number that runs to every new target. It begins at the first one, unless `from` says otherwise. */
export function useAnimatedTo(target: number, { duration, easing, onEnd }: Run, from = target): Animated.Value {
  const [value] = useState(() => new Animated.Value(from));
  const last = useRef(from);
  const ended = useLatest(onEnd);

  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new target begins a run.
  useEffect(() => {
    if (last.current === target) return;
    last.current = target;
    const run = Animated.timing(value, { toValue: target, duration, easing, useNativeDriver: false });
    let isCurrent = true;
    run.start(({ finished }) => {
      if (finished) ended.current?.(target);
      // Unmounting the view stops the run. Another view may show the value next.
      else if (isCurrent) value.setValue(target);
    });
    return () => {
      isCurrent = false;
      run.stop();
    };
  }, [target]);

  return value;
}

export interface PresenceOptions extends Omit<Run, 'onEnd'> {
  /** Also animates the coming of what is wanted from the start. */
  entersAtFirst?: boolean;
  /** It has come into view, or has gone. */
  onEnd?(isWanted: boolean): void;
}

/**
 * For what comes and goes: `shown` runs from 0 to 1 as it comes, and back as it goes. Only once it has gone does
 * `isPresent` turn false, and there is nothing more to draw.
 *
 *     const { isPresent, shown } = usePresence(visible, { duration: 200 });
 *     return isPresent && <Animated.View style={{ opacity: shown }}>…</Animated.View>;
 */
export function usePresence(isWanted: boolean, { entersAtFirst, onEnd, ...run }: PresenceOptions) {
  const [isPresent, setPresent] = useState(isWanted);
  if (isWanted && !isPresent) setPresent(true);
  const end = () => {
    if (!isWanted) setPresent(false);
    onEnd?.(isWanted);
  };
  const shown = useAnimatedTo(isWanted ? 1 : 0, { ...run, onEnd: end }, entersAtFirst ? 0 : undefined);
  return { isPresent: isPresent || isWanted, shown };
}
