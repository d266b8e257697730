/*
 * Keeps the text that is shown in local state and reports edits to the caller. Typing, the clear
 * button and the handle's `clearInput` all go through `change`, so the caller, the text and the
 * clear button stay in step. The cancel button is independent of them: it only calls `onDismiss`.
 */
import {
  Assets,
  Button,
  Colors,
  Constants,
  flattenFieldText,
  keepFieldFocused,
  Spacings,
  ThemeContext,
  Typography,
  useHandle,
  usePresence,
  useShownValue,
} from '@vop/controls';
import { useContext, useRef, useState } from 'react';
import { Animated, TextInput } from 'react-native';
import { ThemeService } from '../../services/ThemeService.ts';
import { uiI18n } from '../../strings/index.ts';
import { createStyles } from '../../style/tokens.ts';
import type { SearchFieldProps } from './searchInputProps.ts';
import { getForeground, styles as shared } from './searchInputStyles.ts';

/** A text field with buttons to clear it and to cancel. */
export function TextSearch({
  ref,
  value = '',
  onChangeText,
  onDismiss,
  invertColors,
  containerStyle,
  ...input
}: SearchFieldProps) {
  const scope = useContext(ThemeContext);
  const field = useRef<TextInput>(null);
  const [text, setText] = useShownValue(value);
  // Only follows typing, not texts that the caller sets.
  const [hasTyped, setHasTyped] = useState(Boolean(value));
  // The button stays mounted while it animates out. `hasTyped` changes at once, so it decides what
  // assistive technology sees, while `isPresent` decides about rendering and spacing.
  const clearButton = usePresence(hasTyped, { duration: 160 });

  function change(next: string) {
    onChangeText?.(next);
    setText(next);
    // A single space also counts as typed, because the text isn't trimmed.
    setHasTyped(next !== '');
  }
  function clearInput() {
    field.current?.clear();
    // Reports the empty text and starts hiding the button, as if the user had deleted everything.
    change('');
  }
  useHandle(ref, {
    focus: () => field.current?.focus(),
    blur: () => field.current?.blur(),
    clearInput,
  });

  const foreground = getForeground(invertColors);
  // The button rises from 50 below its place to 1 below it; halfway, at 0.5, it is at 25.5. The
  // row hides what overflows, so the button seems to come from its lower edge.
  const translateY = clearButton.shown.interpolate({ inputRange: [0, 1], outputRange: [50, 1] });
  return (
    <>
      <TextInput
        role="searchbox"
        placeholder={uiI18n.i18n('SearchBox.DEFAULT_PLACEHOLDER')}
        placeholderTextColor={foreground}
        underlineColorAndroid="transparent"
        selectionColor={invertColors ? Colors.white : ThemeService.getThemeColor(input, scope)}
        {...input}
        ref={field}
        value={text}
        onChangeText={change}
        style={flattenFieldText([
          shared.text,
          styles.text,
          { textAlign: Constants.isRTL ? 'right' : 'left' },
          containerStyle,
          invertColors && { color: Colors.white },
          (!onDismiss || clearButton.isPresent) && styles.spaceAfter,
        ])}
      />
      {clearButton.isPresent && (
        <Animated.View style={[{ transform: [{ translateY }] }, !onDismiss && styles.spaceAfter]}>
          <Button
            link
            iconSource={Assets.icons.general.xFlat}
            iconStyle={{ tintColor: invertColors ? Colors.white : Colors.grey40 }}
            hitSlop={20}
            accessibilityLabel={uiI18n.i18n('SearchInput.CLEAR')}
            aria-hidden={!hasTyped}
            {...keepFieldFocused}
            onPress={clearInput}
          />
        </Animated.View>
      )}
      {onDismiss && (
        <Button
          link
          color={foreground}
          labelStyle={Typography.text65M}
          label={uiI18n.i18n('Picker.DIALOG_CANCEL_LABEL')}
          onPress={() => onDismiss()}
          style={styles.cancel}
        />
      )}
    </>
  );
}

/**
 * `spaceAfter` separates the text from the clear button, or the last element from the end of the
 * row if there is no cancel button. `cancel` has margins on both sides, so the text needs none
 * before it.
 */
const styles = createStyles(() => ({
  text: { height: '100%' },
  spaceAfter: { marginEnd: Spacings.s4 },
  cancel: { marginStart: Spacings.s4, marginEnd: Spacings.s5 },
}));
