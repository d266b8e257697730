import { useHandle, useInstantState } from '@vop/controls';
import { omitBy } from 'es-toolkit';
import { type ReactNode, type Ref, useEffect, useRef, useState } from 'react';
import { type ConnectionProps, withConnectionState } from '../../services/withConnectionState.tsx';
import { isEmptyValue } from '../Validators/Validators.ts';
import { FormContext, type FormValues, type ValidationMoments, type Validator } from './FormContext.ts';
import { FormField } from './FormField.tsx';
import { readDraft, useFormDraft } from './useFormDraft.ts';

type Validity = Record<string, boolean>;

export interface FormHandle {
  submit(): void;
  /** Returns whether all entries are valid. Defaults to the form's own fields. */
  validateForm(validity?: Validity): boolean;
  saveDraft(): Promise<void>;
  /** Restores the initial values. */
  clearDraft(): void;
}

export interface FormProps extends ValidationMoments {
  ref?: Ref<FormHandle>;
  initialValues?: FormValues;
  /** The name under which a half-filled form is saved on the device. Without it, nothing is saved. */
  draftId?: string;
  /** Checks that fields can refer to by name. */
  validators?: Readonly<Record<string, Validator>>;
  /** @deprecated Use `validators`. */
  validate?: Readonly<Record<string, Validator>>;
  onSubmit?(values: FormValues): void;
  onChangeValidity?(isValid: boolean, validity: Validity): void;
  /** Called when the form starts or stops differing from its initial values. */
  onChangeDirty?(isDirty: boolean): void;
  children?: ReactNode;
}

const isEveryValid = (validity: Validity) => Object.values(validity).every(Boolean);

const isChanged = (value: unknown, initial: unknown) =>
  value !== initial && !(isEmptyValue(value) && isEmptyValue(initial));

function FormView(props: FormProps & ConnectionProps) {
  const { ref, initialValues = {}, draftId, validate, validators, isConnected, children } = props;
  const { validateOnBlur, validateOnChange, validateOnStart } = props;
  // Several fields may report a change before the next render.
  const [values, setValues, latest] = useInstantState<FormValues>(() => ({ ...initialValues, ...readDraft(draftId) }));
  const [isDirty, setDirty] = useState(false);
  const validations = useRef<Validity>({});

  const draft = useFormDraft({ draftId, isConnected, values: latest });
  function change(next: FormValues) {
    setValues(next);
    setDirty(Object.entries(next).some(([id, value]) => isChanged(value, initialValues[id])));
    draft.autosave();
  }

  const wasDirty = useRef(false);
  useEffect(() => {
    if (wasDirty.current === isDirty) return;
    wasDirty.current = isDirty;
    props.onChangeDirty?.(isDirty);
  });

  const isDeprecated = validate !== undefined;
  useEffect(() => {
    if (isDeprecated) console.warn('Form: "validate" is deprecated. Use "validators".');
  }, [isDeprecated]);

  useHandle(ref, {
    submit: () => props.onSubmit?.(latest.current),
    validateForm: (validity = validations.current) => isEveryValid(validity),
    saveDraft: draft.saveDraft,
    clearDraft: () => change({ ...initialValues }),
  });

  const reportValidity = () => props.onChangeValidity?.(isEveryValid(validations.current), validations.current);
  // Wait until all fields that appear together have registered: the first may be valid while the last isn't.
  const hasNewField = useRef(false);
  useEffect(() => {
    if (hasNewField.current) reportValidity();
    hasNewField.current = false;
  });
  const state = {
    values,
    validators: validate ?? validators,
    defaultValidationProps: omitBy(
      { validateOnBlur, validateOnChange, validateOnStart },
      (moment) => moment === undefined || moment === null,
    ),
    onFormChange: (id: string, value: unknown) => change({ ...latest.current, [id]: value }),
    onChangeValidity(id: string, isValid: boolean) {
      const before = validations.current;
      validations.current = { ...before, [id]: isValid };
      if (id in before && isEveryValid(before) !== isEveryValid(validations.current)) reportValidity();
    },
    registerField({ id, value, valid }: { id: string; value: unknown; valid?: boolean }) {
      setValues({ ...latest.current, [id]: value });
      if (valid === undefined) return;
      validations.current = { ...validations.current, [id]: valid };
      hasNewField.current = true;
    },
  };
  return <FormContext value={state}>{children}</FormContext>;
}
FormView.displayName = 'Form';

/** Tracks the values of its fields, whether they are valid, and whether they were changed. */
export const Form = Object.assign(withConnectionState(FormView), { Field: FormField });
