/*
 * Tests the text field and the field button in a real browser, with real focus, layout and key
 * presses. The tests for validation share one set of props, whose two checks each have a message
 * at the same index. Typing, tabbing and clicking drive a field from outside, while refs reach its
 * imperative methods. Positions and heights are measured on the page, so the tests depend on
 * actual line heights and on the width of the surrounding box.
 */
import { phone } from '@vop/platform';
import { createRef } from 'react';
import { type TextInputProps, View } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { MaskedInput } from '../MaskedInput.tsx';
import { FieldButton, type FieldButtonHandle } from './FieldButton.tsx';
import { TextField, type TextFieldHandle, type TextFieldProps } from './TextField.tsx';

// The simulated phone is shared by the tests, so a system set in one of them must not leak into
// the next.
afterEach(() => phone?.reset());

/**
 * The order matters: an empty text fails the first check and gets the first message, while "ada"
 * passes it, fails the second and gets the second message.
 */
const checked: TextFieldProps = {
  placeholder: 'E-mail',
  validate: ['required', 'email'],
  validationMessage: ['Please fill this in', 'That is no address'],
  testID: 'email',
};

test('the placeholder moves above the text and remains the field’s accessible name', async () => {
  const screen = await render(<TextField {...checked} floatingPlaceholder markRequired />);
  const label = screen.getByText('E-mail *');
  const before = label.element().getBoundingClientRect();
  await screen.getByLabelText('E-mail').fill('ada@example.com');
  // The label moves in an animation, so its position is measured repeatedly until it has arrived.
  // Its bottom edge may overlap the old top by less than 4 pixels.
  await vi.waitFor(() => expect(label.element().getBoundingClientRect().bottom).toBeLessThan(before.top + 4));
});

// The last entry is the expected message, or undefined if none may appear. In the third case "ada"
// fails the check at index 1, but a single message counts as a list with one entry, so there is
// nothing at that index.
test.each<[string, Partial<TextFieldProps>, string | undefined]>([
  ['shows a message on blur', {}, 'That is no address'],
  ['shows no message without `enableErrors`', { enableErrors: false }, undefined],
  ['shows no message if the failed check has none', { validationMessage: 'Please fill this in' }, undefined],
])('%s', async (_name, props, message) => {
  const screen = await render(<TextField {...checked} {...props} />);
  await screen.getByTestId('email').fill('ada');
  // Typing alone must not show an error, because the check runs on blur. The tab below causes that
  // blur.
  await expect.element(screen.getByTestId('email.error')).not.toBeInTheDocument();
  await userEvent.tab();
  if (message) await expect.element(screen.getByTestId('email.error')).toHaveTextContent(message);
  else await expect.element(screen.getByTestId('email.error')).not.toBeInTheDocument();
});

// The mock never passes a new value back, so the field has to return to "Ada". That return must
// not be reported as a second change, hence exactly one call.
test('keeps its value if the caller ignores a change', async () => {
  const onChangeText = vi.fn();
  const { getByRole } = await render(<TextField value="Ada" onChangeText={onChangeText} />);
  await getByRole('textbox').fill('Adam');
  expect(onChangeText).toHaveBeenCalledExactlyOnceWith('Adam');
  await expect.element(getByRole('textbox')).toHaveValue('Ada');
});

/**
 * String returns a text unchanged, so the mask doesn't alter what is typed, and the same
 * expectations can hold for both components.
 */
const Masked = (props: TextInputProps) => <MaskedInput {...props} transform={String} renderText={() => null} />;

test.each([
  ['TextField', TextField],
  ['MaskedInput', Masked],
])('%s keeps its first `defaultValue` until it gets a value, and can be emptied after that', async (_name, Field) => {
  const { getByRole, rerender } = await render(<Field defaultValue="Ada" />);
  await rerender(<Field defaultValue="Grace" />);
  await expect.element(getByRole('textbox')).toHaveValue('Ada');
  await rerender(<Field defaultValue="Grace" value="Alan" />);
  await expect.element(getByRole('textbox')).toHaveValue('Alan');
  // Taking the value away again means an empty field. Neither "Ada" nor "Grace" may come back at
  // this point.
  await rerender(<Field defaultValue="Grace" />);
  await expect.element(getByRole('textbox')).toHaveValue('');
});

test('validates on every change and by ref', async () => {
  const ref = createRef<TextFieldHandle>();
  const screen = await render(<TextField {...checked} ref={ref} validateOnChange />);
  // Validating by ref works on a field that was never touched: the text is empty, so "required"
  // fails and its message appears without a blur.
  expect(ref.current?.validate()).toBe(false);
  await expect.element(screen.getByText('Please fill this in')).toBeVisible();
  await screen.getByTestId('email').fill('ada');
  await expect.element(screen.getByText('That is no address')).toBeVisible();
  await screen.getByTestId('email').fill('ada@example.com');
  await expect.element(screen.getByTestId('email.error')).not.toBeInTheDocument();
});

// The two messages have different sources: the failed check goes to the top, the error prop to the
// bottom. The error also takes the place of the helper text.
test('with `useTopErrors`, shows its own message above the text and the caller’s error below', async () => {
  const screen = await render(
    <TextField {...checked} useTopErrors helperText="For your receipts" error="Unknown address" />,
  );
  await screen.getByTestId('email').fill('ada');
  await userEvent.tab();
  const top = (text: string) => screen.getByText(text).element().getBoundingClientRect().top;
  const field = screen.getByTestId('email').element().getBoundingClientRect().top;
  expect(top('That is no address')).toBeLessThan(field);
  expect(top('Unknown address')).toBeGreaterThan(field);
  // The description joins the messages in the order of their ids, top before bottom.
  await expect.element(screen.getByTestId('email')).toHaveAccessibleDescription('That is no address Unknown address');
  await expect.element(screen.getByText('For your receipts')).not.toBeInTheDocument();
});

