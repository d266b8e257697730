import { StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';

/** Fades in within a second. Uses a CSS animation, which stays smooth while scripts are busy. */
export const FadeIn = ({ style, ...props }: ViewProps) => <View {...props} style={[style, styles.fade]} />;

const styles = StyleSheet.create({
  // Only react-native-web has these styles.
  fade: {
    animationKeyframes: { from: { opacity: 0 }, to: { opacity: 1 } },
    animationDuration: '1s',
    animationTimingFunction: 'cubic-bezier(0.45, 0, 0.55, 1)',
  } as ViewStyle,
});
