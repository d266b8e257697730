import { type ReactNode, useState } from 'react';
import { Animated, Easing, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useAnimatedTo } from '../useAnimatedTo.ts';

interface FoldProps {
  isOpen: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

const easing = Easing.inOut(Easing.ease);

/** As high as its content, or closed; it slides from one to the other. */
export function Fold({ isOpen, style, children }: FoldProps) {
  const [contentHeight, setContentHeight] = useState(0);
  const share = useAnimatedTo(isOpen ? 1 : 0, 150, easing);

  return (
    <Animated.View style={[styles.clip, { height: Animated.multiply(share, contentHeight) }, style]}>
      <View onLayout={({ nativeEvent }) => setContentHeight(nativeEvent.layout.height)}>{children}</View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ clip: { overflow: 'hidden' } });
