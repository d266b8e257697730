/*
 * Two masked inputs, one for hours and one for minutes, act as a single field. Their texts live in
 * one state object, which `value` only initializes. A key press passes through the segment's
 * transform, then `change` stores the text, reports both parts and moves on to the minutes once
 * the hours are full. `focused` decides how the digits are drawn.
 */
import {
  asBaseComponent,
  Colors,
  MaskedInput,
  type MaskedInputHandle,
  type MaskedInputProps,
  Text,
  Typography,
  useHandle,
} from '@vop/controls';
import { type Ref, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

interface TimeValue<Part = string> {
  hour?: Part;
  minute?: Part;
}

/**
 * What a `ref` gives. The texts are as typed, without the zero that `onChangeText` adds.
 */
export interface TimeInputHandle {
  focus(): void;
  /** The digits typed so far. */
  hours: string;
  minutes: string;
}

export interface TimeInputProps
  extends Omit<MaskedInputProps, 'ref' | 'value' | 'onChangeText' | 'transform' | 'renderText'> {
  ref?: Ref<TimeInputHandle>;
  /** The initial value. */
  value?: TimeValue<string | number>;
  /** Adds a zero to the part that the user is typing: a first "1" is reported as "10". */
  onChangeText?(value: TimeValue): void;
}

type Segment = 'hours' | 'minutes';

/**
 * Pads on the left, so 1 becomes "01". A missing part stays undefined, and is reported as such
 * until the user types in it.
 */
const toInitialText = (part?: string | number) => (part === undefined ? undefined : String(part).padStart(2, '0'));
const dropLast = (text: string) => text.slice(0, -1);

/**
 * Undo the last character if it isn't allowed. Checking the end is enough while text grows by one
 * character at a time. Minutes stop at 59: "7" followed by 5 would be 75, so "7" remains. Hours
 * have no such limit.
 */
const transforms: Record<Segment, (text: string) => string> = {
  hours: (text) => (/\D$/.test(text) ? dropLast(text) : text),
  minutes: (text) => (/\D$/.test(text) || Number(text) > 59 ? dropLast(text) : text),
};

interface DigitsProps {
  text: string;
  unit: string;
  isFocused: boolean;
  /** Both segments are empty and neither has the focus. */
  isIdle: boolean;
  /** The user has typed something, and neither segment has the focus. */
  isDone: boolean;
}

/** Two digits and their unit, with a line where the next digit will appear. */
function Digits({ text, unit, isFocused, isIdle, isDone }: DigitsProps) {
  const color = isIdle ? Colors.dark40 : Colors.dark10;
  const { fontFamily, fontWeight } = Typography.text20L;
  // The position of the line: 0 when empty, otherwise 1, so it stays under the second digit when
  // both are typed.
  const next = isFocused ? Math.min(text.length, 1) : undefined;
  return (
    <View style={styles.row}>
      {[0, 1].map((index) => {
        // Also true for a zero that fills a gap after the focus has left: "7" then reads as "70",
        // with both digits in the same font.
        const isSet = text[index] || (text && !isFocused) || isDone;
        return (
          <View key={index} style={index === next && { borderBottomWidth: 1, borderColor: Colors.dark10 }}>
            <Text style={[Typography.text20, styles.text, { color }, isSet && { fontFamily, fontWeight }]}>
              {text[index] ?? '0'}
            </Text>
          </View>
        );
      })}
      <Text style={[Typography.text40, styles.text, { color }]}> {unit}</Text>
    </View>
  );
}

function TimeInputView({ ref, value, onChangeText, onBlur, containerStyle, ...props }: TimeInputProps) {
  const [texts, setTexts] = useState({ hours: toInitialText(value?.hour), minutes: toInitialText(value?.minute) });
  const [focused, setFocused] = useState<Segment>();
  const hours = useRef<MaskedInputHandle>(null);
  const minutes = useRef<MaskedInputHandle>(null);
  // Focus enters through the hours, and `change` leads on from there.
  useHandle(ref, {
    focus: () => hours.current?.focus(),
    hours: texts.hours ?? '',
    minutes: texts.minutes ?? '',
  });

  function change(segment: Segment, text: string) {
    // Built before the state is set, because `texts` keeps its old content until the next render
    // and the report needs the new one.
    const next = { ...texts, [segment]: text };
    setTexts(next);
    // Pads on the right, unlike the initial value: the first digit typed is the tens, so "1" means
    // 10 and an emptied part is "00".
    const typed = text.padEnd(2, '0');
    onChangeText?.(segment === 'hours' ? { hour: typed, minute: next.minutes } : { hour: next.hours, minute: typed });
    if (segment === 'hours' && text.length === 2) minutes.current?.focus();
  }

  const hasText = Boolean(texts.hours || texts.minutes);
  // The caller's props come after the label, which they can replace, but before the rest, which
  // this component needs for itself.
  const segmentProps = (segment: Segment, unit: string) => ({
    accessibilityLabel: unit,
    ...props,
    maxLength: 2,
    value: texts[segment] ?? '',
    transform: transforms[segment],
    renderText: (text: string) => (
      <Digits
        text={text}
        unit={unit}
        isFocused={focused === segment}
        isIdle={!hasText && !focused}
        isDone={hasText && !focused}
      />
    ),
    onChangeText: (text: string) => change(segment, text),
    onFocus: () => setFocused(segment),
    onBlur: (event: Parameters<NonNullable<typeof onBlur>>[0]) => {
      onBlur?.(event);
      // Clears only its own segment. If the other one has already received the focus, that must
      // not be undone.
      setFocused((current) => (current === segment ? undefined : current));
    },
  });
  return (
    <View style={[styles.row, styles.segments, leftToRight]}>
      <MaskedInput {...segmentProps('hours', 'h')} ref={hours} containerStyle={containerStyle} />
      <MaskedInput
        {...segmentProps('minutes', 'm')}
        ref={minutes}
        autoFocus={false}
        onKeyPress={({ nativeEvent }) => {
          // `texts` is still from before this key press. Deleting the last digit therefore keeps
          // the focus here, and the next Backspace moves it.
          if (nativeEvent.key === 'Backspace' && !texts.minutes) hours.current?.focus();
        }}
      />
    </View>
  );
}
TimeInputView.displayName = 'TimeInput';

/** For durations in hours and minutes. */
export const TimeInput = asBaseComponent(TimeInputView);

/** Digits are always left-to-right. An inline style, because react-native-web rejects `direction` in style sheets. */
const leftToRight = { direction: 'ltr' } as const;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  segments: { justifyContent: 'center', gap: 10 },
  text: { lineHeight: 50 },
});
