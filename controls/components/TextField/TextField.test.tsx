import { createRef } from 'react';
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { TextField, type TextFieldHandle, type TextFieldProps } from './TextField.tsx';

const checked: TextFieldProps = {
  placeholder: 'E-mail',
  validate: ['required', 'email'],
  validationMessage: ['Please fill this in', 'That is no address'],
  testID: 'email',
};

test('the placeholder floats above the text and stays the field’s name', async () => {
  const screen = await render(<TextField {...checked} floatingPlaceholder markRequired />);
  const label = screen.getByText('E-mail *');
  const before = label.element().getBoundingClientRect();
  await screen.getByLabelText('E-mail').fill('ada@example.com');
  await vi.waitFor(() => expect(label.element().getBoundingClientRect().bottom).toBeLessThan(before.top + 4));
});

test.each<[string, Partial<TextFieldProps>, string | undefined]>([
  ['on blur', {}, 'That is no address'],
  ['before the own message is wanted', { enableErrors: false }, undefined],
  ['a check without a message', { validationMessage: 'Please fill this in' }, undefined],
])('checks %s', async (_name, props, message) => {
  const screen = await render(<TextField {...checked} {...props} />);
  await screen.getByTestId('email').fill('ada');
  await expect.element(screen.getByTestId('email.error')).not.toBeInTheDocument();
  await userEvent.tab();
  if (message) await expect.element(screen.getByTestId('email.error')).toHaveTextContent(message);
  else await expect.element(screen.getByTestId('email.error')).not.toBeInTheDocument();
});

test('checks at every change, and when asked', async () => {
  const ref = createRef<TextFieldHandle>();
  const screen = await render(<TextField {...checked} ref={ref} validateOnChange />);
  expect(ref.current?.validate()).toBe(false);
  await expect.element(screen.getByText('Please fill this in')).toBeVisible();
  await screen.getByTestId('email').fill('ada');
  await expect.element(screen.getByText('That is no address')).toBeVisible();
  await screen.getByTestId('email').fill('ada@example.com');
  await expect.element(screen.getByTestId('email.error')).not.toBeInTheDocument();
});

test('the caller’s error stands below the field’s own message', async () => {
  const screen = await render(
    <TextField {...checked} useTopErrors helperText="For your receipts" error="Unknown address" />,
  );
  await screen.getByTestId('email').fill('ada');
  await userEvent.tab();
  const top = (text: string) => screen.getByText(text).element().getBoundingClientRect().top;
  const field = screen.getByTestId('email').element().getBoundingClientRect().top;
  expect(top('That is no address')).toBeLessThan(field);
  expect(top('Unknown address')).toBeGreaterThan(field);
  await expect.element(screen.getByTestId('email')).toHaveAccessibleDescription('That is no address Unknown address');
  await expect.element(screen.getByText('For your receipts')).not.toBeInTheDocument();
});

test('the return key submits; clearing reports an empty text', async () => {
  const onSubmitEditing = vi.fn();
  const onChangeText = vi.fn();
  const ref = createRef<TextFieldHandle>();
  const screen = await render(
    <TextField
      {...checked}
      ref={ref}
      blurOnSubmit={false}
      onSubmitEditing={onSubmitEditing}
      onChangeText={onChangeText}
    />,
  );
  await screen.getByTestId('email').fill('ada');
  await userEvent.keyboard('{Enter}');
  expect(onSubmitEditing).toHaveBeenCalledTimes(1);
  expect(ref.current?.isFocused()).toBe(true);
  ref.current?.clear();
  expect(onChangeText).toHaveBeenLastCalledWith('');
  await expect.element(screen.getByTestId('email')).toHaveValue('');
});
