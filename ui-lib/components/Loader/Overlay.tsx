import { Colors, useAnimatedTo } from '@vop/controls';
import { clamp } from 'es-toolkit';
import type { ReactNode } from 'react';
import { Animated, StyleSheet } from 'react-native';

interface OverlayProps {
  visible: boolean;
  background?: string;
  /** Gets the size of an animation that suits the parent's width. */
  onSize(pixels: number): void;
  children: ReactNode;
}

/** A veil over the parent, which can still be used. */
export function Overlay({ visible, background = Colors.rgba(Colors.white, 0.85), onSize, children }: OverlayProps) {
  const opacity = useAnimatedTo(visible ? 1 : 0, { duration: 400 }, visible ? 0 : 1);
  return (
    <Animated.View
      pointerEvents="none"
      onLayout={({ nativeEvent }) => onSize(clamp(Math.round(0.4 * nativeEvent.layout.width), 24, 64))}
      style={[StyleSheet.absoluteFill, styles.centered, { backgroundColor: background, opacity }]}
    >
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ centered: { alignItems: 'center', justifyContent: 'center' } });
