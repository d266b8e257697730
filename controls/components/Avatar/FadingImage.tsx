/*
 * Wraps Image with a loader and an optional fade. Loading or failing marks the picture as settled,
 * which removes the loader and starts the fade.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { Image, type ImageProps } from '../Image.tsx';

/** Fills its parent. Shows the loader until the picture has loaded. With `animate`, the picture then fades in. */
export function FadingImage({ animate, loader, onLoad, onError, ...image }: ImageProps & { animate?: boolean }) {
  const [settled, setSettled] = useState(false);
  // The initializer function creates the animated value once, so later renders keep the running
  // fade.
  const [opacity] = useState(() => new Animated.Value(animate ? 0 : 1));
  useEffect(() => {
    // If animate is switched off midway, this shows the picture at once instead of leaving it half
    // transparent.
    if (!animate) opacity.setValue(1);
    else if (settled) Animated.timing(opacity, { toValue: 1, duration: 300, useNativeDriver: false }).start();
  }, [animate, settled, opacity]);
  return (
    <>
      {!settled && loader}
      <Animated.View style={[StyleSheet.absoluteFill, { opacity }]}>
        <Image
          {...image}
          style={[{ width: '100%', height: '100%' }, image.style]}
          onLoad={(event) => {
            setSettled(true);
            onLoad?.(event);
          }}
          onError={(event) => {
            // Failure settles it too; otherwise the loader would stay, and an error picture would
            // remain at opacity 0.
            setSettled(true);
            onError?.(event);
          }}
        />
      </Animated.View>
    </>
  );
}
