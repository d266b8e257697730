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
  /** 0 is off, 1 is on. The caller keeps it. */
  value?: number;
  onValueChange?(value: 0 | 1): void;
  /** An animation from off, its first frame, to on, its last. */
  animationProps?: LottieAnimationProps | null;
  /** By value; without an animation. */
  icons?: Readonly<Record<number, ImageSource>>;
  /** Of the button around an icon. */
  buttonProps?: ButtonProps;
}

function ToggleButtonView(props: ToggleButtonProps) {
  const { value = 0, onValueChange, animationProps, icons, buttonProps, ...touchable } = props;
  const animation = useRef<LottieAnimationHandle>(null);
  // At first it shows its value without playing.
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
        // Off comes at once, not backwards.
        if (value === 1) animation.current?.resetTo(0);
        change();
      }}
    >
      <LottieAnimation ref={animation} {...animationProps} {...(!wasPressed && { duration: 0 })} progress={value} />
    </TouchableOpacity>
  );
}
ToggleButtonView.displayName = 'ToggleButton';

/** An icon, or an animation, that is on or off. */
export const ToggleButton = asBaseComponent(ToggleButtonView);
