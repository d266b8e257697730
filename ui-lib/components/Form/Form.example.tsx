/*
 * Shows a form with a name, a phone number and a date range, once with a saved draft and once
 * validated from the start.
 */
import { TextField, View } from '@vop/controls';
import { DateRangePicker } from '../DateRangePicker/DateRangePicker.tsx';
import type { DateRange } from '../DateRangePicker/dateRange.ts';
import { PhoneInput } from '../PhoneInput/PhoneInput.tsx';
import { Validators } from '../Validators/Validators.ts';
import { Form } from './Form.tsx';

/**
 * Inputs name their callbacks differently, so each render function connects them to the field. The
 * phone field has no `validate` rule; its input reports the validity through `onChangeValidity`.
 */
const Fields = () => (
  <View style={{ gap: 16 }}>
    <Form.Field id="name" validate="required" validationMessage="Please fill this in">
      {({ value = '', onChange, onBlur, error }) => (
        <TextField placeholder="Your name" value={value} onChangeText={onChange} onBlur={onBlur} error={error} />
      )}
    </Form.Field>
    <Form.Field id="phone">
      {({ value, onChange, onChangeValidity }) => (
        <PhoneInput required value={value} onValueChange={onChange} onValidityChange={onChangeValidity} />
      )}
    </Form.Field>
    <Form.Field<DateRange> id="holidays" validate="required">
      {({ value, onChange }) => <DateRangePicker value={value} onDatesChange={onChange} />}
    </Form.Field>
  </View>
);

/**
 * The draft ID makes the entries survive closing and reopening this example.
 */
export const Empty = () => (
  <Form draftId="gallery" validators={Validators}>
    <Fields />
  </Form>
);
export const ValidateOnStart = () => (
  <Form validateOnStart validators={Validators}>
    <Fields />
  </Form>
);
