import { Colors, useAnimatedTo } from '@vop/controls';
import { clamp } from 'es-toolkit';
import type { ReactNode } from 'react';
import { Animated, StyleSheet } from 'react-native';

interface OverlayProps {
  visible: boolean;
  background?: string;
  /** Gets an animation size that fits the parent's width. */
  onSize(pixels: number): void;
  children: ReactNode;
}

/** A translucent layer on top of the parent. It lets touches through. */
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
