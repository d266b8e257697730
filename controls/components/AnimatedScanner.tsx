/*
 * Draws a thin track with a line whose width follows the progress. A new progress goes through
 * useAnimatedTo, and the resulting animated value is mapped to a percentage of the track, so
 * nothing has to be measured.
 */
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { contrastColor } from '../foundation/contrast.ts';
import { useAnimatedTo } from '../foundation/presence.ts';
import type { ThemeProps } from '../foundation/ThemeManager.ts';
import { Colors } from '../foundation/tokens.ts';

export interface AnimatedScannerProps extends ThemeProps {
  /** From 0 to 100. */
  progress?: number;
  /** How long the line takes to reach a new progress, in milliseconds. */
  duration?: number;
  /**
   * Colors the line, not the track, after passing through contrastColor.
   */
  backgroundColor?: string;
  /**
   * Applies to the line alone; the track keeps its own translucent white.
   */
  opacity?: number;
  accessibilityLabel?: string;
  /** The style of the track. */
  style?: StyleProp<ViewStyle>;
}

/** A progress line along the bottom edge of its parent. */
function AnimatedScannerView(props: AnimatedScannerProps) {
  const { progress = 0, duration = 1000, backgroundColor = Colors.primary, opacity = 1 } = props;
  const animatedProgress = useAnimatedTo(progress, { duration }, 0);
  // Clamping keeps the line inside the track: 50 gives 50%, and 120 still gives 100%.
  const width = animatedProgress.interpolate({
    inputRange: [0, 100],
    outputRange: ['0%', '100%'],
    extrapolate: 'clamp',
  });
  // Screen readers get the rounded target at once, while the visible line is still on its way
  // there.
  return (
    <View
      role="progressbar"
      aria-label={props.accessibilityLabel ?? 'In Progress'}
      aria-valuenow={Math.round(progress)}
      pointerEvents="none"
      style={[styles.track, props.style]}
    >
      <Animated.View style={{ width, flex: 1, backgroundColor: contrastColor(backgroundColor), opacity }} />
    </View>
  );
}
AnimatedScannerView.displayName = 'AnimatedScanner';

export const AnimatedScanner = asBaseComponent(AnimatedScannerView);

/**
 * Absolute positioning keeps the track out of the parent's layout, and start and end stretch it
 * over the full width.
 */
const styles = StyleSheet.create({
  track: { position: 'absolute', start: 0, end: 0, bottom: 0, height: 4, backgroundColor: 'rgba(255, 255, 255, 0.6)' },
});
