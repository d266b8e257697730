/*
 * Renders text fields and field buttons in their different states, each as a component that needs
 * no props. Apart from the bare field in Defaults, the text fields go through Field, which holds
 * the typed text in state and passes it back as the value. The buttons go through CountryField,
 * which changes its value on a press instead of on typing.
 */
import { useState } from 'react';
import { Assets } from '../../foundation/Assets.ts';
import { FieldButton, type FieldButtonProps } from './FieldButton.tsx';
import { TextField, type TextFieldProps } from './TextField.tsx';

const { x } = Assets.icons;

/**
 * Spread before an example's own props, so that one can switch a setting off. Titled has to: a
 * title isn't shown with a floating placeholder.
 */
const floating = { floatingPlaceholder: true, floatOnFocus: true, useTopErrors: true };
/**
 * The given value is just the initial text. State comes after the spread props, so typing wins
 * over the value of the example.
 */
function Field(props: TextFieldProps) {
  const [text, setText] = useState(props.value ?? '');
  return <TextField {...floating} {...props} value={text} onChangeText={setText} />;
}

export const Defaults = () => <TextField placeholder="Your name" />;
export const Empty = () => <Field placeholder="Your name" />;
export const Filled = () => (
  <Field placeholder="Your name" value="Ada Lovelace" helperText="As it should appear on the card" />
);
export const Required = () => (
  <Field
    placeholder="E-mail"
    markRequired
    validate={['required', 'email']}
    validationMessage={['Please fill this in', "That isn't an e-mail address"]}
  />
);
export const WithError = () => <Field placeholder="E-mail" value="ada@" error="We do not know this address" />;
export const Disabled = () => <Field placeholder="Your name" value="Ada Lovelace" editable={false} />;
export const Titled = () => <Field floatingPlaceholder={false} title="Company" placeholder="Analytical Engines" />;
export const RightButton = () => (
  <Field
    placeholder="Password"
    value="secret"
    secureTextEntry
    rightButtonProps={{ iconSource: x, accessibilityLabel: 'Clear' }}
  />
);
export const RightIcon = () => <Field placeholder="Country" value="France" editable={false} rightIconSource={x} />;
export const Pill = () => <Field floatingPlaceholder={false} rounded placeholder="Search" />;
export const Centered = () => (
  <Field floatingPlaceholder={false} centered placeholder="Code" style={{ fontSize: 24, lineHeight: 32 }} />
);
export const Multiline = () => <Field placeholder="Message" multiline numberOfLines={3} />;
/**
 * Without numberOfLines the field starts at one line, then grows with its text until it is 120
 * high.
 */
export const Growing = () => <Field placeholder="Message" multiline style={{ maxHeight: 120 }} />;

/**
 * Each press switches between no value and a long country name, which moves the placeholder up and
 * down again.
 */
function CountryField(props: FieldButtonProps) {
  const [value, setValue] = useState(props.value);
  const choose = () => setValue(value ? '' : 'Bosnien und Herzegowina');
  return (
    <FieldButton {...floating} placeholder="Country" rightIconSource={x} {...props} value={value} onPress={choose} />
  );
}
export const AsButton = () => <CountryField />;
export const AsButtonFilled = () => <CountryField value="Deutschland" helperText="Where your business is" />;
export const AsButtonDisabled = () => <CountryField value="Deutschland" editable={false} />;
