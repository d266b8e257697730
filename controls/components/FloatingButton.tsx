/*
 * Renders a button that fades in while it moves up, and removes it at once when `visible` is
 * unset. The check sits in an outer component, so the animated one mounts anew and plays its
 * entrance each time.
 */
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { useAnimatedTo } from '../foundation/presence.ts';
import { Button, type ButtonProps } from './Button.tsx';

export interface FloatingButtonProps {
  visible?: boolean;
  button?: ButtonProps;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Slides up when it appears. */
function SlidingButton({ button, style, testID }: FloatingButtonProps) {
  // Runs from 0 to 1. At 0.5 the button is half transparent and 20 points below its place.
  const shown = useAnimatedTo(1, { duration: 300, easing: Easing.out(Easing.cubic) }, 0);
  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [40, 0] });
  return (
    <Animated.View testID={testID} style={[{ opacity: shown, transform: [{ translateY }] }, style]}>
      <Button {...button} />
    </Animated.View>
  );
}

function FloatingButtonView({ visible, ...props }: FloatingButtonProps) {
  return visible ? <SlidingButton {...props} /> : null;
}
FloatingButtonView.displayName = 'FloatingButton';

export const FloatingButton = asBaseComponent(FloatingButtonView);
