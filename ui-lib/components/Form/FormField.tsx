import { useInstantState } from '@vop/controls';
import { type ReactNode, useContext, useEffect, useState } from 'react';
import { FormContext, type ValidationMoments, type Validator } from './FormContext.ts';

/** A validator of the form by its name, or one of the field's own. */
type Check = string | Validator;

/** What an input needs to be part of a form. */
export interface FieldBinding<Value> {
  value: Value | undefined;
  onChange(value: Value): void;
  onBlur(): void;
  /** For an input that checks its value itself. */
  onChangeValidity(isValid: boolean): void;
  /** What is wrong with the value, once that is to be shown. */
  error: string | undefined;
}

export interface FormFieldProps<Value> extends ValidationMoments {
  id: string;
  /** Where the form has no value for the field. */
  initialValue?: Value;
  validate?: Check | readonly Check[];
  /** One for all checks, or one for each. */
  validationMessage?: string | readonly string[];
  /** Draws the input. */
  children(field: FieldBinding<Value>): ReactNode;
}

/** Makes any input a field of the form around it. */
export function FormField<Value = string>(props: FormFieldProps<Value>) {
  const { id, initialValue, validate = [], validationMessage = [], children } = props;
  const form = useContext(FormContext);
  if (!form) throw new Error(`The field "${id}" stands outside of a form`);
  const value = (id in form.values ? form.values[id] : initialValue) as Value | undefined;

  const { validateOnStart = false, validateOnChange, validateOnBlur } = { ...form.defaultValidationProps, ...props };
  const [showsError, setShowsError] = useState(validateOnStart);
  const [isOwnValid, setOwnValid, newestOwnValid] = useInstantState(true);

  const failed = [validate].flat().findIndex((check) => {
    const isValid = typeof check === 'string' ? form.validators?.[check] : check;
    return isValid && !isValid(value);
  });
  const messages = [validationMessage].flat();

  // The input's effects run before this one, so it may already have reported its validity.
  const isValid = () => failed < 0 && newestOwnValid.current;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a field registers once.
  useEffect(() => form.registerField({ id, value, valid: isValid() }), []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a change of the validity is news.
  useEffect(() => form.onChangeValidity(id, isValid()), [failed < 0 && isOwnValid]);

  return children({
    value,
    onChange(next) {
      if (validateOnChange) setShowsError(true);
      form.onFormChange(id, next);
    },
    onBlur() {
      if (validateOnBlur) setShowsError(true);
    },
    onChangeValidity: setOwnValid,
    error: showsError && failed >= 0 ? (messages[failed] ?? messages[0]) : undefined,
  });
}
FormField.displayName = 'Form.Field';
