import { Button, TextField } from '@vop/controls';
import { deviceStorage } from '@vop/platform';
import { createRef, useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { PhoneInput } from '../PhoneInput/PhoneInput.tsx';
import { Validators } from '../Validators/Validators.ts';
import { Form, type FormHandle, type FormProps } from './Form.tsx';

const key = '"formDraft.order"';
const stored = async () => JSON.parse((await deviceStorage.getItem(key)) ?? 'null');

beforeEach(() => deviceStorage.removeItem(key));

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

test('knows whether it is valid, and whether it was changed', async () => {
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
  expect(onChangeValidity).toHaveBeenLastCalledWith(false, { name: false, city: true });
  onChangeValidity.mockClear();
  const name = getByRole('textbox', { name: 'name' });
  await name.click();
  await userEvent.tab();
  await expect.element(getByText('No name')).toBeVisible();

  await name.fill('Ada');
  await expect.element(getByText('No name')).not.toBeInTheDocument();
  expect(form.current?.validateForm()).toBe(true);
  form.current?.submit();
  expect(onSubmit).toHaveBeenCalledWith({ name: 'Ada', city: 'Paris' });

  await name.fill('');
  expect(onChangeValidity.mock.calls).toEqual([
    [true, { name: true, city: true }],
    [false, { name: false, city: true }],
  ]);
  expect(onChangeDirty.mock.calls).toEqual([[true], [false]]);
});

test('keeps every change at once, and gives a half-filled form back', async () => {
  const props = { draftId: 'order', initialValues: { city: 'Paris' } };
  const first = await render(<Example {...props} />);
  await first.getByRole('textbox', { name: 'name' }).fill('Ada');
  // Asked after the form, the store answers after it, too: nothing has to happen in between.
  expect(await stored()).toEqual({ name: 'Ada', city: 'Paris' });
  await first.unmount();

  const form = createRef<FormHandle>();
  const { getByRole } = await render(<Example ref={form} {...props} />);
  await expect.element(getByRole('textbox', { name: 'name' })).toHaveValue('Ada');
  form.current?.clearDraft();
  expect(await stored()).toEqual({ city: 'Paris' });
  await expect.element(getByRole('textbox', { name: 'name' })).toHaveValue('');
  await expect.element(getByRole('textbox', { name: 'city' })).toHaveValue('Paris');
});

/** Can be sent once its number is right. */
function Order() {
  const [form, setForm] = useState<FormHandle | null>(null);
  const [isValid, setValid] = useState<boolean>();
  return (
    <Form ref={setForm} onChangeValidity={setValid}>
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
      <Button label="Order" disabled={!form || !isValid} />
    </Form>
  );
}

test('is valid once its phone number is, and gives a state setter its handle', async () => {
  const { getByRole } = await render(<Order />);
  const order = getByRole('button', { name: 'Order' });
  await expect.element(order).toBeDisabled();
  await getByRole('textbox').fill('030 123456');
  await expect.element(order).toBeEnabled();
  await getByRole('textbox').fill('030');
  await expect.element(order).toBeDisabled();
});

test.each([
  ['a draft', '{"name":"Ada"}', { name: 'Ada', city: 'Paris' }],
  ['what is no draft', '[1', { city: 'Paris' }],
])('a form removed while it reads %s overwrites nothing of it', async (_what, text, expected) => {
  await deviceStorage.setItem(key, text);
  let answer = (_text: string) => {};
  vi.spyOn(deviceStorage, 'getItem').mockReturnValueOnce(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  const setItem = vi.spyOn(deviceStorage, 'setItem');
  const { unmount } = await render(<Example draftId="order" initialValues={{ city: 'Paris' }} />);
  await unmount();
  expect(setItem).not.toHaveBeenCalled();
  answer(text);
  await vi.waitFor(async () => expect(await stored()).toEqual(expected));
  vi.restoreAllMocks();
});