test('the return key submits, and clearing reports an empty text', async () => {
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
  // With blurOnSubmit set to false, the return key submits but leaves the focus in the field.
  expect(ref.current?.isFocused()).toBe(true);
  ref.current?.clear();
  // Clearing by ref takes the same path as typing, so the caller hears about it and can keep its
  // own state in step.
  expect(onChangeText).toHaveBeenLastCalledWith('');
  await expect.element(screen.getByTestId('email')).toHaveValue('');
});

// Positions count from the top left corner of the box, which is 300 wide. The icon is 24 wide, so
// x = 295 falls within the last 24 pixels of the row.
test.each<[string, TextFieldProps, { x: number; y: number }]>([
  ['the label', { floatingPlaceholder: true, value: 'Ada' }, { x: 20, y: 4 }],
  ['the space above the line', { floatingPlaceholder: true }, { x: 200, y: 48 }],
  ['the icon', { rightIconSource: { uri: 'data:image/gif;base64,R0lGODlhAQABAAAAACw=' } }, { x: 295, y: 12 }],
  ['the edge of a pill', { rounded: true }, { x: 10, y: 24 }],
])('a press on %s focuses the field and keeps it focused', async (_name, props, position) => {
  const ref = createRef<TextFieldHandle>();
  const onBlur = vi.fn();
  const screen = await render(
    <View testID="box" style={{ width: 300 }}>
      <TextField placeholder="Name" rightIconStyle={{ width: 24, height: 24 }} {...props} ref={ref} onBlur={onBlur} />
    </View>,
  );
  // The first press has to give the field the focus. The second lands outside the text of a field
  // that already has it, where a browser would normally take the focus away, and onBlur would
  // reveal even a short loss.
  for (const _press of ['first', 'second']) {
    await screen.getByTestId('box').click({ position });
    expect(ref.current?.isFocused()).toBe(true);
  }
  expect(onBlur).not.toHaveBeenCalled();
});

test('a multiline field is as high as its text, up to its maximum height', async () => {
  const screen = await render(
    <TextField multiline numberOfLines={2} placeholder="Message" testID="message" style={{ maxHeight: 120 }} />,
  );
  const field = screen.getByTestId('message');
  const height = () => field.element().getBoundingClientRect().height;
  const heights: number[] = [height()];
  for (const lines of [2, 3, 4, 9, 1]) {
    await field.fill(Array.from({ length: lines }, () => 'line').join('\n'));
    heights.push(height());
  }
  // A line is 24 high. The empty field and two lines give the minimum of 2 × 24 = 48, three give
  // 72 and four 96. Nine would need 216 but stop at 120, and a single line shrinks the field back
  // to 48.
  expect(heights).toEqual([48, 48, 72, 96, 120, 48]);
  // The text ends with a line break, so a third, still empty line must count: 3 × 24 = 72.
  await field.fill('line\nline\n');
  expect(height()).toBe(72);
});

test('a field button can be pressed by touch and by keyboard, and shows an error while it is empty', async () => {
  const onPress = vi.fn();
  const ref = createRef<FieldButtonHandle>();
  const field = (props: object = {}) => (
    <FieldButton
      ref={ref}
      floatingPlaceholder
      placeholder="Country"
      validate="required"
      validationMessage="Please choose one"
      onPress={onPress}
      {...props}
    />
  );
  const screen = await render(field());
  await screen.getByRole('button', { name: 'Country' }).click();
  // The click has left the focus on the button, so Enter presses it a second time.
  await userEvent.keyboard('{Enter}');
  expect(onPress).toHaveBeenCalledTimes(2);
  expect(ref.current?.validate()).toBe(false);
  const button = screen.getByRole('button');
  await expect.element(button).toHaveAccessibleDescription('Please choose one');
  // The new value alone removes the message; nothing calls validate again.
  await screen.rerender(field({ value: 'Germany' }));
  await expect.element(screen.getByRole('button', { name: 'Country, Germany' })).toBeVisible();
  await expect.element(screen.getByText('Please choose one')).not.toBeInTheDocument();
  await screen.rerender(field({ value: 'Germany', editable: false }));
  // A normal click would wait for the button to become enabled. Forcing it shows that a press on a
  // disabled button doesn't reach the caller, so the count stays at 2.
  await button.click({ force: true });
  expect(onPress).toHaveBeenCalledTimes(2);
});

test.each([
  // Safari on iPhones zooms in on fields with a smaller font.
  { os: 'ios', multiline: false, size: '16px' },
  { os: 'ios', multiline: true, size: '16px' },
  { os: 'android', multiline: false, size: '14px' },
] as const)('has a font that is large enough for the phone: %o', async ({ os, multiline, size }) => {
  // Set before rendering, so that the first render already sees the system. The style asks for 14,
  // which iOS has to raise to 16 and Android keeps.
  phone?.set({ os });
  const { getByRole } = await render(<TextField multiline={multiline} style={{ fontSize: 14 }} />);
  await expect.element(getByRole('textbox')).toHaveStyle({ fontSize: size });
});
