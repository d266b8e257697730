import { enlargeTouchTargets, steadyTime } from '@vop/platform';
import { type Ref, useEffect, useLayoutEffect, useRef } from 'react';
import {
  type GestureResponderEvent,
  type Insets,
  type ViewProps as NativeProps,
  View as NativeView,
  Pressable,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { resolveModifiers, type WithModifiers } from '../foundation/modifiers.ts';
import type { ThemeProps } from '../foundation/ThemeManager.ts';
import { useThemeProps } from '../foundation/useThemeProps.ts';

/** Gets the control's props, so that many rows can share one handler. */
export type PressHandler<P = any> = (props: P, event: GestureResponderEvent) => void;

export type TouchableOpacityProps = WithModifiers<
  Omit<NativeProps, 'hitSlop'> &
    ThemeProps & {
      ref?: Ref<NativeView>;
      onPress?: PressHandler;
      onLongPress?: PressHandler;
      onPressIn?(event: GestureResponderEvent): void;
      onPressOut?(event: GestureResponderEvent): void;
      disabled?: boolean;
      backgroundColor?: string | null;
      activeOpacity?: number;
      activeBackgroundColor?: string | null;
      /** Ignores further presses for this many milliseconds after a press, or until the control is no longer busy. */
      throttleTime?: number;
      /** Extends the pressable area. By default it reaches 22 points from the control's center. */
      hitSlop?: number | Insets;
      /** Any data for `onPress`, which gets all props. */
      customValue?: unknown;
    }
>;

/** The pressable area around the control. */
function PressMargin({ hitSlop }: { hitSlop: number | Insets }) {
  const {
    top = 0,
    bottom = 0,
    left = 0,
    right = 0,
  } = typeof hitSlop === 'number' ? { top: hitSlop, bottom: hitSlop, left: hitSlop, right: hitSlop } : hitSlop;
  return <NativeView style={{ position: 'absolute', top: -top, bottom: -bottom, left: -left, right: -right }} />;
}

/** The base of every pressable control. It has no accessibility role, because it may contain other controls. */
export function TouchableOpacity(props: TouchableOpacityProps) {
  const { margins, paddings, layout, background, rest } = resolveModifiers(useThemeProps(TouchableOpacity, props));
  const {
    onPress,
    onLongPress,
    onPressIn,
    onPressOut,
    disabled,
    backgroundColor,
    activeOpacity = 0.6,
    activeBackgroundColor,
    throttleTime = 0,
    hitSlop,
    customValue: _,
    style,
    children,
    ...native
  } = rest;
  useEffect(enlargeTouchTargets, []);
  const lastPress = useRef(Number.NEGATIVE_INFINITY);
  const isBusy = native['aria-busy'];
  useLayoutEffect(() => {
    // Once the last press has been handled, the next one is intentional.
    if (!isBusy) lastPress.current = Number.NEGATIVE_INFINITY;
  }, [isBusy]);
  const isActive = !disabled && Boolean(props.onPress ?? props.onLongPress);

  function press(event: GestureResponderEvent) {
    const now = steadyTime();
    if (now - lastPress.current < throttleTime) return;
    lastPress.current = now;
    onPress?.(props, event);
  }

  const base = StyleSheet.flatten<ViewStyle>([
    styles.focusFrame,
    layout,
    paddings,
    margins,
    { backgroundColor: backgroundColor ?? background },
    style,
  ]);
  // A disabled touchable still swallows presses, so that the views below it don't get them.
  const handlers = disabled
    ? {}
    : {
        onPress: press,
        onLongPress: onLongPress && ((event: GestureResponderEvent) => onLongPress(props, event)),
        onPressIn,
        onPressOut,
      };
  return (
    <Pressable
      tabIndex={isActive ? 0 : -1}
      {...native}
      {...handlers}
      aria-disabled={disabled}
      style={({ pressed }) =>
        pressed && !disabled
          ? { ...base, opacity: activeOpacity, backgroundColor: activeBackgroundColor ?? base.backgroundColor }
          : base
      }
    >
      {hitSlop ? <PressMargin hitSlop={hitSlop} /> : null}
      {children}
    </Pressable>
  );
}
TouchableOpacity.displayName = 'TouchableOpacity';

const styles = StyleSheet.create({ focusFrame: { outlineOffset: 2 } });
