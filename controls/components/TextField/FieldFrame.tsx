/*
 * Stacks a top line, the field with its icon and button, and a bottom line. It holds no state:
 * `field` supplies the messages, ids and colors, and `given` the caller's props and styles. The
 * content itself comes from the `children` function, which is called with the text style worked
 * out here.
 */
import type { ReactNode } from 'react';
import { StyleSheet, type TextStyle, View, type ViewProps, type ViewStyle } from 'react-native';
import { Constants } from '../../foundation/Constants.ts';
import type { ResolvedModifiers } from '../../foundation/modifiers.ts';
import { Colors, Typography } from '../../foundation/tokens.ts';
import { Image } from '../Image.tsx';
import { Text } from '../Text.tsx';
import { FloatingLabel } from './FloatingLabel.tsx';
import type { Field, FieldProps } from './useField.ts';

/**
 * Both the minimum height of the top line and the height given to `FloatingLabel`. Sharing one
 * constant keeps the two equal.
 */
const TOP_LINE = 20;

interface FieldFrameProps extends Omit<ViewProps, 'children'> {
  field: Field;
  /** The field's props with resolved modifiers. */
  given: ResolvedModifiers<FieldProps>;
  /** Shown at the end of the line, after the icon. */
  button?: ReactNode;
  /**
   * Receives the same style as the floating hint, so that the content matches it in font and
   * alignment.
   */
  children(textStyle: TextStyle): ReactNode;
}

/** Everything around a field's content: label, underline, messages and icon. */
export function FieldFrame({ field, given, button, children, ...view }: FieldFrameProps) {
  const { margins, paddings, layout, typography = Typography.body, rest: props } = given;
  const { validate, floatingPlaceholder, useTopErrors, enableErrors = true, centered, helperText, testID } = props;
  const { id, heading, topMessage, bottomMessage, hint, floats, colors } = field;
  // The line is kept even while it is empty if a floating hint or an error may need it later.
  // Otherwise the field would jump down when a top error appears. With `enableErrors` off,
  // validation alone doesn't reserve it.
  const hasTopLine = Boolean(floatingPlaceholder || heading || (validate && useTopErrors && enableErrors));
  // The caller's `style` comes last and can replace both the typography and the alignment.
  const textStyle = StyleSheet.flatten<TextStyle>([
    typography,
    { textAlign: centered ? 'center' : Constants.isRTL ? 'right' : 'left' },
    props.style,
  ]);
  // An error takes the place of the quieter text on its line: `topMessage` replaces the heading,
  // and `bottomMessage` the helper text. The test id changes with it, for example from
  // `name.title` to `name.topError`, and the live region is set only for errors, so that screen
  // readers announce them but not ordinary labels. A hint that has floated up is left out while
  // there is a top error, since both belong above the content.
  return (
    <View {...view} style={StyleSheet.flatten([layout, margins, props.containerStyle])}>
      {hasTopLine && (
        <Text
          testID={testID && (topMessage ? `${testID}.topError` : heading && `${testID}.title`)}
          nativeID={topMessage && `${id}-top`}
          accessibilityLiveRegion={topMessage ? 'polite' : undefined}
          numberOfLines={2}
          color={colors.title}
          style={[styles.topLine, centered && styles.centered, Typography.subtext, props.titleStyle]}
        >
          {topMessage ?? heading}
        </Text>
      )}
      <View
        style={StyleSheet.flatten<ViewStyle>([
          styles.field,
          !props.hideUnderline && { borderBottomWidth: 1, borderColor: colors.line },
          props.rounded && [styles.rounded, { borderColor: colors.line }],
          paddings,
        ])}
      >
        <View style={styles.content}>
          {floatingPlaceholder && !(topMessage && floats) && (
            <FloatingLabel floats={floats} height={TOP_LINE} centered={centered}>
              <Text numberOfLines={1} color={floats ? colors.floatingHint : colors.hint} style={textStyle}>
                {hint}
              </Text>
            </FloatingLabel>
          )}
          {children(textStyle)}
        </View>
        {props.rightIconSource !== undefined && (
          <Image source={props.rightIconSource} style={[styles.right, props.rightIconStyle]} />
        )}
        {button && <View style={styles.right}>{button}</View>}
      </View>
      {(bottomMessage || helperText) && (
        <Text
          testID={testID && `${testID}.${bottomMessage ? 'error' : 'helperText'}`}
          nativeID={id}
          accessibilityLiveRegion={bottomMessage ? 'polite' : undefined}
          color={bottomMessage ? Colors.red30 : Colors.grey30}
          style={[styles.bottomLine, centered && styles.centered, Typography.subtext]}
        >
          {bottomMessage || helperText}
        </Text>
      )}
    </View>
  );
}

/**
 * `content` takes the width that the icon and the button leave over. Their gap is a `marginStart`,
 * so it stays on the side of the content in right-to-left layouts too. The radius of 999 is far
 * more than half the field's height, which makes the ends of a rounded field half circles.
 */
const styles = StyleSheet.create({
  topLine: { minHeight: TOP_LINE },
  bottomLine: { marginTop: 4 },
  centered: { textAlign: 'center' },
  field: { flexDirection: 'row', alignItems: 'center', paddingBottom: 8 },
  rounded: { borderWidth: 1, borderRadius: 999, minHeight: 48, paddingHorizontal: 20, paddingVertical: 8 },
  content: { flex: 1 },
  right: { marginStart: 12 },
});
