import { usePresence } from '@vop/controls';
import { type ReactNode, useState } from 'react';
import { Animated, Easing, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

interface FoldProps {
  isOpen: boolean;
  /** Keeps the closed content mounted, with everything typed into it. */
  keepsContent?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

const motion = { duration: 150, easing: Easing.inOut(Easing.ease) };

/** Animates its height between the content's height and 0. */
export function Fold({ isOpen, keepsContent, style, children }: FoldProps) {
  // If it starts open, it has its natural height until the content is measured.
  const [contentHeight, setContentHeight] = useState(isOpen ? undefined : 0);
  const { isPresent, shown } = usePresence(isOpen, motion);
  if (!isPresent && !keepsContent) return null;
  const height = contentHeight === undefined ? undefined : Animated.multiply(shown, contentHeight);
  return (
    <Animated.View style={[styles.clip, { height }, style, !isPresent && styles.away]}>
      <View onLayout={({ nativeEvent }) => setContentHeight(nativeEvent.layout.height)}>{children}</View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ clip: { overflow: 'hidden' }, away: { display: 'none' } });
