/*
 * Checks that the handlers receive the chip's own props and not those of the touchable inside it.
 */
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { Chip } from './Chip.tsx';

test('passes its props to `onPress` and `onDismiss`', async () => {
  const onPress = vi.fn();
  const onDismiss = vi.fn();
  const screen = await render(
    <>
      <Chip label="Bakery" onPress={onPress} />
      <Chip label="Florist" customValue={7} onPress={onPress} onDismiss={onDismiss} />
    </>,
  );
  await screen.getByRole('button', { name: 'Bakery' }).click();
  // The icon's name joins the chip's label and the dismiss label. This chip also has `onPress`,
  // which must stay uncalled.
  await screen.getByRole('button', { name: 'Florist, Dismiss' }).click();
  expect(onPress.mock.calls.map(([props]) => props.label)).toEqual(['Bakery']);
  expect(onDismiss.mock.calls.map(([props]) => props.customValue)).toEqual([7]);
});
