import type { ReactNode } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { Constants } from '../../foundation/Constants.ts';
import { useAnimatedTo } from '../../foundation/presence.ts';

export interface FloatingLabelProps {
  floats: boolean;
  /** How far the label moves up. */
  height: number;
  centered?: boolean;
  children: ReactNode;
}

/** A placeholder that moves above the text. */
export function FloatingLabel({ floats, height, centered, children }: FloatingLabelProps) {
  const position = useAnimatedTo(floats ? 1 : 0, { duration: 150 });
  const transform = [
    { translateY: position.interpolate({ inputRange: [0, 1], outputRange: [0, -height] }) },
    { scale: position.interpolate({ inputRange: [0, 1], outputRange: [1, 0.75] }) },
  ];
  const transformOrigin = centered ? 'top' : Constants.isRTL ? 'top right' : 'top left';
  return (
    <Animated.View aria-hidden pointerEvents="none" style={[styles.label, { transform, transformOrigin }]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  // On top of the empty text: contrast themes give that a background, which would hide the first letter.
  label: { position: 'absolute', top: 0, start: 0, end: 0, zIndex: 1 },
});
