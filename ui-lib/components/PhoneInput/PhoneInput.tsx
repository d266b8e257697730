/*
 * Joins a country picker and a text field into one input whose state is a single `PhoneNumber`.
 * Typing and picking both go through `change`, which stores the parsed result and tells the
 * caller. A different number from the caller is read during rendering instead. Validity is derived
 * from the state and reported by an effect, while the error messages come from checks that are
 * handed to the text field.
 */
import { asBaseComponent, Colors, TextField, type TextFieldHandle, type ThemeProps, useHandle } from '@vop/controls';
import { NativeModules } from '@vop/platform';
import { type Ref, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { uiI18n } from '../../strings/index.ts';
import { ListItem } from '../List/ListItem.tsx';
import { ITEM_SIZES, SEPARATOR_MODES } from '../List/listItemProps.ts';
import { CountryFlag } from '../Picker/CountryFlag.tsx';
import { Picker, type PickerProps } from '../Picker/Picker.tsx';
import type { CountryItem } from '../Picker/typedLists/countryList.ts';
import {
  completeNumber,
  getCountries,
  getDialCode,
  type PhoneNumber,
  readGiven,
  readTyped,
  toCountry,
} from './phoneNumber.ts';

export interface PhoneInputHandle {
  focus(): void;
}

export interface PhoneInputProps extends ThemeProps {
  ref?: Ref<PhoneInputHandle>;
  /** An international or national number. */
  initialValue?: string;
  /** Used if there is no `initialValue`. */
  value?: string;
  /** An alpha-2 code. Defaults to the device's country. */
  initialCountryCode?: string;
  /** The number is in international format once it is valid. */
  onValueChange?(number: string, country: string): void;
  onValidityChange?(isValid: boolean): void;
  showErrorMsg?: boolean;
  required?: boolean;
  /** Offers only these countries. */
  countryListFilter?: readonly string[];
  testID?: string;
}

/**
 * `pointerEvents="none"` lets a press pass through the list item to the element that contains it.
 */
const renderCountry: PickerProps['renderItem'] = (country: CountryItem, { isSelected }) => (
  <View pointerEvents="none">
    <ListItem
      itemSize={ITEM_SIZES.SMALL}
      minItemSize
      title={`${country.label} ${getDialCode(country.value)}`}
      titleLines={2}
      titleColor={isSelected ? Colors.primary : undefined}
      leftCustomElement={<CountryFlag source={country.icon} />}
      separatorMode={SEPARATOR_MODES.FULL}
      showCheckmark={isSelected}
    />
  </View>
);

function PhoneInputView(props: PhoneInputProps) {
  const { ref, onValueChange, onValidityChange, showErrorMsg, required, useCustomTheme, testID } = props;
  // With `??`, an empty `initialValue` still wins over `value`; only null or undefined falls
  // through.
  const given = props.initialValue ?? props.value ?? '';
  // Used twice: for the initial state, and again when the caller's number changes.
  const read = () => readGiven(given, toCountry(props.initialCountryCode ?? NativeModules.RNDeviceData.deviceCountry));
  const field = useRef<TextFieldHandle>(null);
  useHandle(ref, { focus: () => field.current?.focus() });

  // Set when a country is chosen and cleared on each dismissal, so closing the picker without a
  // choice does not move the focus to the number. A ref is enough because nothing rendered depends
  // on it.
  const hasPicked = useRef(false);

  const [previousValue, setPreviousValue] = useState(given);
  const [phone, setPhone] = useState(read);
  // Compares during rendering, so the old number is not painted after the prop has changed.
  // `previousValue` has to be updated here, or the condition would stay true and rendering would
  // loop. For example, typing 12 for DE makes `full` "+4912"; when the caller passes that back,
  // nothing is read again and the field still shows 12.
  if (previousValue !== given) {
    setPreviousValue(given);
    // The caller may pass back the number that it got from `onValueChange`.
    if (given !== phone.full) setPhone(read());
  }

  const report = useEffectEvent(({ full, country }: PhoneNumber) => onValueChange?.(full, country));
  // Tells the caller the full form of a number that it passed without a dial code: 7011234567 for
  // KZ is reported as +77011234567. Only a new `phone` triggers this; a new callback does not, but
  // the latest one is called.
  useEffect(() => {
    if (phone.isCompleted) report(phone);
  }, [phone]);

  const isEmpty = phone.full === '';
  // Keeps "empty" apart from "valid", because clearing a valid number has to be reported.
  const validity = !phone.isValid || (required && isEmpty) ? 'invalid' : isEmpty ? 'empty' : 'valid';
  const reportValidity = useEffectEvent((isValid: boolean) => onValidityChange?.(isValid));
  // Also reports after the caller has changed the number, as a form does when it restores a draft.
  useEffect(() => reportValidity(validity !== 'invalid'), [validity]);

  // The path for changes by the user. Numbers from the caller bypass it, so they are not echoed
  // through `onValueChange` unless a dial code was added.
  function change(next: PhoneNumber) {
    setPhone(next);
    onValueChange?.(next.full, next.country);
  }

  // Parses the field's text with the current country. Empty text counts as valid here, so only the
  // `required` check rejects it.
  const isNumber = (text: string) => readTyped(text, phone.country).isValid;
  const dialCode = getDialCode(phone.country);
  // Keeps each check beside its message, because `validate` and `validationMessage` are both
  // mapped from this list and have to line up by index. A check that is turned off leaves false or
  // undefined, which the filter removes.
  const checks = [
    required && { check: 'required' as const, message: uiI18n.i18n('PhoneInput.REQUIRED_MSG') },
    showErrorMsg && { check: isNumber, message: uiI18n.i18n('PhoneInput.DEFAULT_ERROR_MSG') },
  ].filter((check) => check !== false && check !== undefined);
  return (
    <View style={styles.row}>
      <View testID={testID && `${testID}.picker`}>
        <Picker
          type="country"
          useCustomTheme={useCustomTheme}
          value={phone.country}
          onChange={(country: string) => {
            hasPicked.current = true;
            // Keeps the local text and changes the country. A text that already starts with a plus
            // or 00 keeps its own dial code.
            change(completeNumber(phone.local, country));
          }}
          // The list keeps the focus while it is open.
          onDismiss={() => {
            if (hasPicked.current) field.current?.focus();
            hasPicked.current = false;
          }}
          getLabel={() => dialCode}
          listFilter={props.countryListFilter ?? getCountries()}
          searchProps={{ autoFocus: false }}
          renderItem={renderCountry}
          // There is always a country, and only enough space for its code.
          placeholder=""
          accessibilityLabel={uiI18n.i18n('PhoneInput.CALLING_CODE', { dialCode })}
          containerStyle={styles.picker}
        />
      </View>
      <TextField
        ref={field}
        useCustomTheme={useCustomTheme}
        placeholder={uiI18n.i18n('PhoneInput.PLACEHOLDER')}
        keyboardType="phone-pad"
        autoComplete="tel"
        value={phone.local}
        onChangeText={(text) => change(readTyped(text, phone.country))}
        validate={checks.map(({ check }) => check)}
        validationMessage={checks.map(({ message }) => message)}
        validateOnChange={phone.local !== '' && isNumber(phone.local)}
        containerStyle={styles.number}
        style={styles.digits}
        testID={testID && `${testID}.input`}
      />
    </View>
  );
}
PhoneInputView.displayName = 'PhoneInput';

/** A phone number field with a country picker. */
export const PhoneInput = asBaseComponent(PhoneInputView);

/**
 * The digits run from left to right even in a right-to-left layout.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end' },
  picker: { minWidth: 72, marginEnd: 22 },
  number: { flex: 1 },
  digits: { writingDirection: 'ltr' },
});
