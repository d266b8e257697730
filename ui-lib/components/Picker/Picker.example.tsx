/*
 * Shows the picker with its built-in lists and with items from the caller, as well as in a dialog
 * and as a wheel. `Example` stores each choice and passes it back as `value`; the two default
 * examples leave out both the value and the handler.
 */
import { useState } from 'react';
import { Picker, type PickerProps } from './Picker.tsx';

/**
 * `initial` is taken out, so it does not reach the picker. The state comes after the spread and
 * therefore overrides a `value` in the props.
 */
function Example({ initial, ...props }: PickerProps & { initial?: PickerProps['value'] }) {
  const [value, setValue] = useState(initial);
  return <Picker {...props} value={value} onChange={setValue} />;
}

export const DefaultCountries = () => <Picker type="country" />;
export const Country = () => <Example type="country" placeholder="Country" initial="DE" />;
export const Currency = () => <Example type="currency" placeholder="Currency" />;
export const Language = () => <Example type="language" placeholder="Language" initial="FR" hoistSelectedItem={false} />;
export const TimeZone = () => (
  <Example type="timezone" placeholder="Time zone" initial="Asia/Katmandu" hoistSelectedItem={false} />
);
export const MultipleInDialog = () => (
  <Example type="country" mode="MULTI" useDialog showSearch placeholder="Countries" initial={['FR', 'CA']} />
);

/**
 * Created once and shared by the three examples below.
 */
const papers = ['A3', 'A4', 'A5', 'A6', 'Letter', 'Legal'].map((paper) => (
  <Picker.Item key={paper} value={paper} label={paper} />
));
export const DefaultItems = () => <Picker placeholder="Paper">{papers}</Picker>;
export const CustomItems = () => (
  <Example migrate useDialog dialogProps={{ pannableHeaderProps: { title: 'Paper' } }} placeholder="Paper" initial="A4">
    {papers}
  </Example>
);
export const Wheel = () => (
  <Example migrate useNativePicker topBarProps={{ title: 'Paper' }} placeholder="Paper" initial="A4">
    {papers}
  </Example>
);
