/*
 * Carries a form's state down to its fields. A field reads its value and the default moments from
 * here, and reports back through the three callbacks, passing its own `id` each time.
 */
import { createContext } from 'react';

export type FormValues = Record<string, unknown>;
export type Validator = (value: any) => boolean;

/** When a field shows its validation error. */
export interface ValidationMoments {
  validateOnStart?: boolean;
  validateOnChange?: boolean;
  validateOnBlur?: boolean;
}

export interface FormState {
  values: FormValues;
  validators?: Readonly<Record<string, Validator>>;
  defaultValidationProps: ValidationMoments;
  onFormChange(id: string, value: unknown): void;
  onChangeValidity(id: string, isValid: boolean): void;
  registerField(field: { id: string; value: unknown; valid?: boolean }): void;
}

/**
 * Undefined outside a form, in which case `FormField` throws.
 */
export const FormContext = createContext<FormState | undefined>(undefined);
