/*
 * Draws a placeholder box with a gradient that keeps sweeping across it, until there are children
 * to show instead. `ShimmerView` sets the size and clips the box, while `Highlight` owns the
 * animated position and loops it as long as it is mounted.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, type DimensionValue, Easing, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { gradient } from '../foundation/gradient.ts';
import { Colors } from '../foundation/tokens.ts';
import { View } from './View.tsx';

export interface ShimmerProps {
  width?: DimensionValue;
  height?: DimensionValue;
  /** Three colors: left edge, highlight, right edge. */
  shimmerColors?: readonly string[];
  /** Moves the highlight from right to left. */
  reversed?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  /** Replaces the placeholder. */
  children?: ReactNode;
}

function Highlight({ colors, reversed }: { colors: readonly string[]; reversed?: boolean }) {
  // The state initializer creates the value once, so re-renders don't restart the sweep.
  const [position] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const run = Animated.loop(
      Animated.timing(position, { toValue: 1, duration: 1200, easing: Easing.linear, useNativeDriver: false }),
    );
    run.start();
    // Ends the loop when content replaces the placeholder.
    return () => run.stop();
  }, [position]);
  // The gradient is as wide as the box, so each run starts and ends just outside it. The jump back
  // to the start is therefore out of sight.
  const translateX = position.interpolate({
    inputRange: [0, 1],
    outputRange: reversed ? ['100%', '-100%'] : ['-100%', '100%'],
  });
  return (
    <Animated.View style={[StyleSheet.absoluteFill, gradient('to right', colors), { transform: [{ translateX }] }]} />
  );
}

function ShimmerView(props: ShimmerProps) {
  const { width = 200, height = 15, shimmerColors = [Colors.grey70, Colors.grey60, Colors.grey70], children } = props;
  // Falsy children such as `null` or an empty string keep the placeholder. The size, `style` and
  // `testID` don't apply to the children.
  if (children) return children;
  // The first color also fills the box itself and shows wherever the moving gradient doesn't cover
  // it.
  return (
    <View
      testID={props.testID}
      backgroundColor={shimmerColors[0]}
      style={[{ width, height, overflow: 'hidden' }, props.style]}
    >
      <Highlight colors={shimmerColors} reversed={props.reversed} />
    </View>
  );
}
ShimmerView.displayName = 'Shimmer';

export const Shimmer = asBaseComponent(ShimmerView);
