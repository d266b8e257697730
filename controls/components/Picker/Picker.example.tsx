/*
 * Shows the picker on its own and in a wrapper that holds its value: with one or several items, as
 * a wheel, with a custom field and disabled. The examples share one list of items.
 */
import { useState } from 'react';
import { Text } from '../Text.tsx';
import { Picker, type PickerProps } from './Picker.tsx';

const papers = ['A3', 'A4', 'A5', 'A6', 'Letter', 'Legal'].map((paper) => (
  <Picker.Item key={paper} value={paper} label={paper} />
));

/**
 * `props` override the defaults above them, so `Wheel` can replace the whole `topBarProps` to get
 * a "done" button without a `mode`. `value` and `onChange` come last, which keeps the state in
 * charge of the selection.
 */
function Example({ initial, ...props }: PickerProps & { initial?: PickerProps['value'] }) {
  const [value, setValue] = useState(initial);
  return (
    <Picker
      migrate
      placeholder="Paper"
      topBarProps={{ title: 'Paper', cancelLabel: 'Cancel', doneLabel: props.mode && 'Done' }}
      {...props}
      value={value}
      onChange={setValue}
    >
      {papers}
    </Picker>
  );
}

/**
 * Has neither `migrate` nor a value or handler from its owner, unlike the examples below.
 */
export const Defaults = () => <Picker placeholder="Paper">{papers}</Picker>;
export const Empty = () => <Example />;
export const Selected = () => <Example initial="A4" />;
export const Several = () => <Example mode="MULTI" initial={['A4', 'Legal']} />;
export const Wheel = () => (
  <Example useNativePicker topBarProps={{ title: 'Paper', cancelLabel: 'Cancel', doneLabel: 'Done' }} initial="A5" />
);
export const CustomField = () => (
  <Example initial="A4" renderPicker={(_item, label) => <Text>Printed on {label}</Text>} />
);
export const Disabled = () => <Example initial="A4" editable={false} />;
