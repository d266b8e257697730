/*
 * Moves the focus between real text fields in a browser and records the height that each keyboard
 * event reports.
 */
import { TextInput, View } from 'react-native';
import { afterEach, expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { phone } from '../phone.ts';
import { Keyboard } from './Keyboard.ts';

afterEach(() => phone?.reset());

test('the keyboard is open while a text field has the focus', async () => {
  const heights: number[] = [];
  phone?.set({ keyboardHeight: 300 });
  for (const event of ['keyboardDidShow', 'keyboardDidHide'] as const) {
    Keyboard.addListener(event, ({ endCoordinates }) => heights.push(endCoordinates.height));
  }
  const screen = await render(
    <View>
      <TextInput testID="first" />
      <TextInput testID="second" multiline />
    </View>,
  );
  await page.getByTestId('first').click();
  await page.getByTestId('second').click();
  // Going from the first field to the second emits nothing, so there is still just one entry.
  expect(heights).toEqual([300]);
  Keyboard.dismiss();
  expect(heights).toEqual([300, 0]);

  await page.getByTestId('first').click();
  await screen.unmount();
  // Unmounting removes the focused field, which must also close the keyboard. Polling allows the
  // event to come late.
  await expect.poll(() => heights).toEqual([300, 0, 300, 0]);
});
