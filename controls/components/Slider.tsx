import { useRef, useState } from 'react';
import { type GestureResponderEvent, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { Constants } from '../foundation/Constants.ts';
import { contrastBorder, contrastColor } from '../foundation/contrast.ts';
import { Colors } from '../foundation/tokens.ts';
import { useLatest } from '../foundation/useLatest.ts';
import { useShownValue } from '../foundation/useShownValue.ts';
import { View, type ViewProps } from './View.tsx';

export type SliderProps = ViewProps & {
  minimumValue?: number;
  maximumValue?: number;
  /** The distance between two values. 0 means continuous. */
  step?: number;
  /** The slider moves to every new value, but not while the user drags it. */
  value?: number;
  /** Also called for presses on the track and changes by keyboard. */
  onDragStart?(): void;
  onValueChange?(value: number): void;
  onDragEnd?(): void;
  trackStyle?: StyleProp<ViewStyle>;
  /** The color of the track before the thumb. `maximumTrackTintColor` is the one after it. */
  minimumTrackTintColor?: string | null;
  maximumTrackTintColor?: string | null;
  thumbTintColor?: string | null;
  thumbStyle?: StyleProp<ViewStyle>;
  /** Added to `thumbStyle` during a drag. */
  activeThumbStyle?: StyleProp<ViewStyle>;
};

/** The number of steps for keyboards and screen readers if `step` is 0. */
const KEY_STEPS = 50;

/** Only scrolling may take over a touch from the slider, not other draggable views such as sheets. */
const isScrollRequest = ({ nativeEvent }: GestureResponderEvent) =>
  (nativeEvent as { type?: string }).type === 'scroll';

function SliderView(props: SliderProps) {
  const {
    minimumValue = 0,
    maximumValue = 1,
    step = 0,
    value = minimumValue,
    onDragStart,
    onValueChange,
    onDragEnd,
    trackStyle,
    minimumTrackTintColor,
    maximumTrackTintColor,
    thumbTintColor,
    thumbStyle,
    activeThumbStyle,
    useCustomTheme: _,
    style,
    ...view
  } = props;
  const [isDragging, setDragging] = useState(false);
  const [current, setCurrent] = useShownValue(value, { follows: !isDragging });
  const width = useRef(0);
  const newest = useLatest(current);
  const valueBefore = useRef(current);

  const thumb = StyleSheet.flatten<ViewStyle>([
    styles.thumb,
    { backgroundColor: contrastColor(thumbTintColor ?? Colors.primary) },
    thumbStyle,
    isDragging && (activeThumbStyle ?? styles.held),
  ]);
  // How close the thumb's center gets to the ends of the track. Stays the same while the thumb is enlarged.
  const inset = Number(StyleSheet.flatten([styles.thumb, thumbStyle]).width) / 2;
  const range = maximumValue - minimumValue;
  const clamp = (target: number) => Math.min(Math.max(target, minimumValue), maximumValue);
  const fraction = range > 0 ? (clamp(current) - minimumValue) / range : 0;
  const thumbPosition = `${fraction * 100}%` as const;

  function change(target: number) {
    const steps = Math.round((target - minimumValue) / step);
    // Avoids sums such as 0.30000000000000004.
    const next = clamp(step > 0 ? Number((minimumValue + steps * step).toFixed(10)) : target);
    if (next === newest.current) return;
    newest.current = next;
    setCurrent(next);
    onValueChange?.(next);
  }

  function dragTo({ nativeEvent: { locationX } }: GestureResponderEvent) {
    const trackLength = width.current - 2 * inset;
    const distance = (Constants.isRTL ? width.current - locationX : locationX) - inset;
    if (trackLength > 0) change(minimumValue + (distance / trackLength) * range);
  }

  function endDrag() {
    setDragging(false);
    onDragEnd?.();
  }

  return (
    <View
      accessibilityRole="adjustable"
      aria-valuemin={minimumValue}
      aria-valuemax={maximumValue}
      aria-valuenow={clamp(current)}
      accessibilityActions={['increment', 'decrement', 'first', 'last'].map((name) => ({ name }))}
      onAccessibilityAction={({ nativeEvent: { actionName } }) => {
        const keyStep = step || range / KEY_STEPS;
        const targets: Record<string, number> = {
          increment: newest.current + keyStep,
          decrement: newest.current - keyStep,
          first: minimumValue,
          last: maximumValue,
        };
        onDragStart?.();
        change(targets[actionName] ?? newest.current);
        onDragEnd?.();
      }}
      {...view}
      onLayout={(event) => {
        width.current = event.nativeEvent.layout.width;
        view.onLayout?.(event);
      }}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={isScrollRequest}
      onResponderGrant={(event) => {
        valueBefore.current = newest.current;
        setDragging(true);
        onDragStart?.();
        dragTo(event);
      }}
      onResponderMove={dragTo}
      onResponderRelease={endDrag}
      // The user is scrolling, so undo the change.
      onResponderTerminate={() => {
        change(valueBefore.current);
        endDrag();
      }}
      style={[styles.slider, style]}
    >
      <View
        pointerEvents="none"
        style={[styles.track, { backgroundColor: maximumTrackTintColor ?? Colors.grey60 }, trackStyle]}
      >
        <View
          style={{
            width: thumbPosition,
            height: '100%',
            backgroundColor: contrastColor(minimumTrackTintColor ?? Colors.primary),
          }}
        />
      </View>
      <View
        pointerEvents="none"
        style={[thumb, { start: thumbPosition, marginStart: inset * (1 - 2 * fraction) - Number(thumb.width) / 2 }]}
      />
    </View>
  );
}
SliderView.displayName = 'Slider';

export const Slider = asBaseComponent(SliderView);

const styles = StyleSheet.create({
  slider: { minHeight: 28, justifyContent: 'center', userSelect: 'none', touchAction: 'pan-y' } as ViewStyle,
  track: { height: 4, borderRadius: 2, overflow: 'hidden', ...contrastBorder },
  thumb: { position: 'absolute', width: 20, height: 20, borderRadius: 10 },
  held: { transform: [{ scale: 1.25 }] },
});
