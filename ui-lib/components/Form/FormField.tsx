import { useInstantState } from '@vop/controls';
import { type ReactNode, useContext, useEffect, useEffectEvent, useState } from 'react';
import { FormContext, type ValidationMoments, type Validator } from './FormContext.ts';

/** The name of one of the form's validators, or a custom one. */
type Check = string | Validator;

/** What an input needs to be part of a form. */
export interface FieldBinding<Value> {
  value: Value | undefined;
  onChange(value: Value): void;
  onBlur(): void;
  /** For an input that checks its value itself. */
  onChangeValidity(isValid: boolean): void;
  /** The validation message, if it should be visible. */
  error: string | undefined;
}

export interface FormFieldProps<Value> extends ValidationMoments {
  id: string;
  /** Used if the form has no value for the field. */
  initialValue?: Value;
  validate?: Check | readonly Check[];
  /** One message for all checks, or one for each. */
  validationMessage?: string | readonly string[];
  /** Renders the input. */
  children(field: FieldBinding<Value>): ReactNode;
}

/** Connects any input to the surrounding form. */
export function FormField<Value = string>(props: FormFieldProps<Value>) {
  const { id, initialValue, validate = [], validationMessage = [], children } = props;
  const form = useContext(FormContext);
  if (!form) throw new Error(`The field "${id}" must be inside a form`);
  const value = (id in form.values ? form.values[id] : initialValue) as Value | undefined;

  const { validateOnStart = false, validateOnChange, validateOnBlur } = { ...form.defaultValidationProps, ...props };
  const [showsError, setShowsError] = useState(validateOnStart);
  const [isInputValid, setInputValid, latestInputValid] = useInstantState(true);

  const failed = [validate].flat().findIndex((check) => {
    const isValid = typeof check === 'string' ? form.validators?.[check] : check;
    return isValid && !isValid(value);
  });
  const messages = [validationMessage].flat();

  const isValid = failed < 0 && isInputValid;
  // The input's effects run before these, so it may already have reported that it is invalid.
  const register = useEffectEvent(() => form.registerField({ id, value, valid: isValid && latestInputValid.current }));
  useEffect(() => register(), []);
  const reportValidity = useEffectEvent((isValid: boolean) =>
    form.onChangeValidity(id, isValid && latestInputValid.current),
  );
  useEffect(() => reportValidity(isValid), [isValid]);

  return children({
    value,
    onChange(next) {
      if (validateOnChange) setShowsError(true);
      form.onFormChange(id, next);
    },
    onBlur() {
      if (validateOnBlur) setShowsError(true);
    },
    onChangeValidity: setInputValid,
    error: showsError && failed >= 0 ? (messages[failed] ?? messages[0]) : undefined,
  });
}
FormField.displayName = 'Form.Field';
