import { flattenText } from '@vop/platform';
import { type Ref, useId, useImperativeHandle, useRef, useState } from 'react';
import {
  type TextInputProps as NativeProps,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { asBaseComponent } from '../../foundation/asBaseComponent.tsx';
import { Constants } from '../../foundation/Constants.ts';
import { leavesFocus } from '../../foundation/keyboard.ts';
import { resolveModifiers, type WithModifiers } from '../../foundation/modifiers.ts';
import type { ThemeProps } from '../../foundation/ThemeManager.ts';
import { Colors, Typography } from '../../foundation/tokens.ts';
import { Image, type ImageProps, type ImageSource } from '../Image.tsx';
import { Text } from '../Text.tsx';
import { TouchableOpacity, type TouchableOpacityProps } from '../TouchableOpacity.tsx';
import { type Checks, firstFailure, isRequired, requiredPlaceholder } from './checks.ts';
import { FloatingLabel } from './FloatingLabel.tsx';

type FieldState = 'default' | 'focus' | 'error' | 'disabled';
/** One colour, or one for each state. */
export type StateColor = string | { [state in FieldState]?: string | null } | null;

export interface TextFieldHandle {
  focus(): void;
  blur(): void;
  clear(): void;
  isFocused(): boolean;
  /** Runs the checks and shows their message. */
  validate(): boolean;
}

export type TextFieldProps = WithModifiers<
  Omit<NativeProps, 'placeholderTextColor'> &
    ThemeProps &
    Checks & {
      ref?: Ref<TextFieldHandle>;
      /** The placeholder moves above the text, once there is some or, with `floatOnFocus`, on focus. */
      floatingPlaceholder?: boolean;
      floatOnFocus?: boolean;
      /** Stands above the field, where no placeholder floats. */
      title?: string | boolean;
      titleStyle?: StyleProp<TextStyle>;
      helperText?: string;
      /** Takes the helper text's place. */
      error?: string | boolean;
      validateOnChange?: boolean;
      /** Puts the field's own messages above the text. */
      useTopErrors?: boolean;
      /** Off: the field shows no messages of its own. */
      enableErrors?: boolean;
      /** Marks the placeholder, if the field is required. */
      markRequired?: boolean;
      color?: StateColor;
      placeholderTextColor?: StateColor;
      underlineColor?: StateColor;
      titleColor?: StateColor;
      floatingPlaceholderColor?: StateColor;
      rightIconSource?: ImageSource;
      rightIconStyle?: ImageProps['style'];
      rightButtonProps?: Omit<TouchableOpacityProps, 'style'> & {
        iconSource?: ImageSource;
        iconColor?: string | null;
        style?: ImageProps['style'];
      };
      centered?: boolean;
      /** An outlined pill in place of the underline. */
      rounded?: boolean;
      hideUnderline?: boolean;
      containerStyle?: StyleProp<ViewStyle>;
      /** For the preset. */
      prominent?: boolean;
      mainInput?: boolean;
    }
>;

const TOP_LINE = 20;

function TextFieldView(props: TextFieldProps) {
  const { margins, paddings, layout, typography = Typography.body, rest } = resolveModifiers(props);
  const {
    ref,
    value,
    defaultValue = '',
    placeholder = '',
    floatingPlaceholder,
    floatOnFocus,
    title,
    titleStyle,
    helperText,
    error,
    validate,
    validationMessage,
    validateOnChange,
    useTopErrors,
    enableErrors = true,
    markRequired,
    color,
    placeholderTextColor,
    underlineColor,
    titleColor,
    floatingPlaceholderColor,
    rightIconSource,
    rightIconStyle,
    rightButtonProps,
    centered,
    rounded,
    hideUnderline,
    containerStyle,
    useCustomTheme: _,
    style,
    editable = true,
    accessibilityLabel,
    blurOnSubmit,
    submitBehavior = blurOnSubmit === false ? 'submit' : undefined,
    testID,
    onChangeText,
    onFocus,
    onBlur,
    ...native
  } = rest;
  const input = useRef<TextInput>(null);
  const messageId = useId();
  const [typed, setTyped] = useState(defaultValue);
  const [focused, setFocused] = useState(false);
  const [ownMessage, setOwnMessage] = useState<string>();
  const text = value ?? typed;
  const checks = { validate, validationMessage };

  function check(candidate: string) {
    const failure = firstFailure(candidate, checks);
    setOwnMessage(failure?.message);
    return !failure;
  }

  function change(next: string) {
    setTyped(next);
    if (validateOnChange) check(next);
    onChangeText?.(next);
  }

  useImperativeHandle(ref, () => ({
    focus: () => input.current?.focus(),
    blur: () => input.current?.blur(),
    clear() {
      input.current?.clear();
      change('');
    },
    isFocused: () => input.current?.isFocused() ?? false,
    validate: () => check(text),
  }));

  const own = enableErrors ? ownMessage : undefined;
  const topMessage = useTopErrors ? own : undefined;
  const bottomMessage = (typeof error === 'string' && error) || (useTopErrors ? undefined : own);
  const state: FieldState = !editable
    ? 'disabled'
    : topMessage || bottomMessage
      ? 'error'
      : focused
        ? 'focus'
        : 'default';
  const inState = (colors: StateColor | undefined, fallback: { [state in FieldState]?: string } = {}) =>
    (colors && typeof colors === 'object' ? (colors[state] ?? colors.default) : colors) ??
    fallback[state] ??
    fallback.default;
  const accent = { default: Colors.grey30, focus: Colors.primary, error: Colors.red30, disabled: Colors.grey40 };

  const hint = requiredPlaceholder(placeholder, markRequired && isRequired(checks));
  const hintColor = inState(placeholderTextColor, { default: Colors.grey30 });
  const floats = text !== '' || Boolean(floatOnFocus && focused && editable);
  const heading = floatingPlaceholder || typeof title !== 'string' ? '' : title;
  const hasTopLine = Boolean(floatingPlaceholder || heading || (validate && useTopErrors && enableErrors));
  const textStyle: TextStyle = {
    ...typography,
    textAlign: centered ? 'center' : Constants.isRTL ? 'right' : 'left',
  };
  const described = [topMessage && `${messageId}-top`, (bottomMessage || helperText) && messageId].filter(Boolean);
  const line = inState(underlineColor, { ...accent, default: Colors.grey50 });

  return (
    <View style={StyleSheet.flatten([layout, margins, containerStyle])}>
      {hasTopLine && (
        <Text
          testID={testID && (topMessage ? `${testID}.topError` : heading && `${testID}.title`)}
          nativeID={topMessage && `${messageId}-top`}
          accessibilityLiveRegion={topMessage ? 'polite' : undefined}
          numberOfLines={1}
          color={inState(titleColor, accent)}
          style={[styles.topLine, centered && styles.centered, Typography.subtext, titleStyle]}
        >
          {topMessage ?? heading}
        </Text>
      )}
      <View
        style={StyleSheet.flatten<ViewStyle>([
          styles.field,
          !hideUnderline && { borderBottomWidth: 1, borderColor: line },
          rounded && [styles.rounded, { borderColor: line }],
          paddings,
        ])}
      >
        <View style={styles.text}>
          {floatingPlaceholder && !(topMessage && floats) && (
            <FloatingLabel floats={floats} height={TOP_LINE} centered={centered}>
              <Text
                numberOfLines={1}
                color={floats ? inState(floatingPlaceholderColor, accent) : hintColor}
                style={[textStyle, style]}
              >
                {hint}
              </Text>
            </FloatingLabel>
          )}
          <TextInput
            {...native}
            ref={input}
            value={value}
            defaultValue={value === undefined ? defaultValue : undefined}
            placeholder={floatingPlaceholder ? undefined : hint}
            placeholderTextColor={hintColor}
            accessibilityLabel={accessibilityLabel ?? (placeholder || heading || undefined)}
            aria-invalid={state === 'error' || undefined}
            aria-describedby={described.join(' ') || undefined}
            aria-required={isRequired(checks) || undefined}
            editable={editable}
            tabIndex={editable ? undefined : -1}
            submitBehavior={submitBehavior}
            testID={testID}
            style={flattenText([
              styles.input,
              textStyle,
              { color: inState(color, { default: Colors.grey10, disabled: Colors.grey40 }) },
              style,
            ])}
            onChangeText={change}
            onFocus={(event) => {
              setFocused(true);
              onFocus?.(event);
            }}
            onBlur={(event) => {
              setFocused(false);
              check(text);
              onBlur?.(event);
            }}
          />
        </View>
        {rightIconSource !== undefined && <Image source={rightIconSource} style={[styles.right, rightIconStyle]} />}
        {rightButtonProps?.iconSource !== undefined && (
          <RightButton {...rightButtonProps} testID={testID && `${testID}.rightButton`} />
        )}
      </View>
      {(bottomMessage || helperText) && (
        <Text
          testID={testID && `${testID}.${bottomMessage ? 'error' : 'helperText'}`}
          nativeID={messageId}
          accessibilityLiveRegion={bottomMessage ? 'polite' : undefined}
          color={bottomMessage ? accent.error : Colors.grey30}
          style={[styles.bottomLine, centered && styles.centered, Typography.subtext]}
        >
          {bottomMessage || helperText}
        </Text>
      )}
    </View>
  );
}
TextFieldView.displayName = 'TextField';

function RightButton({ iconSource, iconColor, style, ...touchable }: NonNullable<TextFieldProps['rightButtonProps']>) {
  return (
    <TouchableOpacity accessibilityRole="button" hitSlop={10} {...leavesFocus} {...touchable} style={styles.right}>
      <Image source={iconSource} tintColor={iconColor} style={style} />
    </TouchableOpacity>
  );
}

export const TextField = asBaseComponent(TextFieldView);

const styles = StyleSheet.create({
  topLine: { height: TOP_LINE },
  bottomLine: { marginTop: 4 },
  centered: { textAlign: 'center' },
  field: { flexDirection: 'row', alignItems: 'center', paddingBottom: 8 },
  rounded: { borderWidth: 1, borderRadius: 999, minHeight: 48, paddingHorizontal: 20, paddingVertical: 8 },
  text: { flex: 1 },
  // The line and the label show the focus.
  input: { padding: 0, outlineStyle: 'solid', outlineWidth: 0 },
  right: { marginStart: 12 },
});
