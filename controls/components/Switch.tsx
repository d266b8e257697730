/*
 * Wraps React Native's switch to give it the theme's colors and a dimmed look while it is
 * disabled.
 */
import { enlargeTouchTargets } from '@vop/platform';
import { useEffect } from 'react';
import { type SwitchProps as NativeProps, Switch as NativeSwitch } from 'react-native';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { stopPressPropagation } from '../foundation/keyboard.ts';
import type { ThemeProps } from '../foundation/ThemeManager.ts';
import { Colors } from '../foundation/tokens.ts';

export interface SwitchProps extends Omit<NativeProps, 'trackColor' | 'thumbColor'>, ThemeProps {
  onColor?: string | null;
  offColor?: string | null;
  /** Has no effect: a switch reacts to every press. */
  throttleTime?: number;
}

/**
 * `throttleTime` is taken out here so that it isn't passed on to the native switch.
 */
function SwitchView({ onColor, offColor, throttleTime: _, style, ...native }: SwitchProps) {
  useEffect(enlargeTouchTargets, []);
  // The order of the props matters: the caller's handlers replace those of `stopPressPropagation`,
  // and the caller's `style` can override the dimming. `??` applies the default colors for `null`
  // as well.
  return (
    <NativeSwitch
      {...stopPressPropagation}
      {...native}
      style={[native.disabled && { opacity: 0.5 }, style]}
      thumbColor={Colors.white}
      trackColor={{ true: onColor ?? Colors.primary, false: offColor ?? Colors.grey40 }}
    />
  );
}
SwitchView.displayName = 'Switch';

export const Switch = asBaseComponent(SwitchView);
