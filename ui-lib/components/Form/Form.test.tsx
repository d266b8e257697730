/*
 * Tests the form together with real inputs: its reports of validity and changes, its drafts, and
 * how it clears. `Example` is a form with two required text fields, while `Phone` is a field whose
 * validity comes from the input itself. The draft tests read and write the storage directly, so
 * they check what is saved and not just what is shown.
 */
import { Button, TextField } from '@vop/controls';
import { instantStorage } from '@vop/platform';
import { createRef, useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { MainInput } from '../MainInput/MainInput.tsx';
import { PhoneInput } from '../PhoneInput/PhoneInput.tsx';
import { PriceInput } from '../PriceInput/PriceInput.tsx';
import { Validators } from '../Validators/Validators.ts';
import { Form, type FormHandle, type FormProps } from './Form.tsx';
import { removeFormDrafts } from './useFormDraft.ts';

/**
 * The inner quotes are part of the key. It ends in the draft ID, so tests that use it must pass
 * `order`.
 */
const key = '"formDraft.order"';
const stored = () => JSON.parse(instantStorage.getItem(key)!);

// Replaces the previous test's draft with an empty one, which leaves the initial values in force.
beforeEach(() => instantStorage.setItem(key, '{}'));

/**
 * Each field has its own message, so a test can tell which one failed.
 */
const Example = (props: FormProps) => (
  <Form validators={Validators} {...props}>
    {['name', 'city'].map((id) => (
      <Form.Field key={id} id={id} validate="required" validationMessage={`No ${id}`}>
        {({ value = '', onChange, onBlur, error }) => (
          <TextField placeholder={id} value={value} onChangeText={onChange} onBlur={onBlur} error={error} />
        )}
      </Form.Field>
    ))}
  </Form>
);

test('reports whether it is valid, and whether it was changed', async () => {
  const form = createRef<FormHandle>();
  const onChangeValidity = vi.fn();
  const onChangeDirty = vi.fn();
  const onSubmit = vi.fn();
  const { getByRole, getByText } = await render(
    <Example
      ref={form}
      validateOnBlur
      initialValues={{ name: '', city: 'Paris' }}
      {...{ onChangeValidity, onChangeDirty, onSubmit }}
    />,
  );
  // The empty name already counts as invalid, although the user hasn't touched it.
  expect(onChangeValidity).toHaveBeenLastCalledWith(false, { name: false, city: true });
  // Drops the reports made so far, so the exact list below starts with the first edit.
  onChangeValidity.mockClear();
  const name = getByRole('textbox', { name: 'name' });
  await name.click();
  // Leaving the field triggers `validateOnBlur`.
  await userEvent.tab();
  await expect.element(getByText('No name')).toBeVisible();

  await name.fill('Ada');
  // Typing removes the message, without leaving the field again.
  await expect.element(getByText('No name')).not.toBeInTheDocument();
  expect(form.current?.validateForm()).toBe(true);
  form.current?.submit();
  expect(onSubmit).toHaveBeenCalledWith({ name: 'Ada', city: 'Paris' });

  await name.fill('');
  // "Ada" makes the form valid and the empty text makes it invalid again. `validateForm` and
  // `submit` in between add no reports.
  expect(onChangeValidity.mock.calls).toEqual([
    [true, { name: true, city: true }],
    [false, { name: false, city: true }],
  ]);
  // Changed means different from the initial values: "Ada" differs from the empty name, and
  // clearing the field brings it back.
  expect(onChangeDirty.mock.calls).toEqual([[true], [false]]);
});

// A default such as `value = ''` only replaces undefined, so null reaches the inputs, which have
// to cope with it.
test('fields show null as an empty text', async () => {
  const { getByRole, getByText } = await render(
    <Form initialValues={{ name: null, price: null }}>
      <Form.Field id="name">
        {({ value }) => <TextField value={value} validate="required" validationMessage="No name" />}
      </Form.Field>
      <Form.Field id="price">{({ value }) => <PriceInput value={value} />}</Form.Field>
    </Form>,
  );
  await expect.element(getByText('0.00')).toBeVisible();
  // The name field's rule sits on the `TextField` here, so the input validates itself when it
  // loses focus.
  await getByRole('textbox').first().click();
  await userEvent.tab();
  await expect.element(getByText('No name')).toBeVisible();
});

test('saves every change immediately, and restores the draft on the first render', async () => {
  const props = { draftId: 'order', initialValues: { city: 'Paris' } };
  const first = await render(<Example {...props} />);
  await first.getByRole('textbox', { name: 'name' }).fill('Ada');
  // Read without waiting, so the draft must be written during the change. It holds all values,
  // also the untouched city.
  expect(stored()).toEqual({ name: 'Ada', city: 'Paris' });
  await first.unmount();

  const form = createRef<FormHandle>();
  const { getByRole } = await render(<Example ref={form} {...props} />);
  // Reads the value once instead of polling, so a draft restored later would fail here.
  expect(getByRole('textbox', { name: 'name' }).element()).toHaveValue('Ada');
  form.current?.clearDraft();
  // Clearing goes back to the initial values and saves them, so the city stays in the draft.
  expect(stored()).toEqual({ city: 'Paris' });
  await expect.element(getByRole('textbox', { name: 'name' })).toHaveValue('');
  await expect.element(getByRole('textbox', { name: 'city' })).toHaveValue('Paris');
});

// Neither the form nor the render function supplies a default, so each input must show a cleared
// value as empty instead of keeping its own text.
test.each([
  ['text field', TextField],
  ['main input', MainInput],
  ['price input', PriceInput],
])('clearing the form empties its %s', async (_name, Input) => {
  const form = createRef<FormHandle>();
  const { getByRole } = await render(
    <Form ref={form}>
      <Form.Field id="answer">{({ value, onChange }) => <Input value={value} onChangeText={onChange} />}</Form.Field>
    </Form>,
  );
  const field = getByRole('textbox');
  // The second round catches an input that only notices the first clearing.
  for (const _time of ['first', 'second']) {
    await field.fill('42');
    await expect.element(field).toHaveValue('42');
    form.current?.clearDraft();
    await expect.element(field).toHaveValue('');
  }
});

test('an open form doesn’t save its draft again after all drafts were removed', async () => {
  const { getByRole, unmount } = await render(<Example draftId="order" initialValues={{ city: 'Paris' }} />);
  await getByRole('textbox', { name: 'name' }).fill('Ada');
  // The form is still mounted and holds "Ada", so saving once more on unmount would bring the
  // draft back.
  removeFormDrafts();
  await unmount();
  expect(instantStorage.getItem(key)).toBeNull();
});

// The first text isn't valid JSON. The second is, but it holds an array instead of values by field
// ID.
test.each(['[1', '[1]'])('ignores the invalid draft %s', async (text) => {
  instantStorage.setItem(key, text);
  const { getByRole } = await render(<Example draftId="order" initialValues={{ city: 'Paris' }} />);
  expect(getByRole('textbox', { name: 'city' }).element()).toHaveValue('Paris');
});

/**
 * Has no `validate` rule: `required` applies to the input, which passes its verdict to the form.
 */
const Phone = () => (
  <Form.Field id="phone">
    {({ value, onChange, onChangeValidity }) => (
      <PhoneInput
        required
        initialCountryCode="DE"
        value={value}
        onValueChange={onChange}
        onValidityChange={onChangeValidity}
      />
    )}
  </Form.Field>
);

/** Can be submitted once its phone number is valid. */
function Order() {
  // React passes the handle to the setter, which renders `Order` again. If the form made a new
  // handle on each render, this would never end.
  const [form, setForm] = useState<FormHandle | null>(null);
  // Undefined until the first report, which keeps the button disabled.
  const [isValid, setValid] = useState<boolean>();
  return (
    <Form ref={setForm} onChangeValidity={setValid}>
      <Phone />
      <Button label="Order" disabled={!form || !isValid} />
    </Form>
  );
}

test('becomes valid with its phone number, and accepts a state setter as `ref`', async () => {
  const { getByRole } = await render(<Order />);
  const order = getByRole('button', { name: 'Order' });
  await expect.element(order).toBeDisabled();
  await getByRole('textbox').fill('030 123456');
  await expect.element(order).toBeEnabled();
  // The area code alone is no complete number, so the form has to become invalid again.
  await getByRole('textbox').fill('030');
  await expect.element(order).toBeDisabled();
});

test('a restored form with an invalid phone number never reports that it is valid', async () => {
  // The name is valid, but the number is too short. A form that counted only the name at first
  // would report true too early.
  instantStorage.setItem(key, JSON.stringify({ name: 'Ada', phone: '+4930' }));
  const onChangeValidity = vi.fn();
  const { getByRole } = await render(
    <Form draftId="order" onChangeValidity={onChangeValidity}>
      <Form.Field id="name">{({ value }) => <TextField placeholder="name" value={value} />}</Form.Field>
      <Phone />
    </Form>,
  );
  // The field shows the number without its country code, 49.
  await expect.element(getByRole('textbox').last()).toHaveValue('30');
  // Compares the whole list of calls, so even a brief true before the phone input's verdict would
  // fail.
  expect(onChangeValidity.mock.calls).toEqual([[false, { name: true, phone: false }]]);
});
