/*
 * Shows a short message at the top or bottom edge of its container, sliding and fading in and out.
 * The caller owns the visibility: when the time is up, the toast just calls onDismiss and stays
 * until visible becomes false. It then remains mounted for the exit animation, drawn from the last
 * props it had while visible. A timer runs only while the toast is visible and has a time to wait.
 */
import { type ReactNode, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { Animated, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { contrastBorder } from '../foundation/contrast.ts';
import { usePresence } from '../foundation/presence.ts';
import { useInsets } from '../foundation/SafeArea.tsx';
import type { ThemeProps } from '../foundation/ThemeManager.ts';
import { BorderRadiuses, Colors, Typography } from '../foundation/tokens.ts';
import checkmark from '../pictures/checkmark.svg';
import x from '../pictures/x.svg';
import { Image } from './Image.tsx';
import { Text } from './Text.tsx';
import { View } from './View.tsx';

export type ToastPreset = 'success' | 'failure';

export interface ToastProps extends ThemeProps {
  visible?: boolean;
  message?: string;
  preset?: ToastPreset;
  position?: 'top' | 'bottom';
  /** Calls `onDismiss` after this many milliseconds. */
  autoDismiss?: number;
  /**
   * A request, not a report: the toast doesn't hide itself, so the caller has to set visible to
   * false here.
   */
  onDismiss?(): void;
  /** Called when the toast has appeared or disappeared. */
  onAnimationEnd?(visible: boolean): void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  /** Replaces the visible message. Screen readers still read `message`. */
  children?: ReactNode;
}

/**
 * Colors are kept as names and looked up while rendering, so they aren't fixed when the module
 * loads.
 */
const PRESETS = {
  success: { icon: checkmark, color: 'green30' },
  failure: { icon: x, color: 'red30' },
} as const;

function Message({ message, preset }: Pick<ToastProps, 'message' | 'preset'>) {
  const look = preset && PRESETS[preset];
  return (
    <View style={[styles.message, { backgroundColor: Colors.grey10 }]}>
      {look && (
        <View style={[styles.icon, { backgroundColor: Colors[look.color] }]}>
          <Image source={look.icon} tintColor={Colors.white} style={styles.picture} />
        </View>
      )}
      <Text color={Colors.white} style={[Typography.bodySmallBold, styles.text]}>
        {message}
      </Text>
    </View>
  );
}

function ToastView(props: ToastProps) {
  const { visible = false, message, preset, autoDismiss } = props;
  const insets = useInsets();
  // The two results have separate jobs: isPresent keeps the toast mounted until it has left, and
  // shown runs between 0 and 1 to drive its opacity and offset.
  const { isPresent, shown } = usePresence(visible, {
    duration: 200,
    animateOnMount: true,
    onEnd: props.onAnimationEnd,
  });

  // Keeps the last props for the exit animation.
  const last = useRef(props);
  // Runs after each render, but stores nothing once the toast is hidden. If a caller goes from a
  // message straight to empty props, the old message, position and style are still there to
  // animate out.
  useLayoutEffect(() => {
    if (visible) last.current = props;
  });
  const content = visible ? props : last.current;
  const { position = 'bottom' } = content;

  // Calls the onDismiss of the latest render. A caller can therefore pass a new function each time
  // without restarting the timer.
  const dismiss = useEffectEvent(() => props.onDismiss?.());
  // Several screens may show the same toast. A layout effect lets the first timer that fires stop the others in time.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new message restarts the timer.
  useLayoutEffect(() => {
    // No time, or a time of 0, means that the toast stays until the caller hides it.
    if (!visible || !autoDismiss) return;
    const timer = setTimeout(() => dismiss(), autoDismiss);
    return () => clearTimeout(timer);
  }, [visible, message, preset, autoDismiss]);

  // The toast enters from its own edge: at the bottom it starts 40 lower, is 20 lower when shown
  // is 0.5, and ends in place. At the top the sign is reversed.
  const distance = position === 'top' ? -40 : 40;
  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [distance, 0] });
  // The outer view is rendered even without a toast, because screen readers announce changes
  // inside a live region that already exists. It lets presses through to what lies beneath, and
  // its padding keeps the toast clear of the inset at its edge.
  return (
    <View
      pointerEvents="box-none"
      accessibilityLiveRegion="polite"
      style={[styles.edge, { [position]: 0, [position === 'top' ? 'paddingTop' : 'paddingBottom']: insets[position] }]}
    >
      {isPresent && (
        <Animated.View
          testID={content.testID}
          pointerEvents={visible ? 'box-none' : 'none'}
          style={[{ opacity: shown, transform: [{ translateY }] }, content.style]}
        >
          {content.children ? (
            <>
              <Text style={styles.screenReaderOnly}>{content.message}</Text>
              {content.children}
            </>
          ) : (
            <Message message={content.message} preset={content.preset} />
          )}
        </Animated.View>
      )}
    </View>
  );
}
ToastView.displayName = 'Toast';
ToastView.presets = { SUCCESS: 'success', FAILURE: 'failure' } as const;

export const Toast = asBaseComponent(ToastView);

const styles = StyleSheet.create({
  edge: { position: 'absolute', start: 0, end: 0, zIndex: 1 },
  message: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    maxWidth: 480,
    margin: 16,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderRadius: BorderRadiuses.br40,
    gap: 12,
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.2)',
    ...contrastBorder,
  },
  icon: { width: 24, height: 24, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
  picture: { width: 16, height: 16 },
  text: { flexShrink: 1 },
  screenReaderOnly: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', opacity: 0 },
});
