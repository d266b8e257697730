import { phone } from '@vop/platform';
import { afterEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Drawer } from './Drawer.tsx';
import { Text } from './Text.tsx';
import { View } from './View.tsx';

afterEach(() => phone?.reset());

const directions = test.each([{ isRTL: false }, { isRTL: true }]);

async function open({ isRTL }: { isRTL: boolean }) {
  phone?.set({ isRTL });
  const onPress = vi.fn();
  const screen = await render(
    <View {...{ dir: isRTL ? 'rtl' : 'ltr' }} style={{ width: 300 }}>
      <input aria-label="Before" />
      <Drawer leftItem={{ label: 'Done', onPress }} rightItems={[{ label: 'Later' }, { label: 'Delete', onPress }]}>
        <Text style={{ height: 60 }}>Rye for Ada</Text>
      </Drawer>
      <input aria-label="After" />
    </View>,
  );
  const row = screen.getByText('Rye for Ada');
  const home = row.element().getBoundingClientRect().left;
  /** How far the row stands aside, where reading leads. */
  const shift = () => Math.round(row.element().getBoundingClientRect().left - home) * (isRTL ? -1 : 1) + 0;
  return { ...screen, row, shift, onPress, forward: isRTL ? -1 : 1 };
}

directions('a swipe bares the buttons, which a press or a swipe back hides: %o', async (direction) => {
  const { row, shift, onPress, forward, getByRole } = await open(direction);
  const swipe = (distance: number) =>
    row.dropTo(row, {
      steps: 5,
      sourcePosition: { x: 150, y: 30 },
      targetPosition: { x: 150 + forward * distance, y: 32 },
    });
  await swipe(-100);
  await expect.poll(shift).toBeLessThan(-140);
  await getByRole('button', { name: 'Delete' }).click();
  expect(onPress).toHaveBeenCalledTimes(1);
  await expect.poll(shift).toBe(0);
  await swipe(60);
  await expect.poll(shift).toBeGreaterThan(70);
  await swipe(-60);
  await expect.poll(shift).toBe(0);
});

directions('the Tab key reaches each button and bares it: %o', async (direction) => {
  const { shift, getByRole } = await open(direction);
  await getByRole('textbox', { name: 'Before' }).click();
  await userEvent.tab();
  await expect.element(getByRole('button', { name: 'Done' })).toHaveFocus();
  await expect.poll(shift).toBeGreaterThan(70);
  await userEvent.tab();
  await expect.element(getByRole('button', { name: 'Later' })).toHaveFocus();
  await expect.poll(shift).toBeLessThan(-140);
  await userEvent.tab();
  await userEvent.tab();
  await expect.element(getByRole('textbox', { name: 'After' })).toHaveFocus();
  await expect.poll(shift).toBe(0);
});
