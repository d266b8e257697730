/*
 * Tests the group's keyboard behavior in a browser with real key presses: where Tab stops, where
 * the arrow keys move and what is reported.
 */
import { phone } from '@vop/platform';
import { afterEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { RadioButton } from './RadioButton.tsx';
import { RadioGroup, type RadioGroupProps } from './RadioGroup.tsx';
import { View } from './View.tsx';

// Keeps a direction set by one test from reaching the next.
afterEach(() => phone?.reset());

/**
 * The view around each button makes it a nested child, as in real layouts. "Gone" is disabled, so
 * it never becomes a choice.
 */
const Example = ({ names, ...props }: RadioGroupProps & { names: string[] }) => (
  <RadioGroup accessibilityLabel="Font" {...props}>
    {names.map((name) => (
      <View key={name}>
        <RadioButton value={name} label={name} disabled={name === 'Gone'} />
      </View>
    ))}
  </RadioGroup>
);

test.each([{ isRTL: false }, { isRTL: true }])('is one tab stop, and arrow keys select: %o', async ({ isRTL }) => {
  phone?.set({ isRTL });
  // Left and right swap in right-to-left languages. Up and down don't.
  const [next, before] = isRTL ? ['{ArrowLeft}', '{ArrowRight}'] : ['{ArrowRight}', '{ArrowLeft}'];
  const onValueChange = vi.fn();
  const names = ['Gone', 'Serif', 'Sans', 'Script'];
  const screen = await render(<Example names={names} onValueChange={onValueChange} />);
  const radio = (name: string) => screen.getByRole('radio', { name });

  await userEvent.tab();
  await expect.element(radio('Serif')).toHaveFocus();
  // Tab only moves the focus. With nothing chosen, it stops at the first enabled button without
  // selecting it.
  expect(onValueChange).not.toHaveBeenCalled();
  // The choices are Serif 0, Sans 1 and Script 2. The keys go to 1, to 2, past the end to 0, back
  // past the start to 2, and then to 1.
  await userEvent.keyboard(`${next}{ArrowDown}${next}${before}{ArrowUp}`);
  expect(onValueChange.mock.calls.flat()).toEqual(['Sans', 'Script', 'Serif', 'Script', 'Sans']);
  await expect.element(radio('Sans')).toHaveFocus();
  await expect.element(radio('Sans')).toBeChecked();
  // The other buttons have a `tabIndex` of -1, so one more Tab leaves the group.
  await userEvent.tab();
  expect(screen.container.contains(document.activeElement)).toBe(false);
});

test('the arrow keys follow the order on the screen, even for buttons added later', async () => {
  const onValueChange = vi.fn();
  const screen = await render(<Example names={['Sans', 'Script']} value="Sans" />);
  // "Serif" mounts after the other two have joined, but is sorted in before them by its position
  // in the document.
  await screen.rerender(<Example names={['Serif', 'Sans', 'Script']} value="Sans" onValueChange={onValueChange} />);
  await screen.getByRole('radio', { name: 'Sans' }).click();
  // Clicking the chosen button focuses it but reports nothing, as the value stays the same.
  expect(onValueChange).not.toHaveBeenCalled();
  await userEvent.keyboard('{ArrowUp}');
  expect(onValueChange.mock.calls).toEqual([['Serif']]);
});
