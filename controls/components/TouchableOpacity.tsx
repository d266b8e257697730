import { reachSmallControls, steadyTime } from '@vop/platform';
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

/** Gets the control's own properties, so that one handler can serve many rows. */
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
      /** Milliseconds after a press in which further presses count for nothing, unless its answer comes first. */
      throttleTime?: number;
      /** For presses further off than the 22 points from its middle at which every control answers. */
      hitSlop?: number | Insets;
      /** Anything that `onPress` needs: it is called with these properties. */
      customValue?: unknown;
    }
>;

/** Takes presses far beside the control. */
function PressMargin({ hitSlop }: { hitSlop: number | Insets }) {
  const {
    top = 0,
    bottom = 0,
    left = 0,
    right = 0,
  } = typeof hitSlop === 'number' ? { top: hitSlop, bottom: hitSlop, left: hitSlop, right: hitSlop } : hitSlop;
  return <NativeView style={{ position: 'absolute', top: -top, bottom: -bottom, left: -left, right: -right }} />;
}

/** Under every control that can be pressed. Has no role of its own, since it may hold other controls. */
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
  useEffect(reachSmallControls, []);
  const lastPress = useRef(Number.NEGATIVE_INFINITY);
  const isBusy = native['aria-busy'];
  useLayoutEffect(() => {
    // Who has the answer to the last press means the next one.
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
  // A disabled touchable still takes the press, so that nothing below it does.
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
