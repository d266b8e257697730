import {
  asBaseComponent,
  Button,
  type ButtonProps,
  type ImageSource,
  TouchableOpacity,
  type TouchableOpacityProps,
} from '@vop/controls';
import { useRef, useState } from 'react';
import {
  LottieAnimation,
  type LottieAnimationHandle,
  type LottieAnimationProps,
} from '../LottieAnimation/LottieAnimation.tsx';

export interface ToggleButtonProps extends Omit<TouchableOpacityProps, 'onPress' | 'children'> {
  /** 0 is off, 1 is on. Pass new values back. */
  value?: number;
  onValueChange?(value: 0 | 1): void;
  /** An animation whose first frame is off, and whose last is on. */
  animationProps?: LottieAnimationProps | null;
  /** Icons by value, if there is no animation. */
  icons?: Readonly<Record<number, ImageSource>>;
  /** Props of the button around the icon. */
  buttonProps?: ButtonProps;
}

function ToggleButtonView(props: ToggleButtonProps) {
  const { value = 0, onValueChange, animationProps, icons, buttonProps, ...touchable } = props;
  const animation = useRef<LottieAnimationHandle>(null);
  // Doesn't animate the initial value.
  const [wasPressed, setPressed] = useState(false);
  const change = () => onValueChange?.(value ? 0 : 1);
  const pressed = { 'aria-pressed': Boolean(value) };

  if (!animationProps) {
    return (
      <Button
        {...pressed}
        iconSource={icons?.[value]}
        activeOpacity={1}
        throttleTime={0}
        {...buttonProps}
        onPress={change}
      />
    );
  }
  return (
    <TouchableOpacity
      accessibilityRole="button"
      {...pressed}
      {...touchable}
      activeOpacity={1}
      throttleTime={0}
      onPress={() => {
        setPressed(true);
        // Turning off isn't animated.
        if (value === 1) animation.current?.resetTo(0);
        change();
      }}
    >
      <LottieAnimation ref={animation} {...animationProps} {...(!wasPressed && { duration: 0 })} progress={value} />
    </TouchableOpacity>
  );
}
ToggleButtonView.displayName = 'ToggleButton';

export const ToggleButton = asBaseComponent(ToggleButtonView);
