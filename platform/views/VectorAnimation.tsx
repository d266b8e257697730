import { useContext, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { type Animated, type StyleProp, View, type ViewStyle } from 'react-native';
import { CoveredContext } from '../screens/CoveredContext.ts';
import { getPlayer, loadPlayer } from '../services/animationPlayer.ts';

export interface VectorAnimationProps {
  /** The parsed animation file. */
  source: object;
  /** From 0 to 1. */
  progress: Animated.Value;
  style?: StyleProp<ViewStyle>;
}

/** Loads the player if an animation stays mounted for a frame before the app has preloaded it. */
function usePlayer() {
  const [player, setPlayer] = useState(getPlayer);
  useEffect(() => {
    if (player) return;
    const request = requestAnimationFrame(() => void loadPlayer().then(setPlayer, console.error));
    return () => cancelAnimationFrame(request);
  }, [player]);
  return player;
}

/** Shows a vector animation at `progress`, without rendering the component for each frame. */
export function VectorAnimation({ source, progress, style }: VectorAnimationProps) {
  const box = useRef<View>(null);
  const player = usePlayer();
  const isCovered = useContext(CoveredContext);
  useLayoutEffect(() => {
    if (!player || isCovered) return;
    const animation = player.loadAnimation({
      container: box.current as unknown as Element,
      // A copy, because the player modifies its data.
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
  }, [player, isCovered, source, progress]);
  return <View ref={box} style={style} />;
}
