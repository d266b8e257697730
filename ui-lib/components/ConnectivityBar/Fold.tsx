/*
 * Animates the height of a clipping wrapper, computed as the progress value times the measured
 * height of the content. The inner view reports that height on layout, and again whenever it
 * changes.
 */
import { usePresence } from '@vop/controls';
import { type ReactNode, useState } from 'react';
import { Animated, Easing, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

interface FoldProps {
  isOpen: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

const motion = { duration: 150, easing: Easing.inOut(Easing.ease) };

/** As high as its content, or closed and empty; it slides from one to the other. */
export function Fold({ isOpen, style, children }: FoldProps) {
  // Stays 0 until the first layout. With 32 measured and progress at 0.5, the wrapper is 16 high.
  const [contentHeight, setContentHeight] = useState(0);
  const { isPresent, shown } = usePresence(isOpen, motion);
  if (!isPresent) return null;
  return (
    <Animated.View style={[styles.clip, { height: Animated.multiply(shown, contentHeight) }, style]}>
      <View onLayout={({ nativeEvent }) => setContentHeight(nativeEvent.layout.height)}>{children}</View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ clip: { overflow: 'hidden' } });
