import { StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';

/** Comes into view within a second. The browser draws that by itself, however busy the app's script is. */
export const FadeIn = ({ style, ...props }: ViewProps) => <View {...props} style={[style, styles.fade]} />;

const styles = StyleSheet.create({
  // Only React Native for the web knows these.
  fade: {
    animationKeyframes: { from: { opacity: 0 }, to: { opacity: 1 } },
    animationDuration: '1s',
    animationTimingFunction: 'cubic-bezier(0.45, 0, 0.55, 1)',
  } as ViewStyle,
});
