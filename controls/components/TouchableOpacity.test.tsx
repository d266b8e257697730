import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Colors } from '../foundation/tokens.ts';
import { Button, type ButtonProps } from './Button.tsx';
import { Text } from './Text.tsx';
import { TouchableOpacity } from './TouchableOpacity.tsx';
import { View } from './View.tsx';

test('hands back its own properties, to touch and keys alike', async () => {
  const onPress = vi.fn();
  const screen = await render(
    <TouchableOpacity customValue={7} onPress={onPress}>
      <Text>Row</Text>
    </TouchableOpacity>,
  );
  await screen.getByText('Row').click();
  await userEvent.keyboard('{Enter}');
  expect(onPress.mock.calls.map(([props]) => props.customValue)).toEqual([7, 7]);
});

test('of several quick presses the first counts', async () => {
  const onPress = vi.fn();
  const screen = await render(<Button label="Go" onPress={onPress} throttleTime={5000} />);
  await screen.getByText('Go').click();
  await screen.getByText('Go').click();
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('takes presses beside its box', async () => {
  const onPress = vi.fn();
  const screen = await render(
    <View style={{ padding: 30 }}>
      <TouchableOpacity testID="small" hitSlop={20} onPress={onPress} style={{ width: 10, height: 10 }} />
    </View>,
  );
  await screen.getByTestId('small').click({ position: { x: -15, y: 5 }, force: true });
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a disabled touchable keeps the press from what lies below', async () => {
  const below = vi.fn();
  const onPress = vi.fn();
  const screen = await render(
    <TouchableOpacity onPress={below}>
      <Button disabled label="Save" onPress={onPress} />
    </TouchableOpacity>,
  );
  await screen.getByText('Save').click({ force: true });
  expect(below).not.toHaveBeenCalled();
  expect(onPress).not.toHaveBeenCalled();
  await expect.element(screen.getByRole('button', { name: 'Save', disabled: true }).last()).toBeVisible();
});

test.each<[string, ButtonProps, { fill: string; label: string }]>([
  ['plain', { backgroundColor: '#2f5d50' }, { fill: '#2f5d50', label: Colors.white }],
  ['by modifier', { 'bg-white': true, grey10: true }, { fill: Colors.white, label: Colors.grey10 }],
  [
    'outline',
    { outline: true, outlineColor: '#2f5d50', backgroundColor: '#fff' },
    { fill: 'transparent', label: '#2f5d50' },
  ],
  ['link', { link: true, linkColor: '#2f5d50', 'bg-primary': true }, { fill: 'transparent', label: '#2f5d50' }],
  [
    'own label colour',
    { link: true, linkColor: '#2f5d50', color: '#aa0000' },
    { fill: 'transparent', label: '#aa0000' },
  ],
])('colours of a button: %s', async (_name, props, { fill, label }) => {
  const screen = await render(<Button {...props} label="Go" testID="button" />);
  await expect.element(screen.getByTestId('button')).toHaveStyle({ backgroundColor: fill });
  await expect.element(screen.getByText('Go')).toHaveStyle({ color: label });
});
