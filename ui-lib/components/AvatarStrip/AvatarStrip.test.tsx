/*
 * Checks in a browser how a strip appears to keyboard and screen reader users. If only the last
 * avatar can be pressed, the strip acts as one button; if several can, it is a group of separately
 * named buttons.
 */
import { Text } from '@vop/controls';
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { AvatarStrip } from './AvatarStrip.tsx';

test('is a single button if only the last avatar can be pressed, and keeps that avatar’s children', async () => {
  const onPress = vi.fn();
  // The count is drawn on top of the avatar's own children, so both have to stay visible.
  const last = { name: 'Grace Hopper', onPress, children: <Text>new</Text> };
  const screen = await render(<AvatarStrip avatars={[{ name: 'Ann Lee' }, last]} lastAvatarLabel={12} />);
  await expect.element(screen.getByText('new')).toBeVisible();
  await expect.element(screen.getByText('+12')).toBeVisible();
  await userEvent.tab();
  // Two avatars plus the 12 from the label. A single Tab is enough to reach the button.
  const button = screen.getByRole('button', { name: '14 people' });
  await expect.element(button).toHaveFocus();
  await userEvent.keyboard('{Enter}');
  await userEvent.keyboard(' ');
  // Screen readers click like this.
  (button.element() as HTMLElement).click();
  // One press each from Enter, Space and the click.
  expect(onPress).toHaveBeenCalledTimes(3);
});

test('every pressable avatar can be reached by keyboard', async () => {
  const pressed: string[] = [];
  const avatars = ['Ann Lee', 'Grace Hopper', 'Ada Lovelace'].map((name) => ({
    name,
    onPress: () => pressed.push(name),
  }));
  const screen = await render(<AvatarStrip avatars={avatars} />);
  await expect.element(screen.getByRole('group', { name: '3 people' })).toBeVisible();
  // Relies on the tab order being the order of the avatars.
  for (const { name } of avatars) {
    await userEvent.tab();
    await expect.element(screen.getByRole('button', { name, exact: true })).toHaveFocus();
    await userEvent.keyboard('{Enter}');
  }
  expect(pressed).toEqual(avatars.map(({ name }) => name));
});
