/*
 * Tests how dialogs react to keys, focus and presses in a real browser, and how they work together
 * with a modal below them. Most tests open an alert through `Alert`, answer it by button, keyboard
 * or `phone.back`, and then check that it has left the document. The last one covers right-to-left
 * layout instead.
 */
import { Pressable, Text, View } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { I18nManager } from '../device/I18nManager.ts';
import { phone } from '../phone.ts';
import { Modal } from '../views/Modal.tsx';
import { Alert } from './Alert.ts';

afterEach(() => phone?.reset());

test('only its buttons close an alert, and the modal below stays open', async () => {
  const onRequestClose = vi.fn();
  const onPress = vi.fn();
  await render(
    <Modal onRequestClose={onRequestClose}>
      <Text>Below</Text>
    </Modal>,
  );
  Alert.alert('Title', 'Message', [{ text: 'Yes', onPress }, { text: 'No' }]);
  const alert = page.getByRole('alertdialog', { name: 'Title' });
  // Neither button has the cancel style or stands alone, so there is none that the back key could
  // press.
  await userEvent.keyboard('{Escape}');
  phone?.back();
  await expect.element(alert).toBeVisible();
  expect(onRequestClose).not.toHaveBeenCalled();

  await page.getByRole('button', { name: 'Yes' }).click();
  await expect.element(alert).not.toBeInTheDocument();
  expect(onPress).toHaveBeenCalledOnce();
  await expect.element(page.getByText('Below')).toBeVisible();
  expect(onRequestClose).not.toHaveBeenCalled();

  // With the alert gone, both keys reach the modal again and ask it to close once each, hence two
  // calls.
  phone?.back();
  await userEvent.keyboard('{Escape}');
  expect(onRequestClose).toHaveBeenCalledTimes(2);
});

test.each([
  [[{ text: 'OK' }], 'OK'],
  [[{ text: 'Delete' }, { text: 'Keep', style: 'cancel' as const }], 'Keep'],
])('with the buttons %o, the back key presses "%s"', async (buttons, expected) => {
  const onPress = vi.fn();
  const answers = buttons.map((button) => ({ ...button, onPress: () => onPress(button.text) }));
  Alert.alert('Title', 'Message', answers);
  phone?.back();
  // Needs no waiting: the button's click handler closes the dialog and calls `onPress`
  // synchronously.
  expect(onPress).toHaveBeenCalledExactlyOnceWith(expected);
  await expect.element(page.getByRole('alertdialog')).not.toBeInTheDocument();
});

test('an alert without a title is named by its message', async () => {
  // The message becomes the label, so `showDialog` adds no description that would repeat it.
  Alert.alert('', 'Saved');
  await expect.element(page.getByRole('alertdialog', { name: 'Saved' })).toHaveAccessibleDescription('');
});

test('a held Enter key opens an alert without closing it, and the focus returns after the answer', async () => {
  await render(<Pressable role="button" accessibilityLabel="Delete" onPress={() => Alert.alert('Title', 'Message')} />);
  const opener = page.getByRole('button', { name: 'Delete' });
  opener.element().focus();
  // The key goes down five times before its release. The dialog itself holds the focus, so the
  // repeats don't press OK.
  await userEvent.keyboard('{Enter>5/}');
  await expect.element(page.getByRole('alertdialog')).toHaveFocus();
  // Tab moves the focus from the dialog to its only button, the default OK.
  await userEvent.keyboard('{Tab}{Enter}');
  await expect.element(page.getByRole('alertdialog')).not.toBeInTheDocument();
  await expect.element(opener).toHaveFocus();
});

test('mirrors rows and start margins in right-to-left layouts, including in modals', async () => {
  const row = (name: string) => (
    <View testID={name} style={{ flexDirection: 'row', width: 100 }}>
      <View testID={`${name}-child`} style={{ width: 10, height: 10, marginStart: 20 }} />
    </View>
  );
  const direction = { dir: 'rtl' };
  I18nManager.forceRTL(true);
  await render(
    <View {...direction}>
      {row('page')}
      <Modal>{row('modal')}</Modal>
    </View>,
  );
  for (const name of ['page', 'modal']) {
    const side = (id: string) => page.getByTestId(id).element().getBoundingClientRect().right;
    // When mirrored, the child starts at the row's right edge, and its start margin keeps it 20 px
    // away. Left to right, the distance would be 100 - 20 - 10 = 70.
    expect(side(name) - side(`${name}-child`)).toBe(20);
  }
});
