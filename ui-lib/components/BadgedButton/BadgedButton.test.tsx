/*
 * Checks that the badge's meaning is part of the button's accessible name, that a click calls
 * `onPress` once, and that the badge's own text isn't read a second time.
 */
import { Assets } from '@vop/controls';
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { BadgedButton, type BadgedButtonProps } from './BadgedButton.tsx';

// The second case has a count, the third only a dot, and the last no badge, so nothing follows
// "Messages".
test.each<[string, BadgedButtonProps]>([
  ['3 new items', { badgeProps: { label: 3 } }],
  ['Messages, 3 new items', { accessibilityLabel: 'Messages', badgeProps: { label: 3 } }],
  ['Messages, new items', { accessibilityLabel: 'Messages' }],
  ['Messages', { accessibilityLabel: 'Messages', hideBadge: true }],
])('has the accessible name "%s"', async (name, props) => {
  const onPress = vi.fn();
  const buttonProps = { iconSource: Assets.icons.general.mail };
  const { getByRole, container } = await render(
    <BadgedButton buttonProps={buttonProps} onPress={onPress} {...props} />,
  );
  await getByRole('button', { name, exact: true }).click();
  expect(onPress).toHaveBeenCalledTimes(1);
  // The accessible name includes the number, so the badge itself is hidden from screen readers.
  const hidden = container.querySelector('[aria-hidden=true]')?.textContent ?? '';
  // All text has to be inside the hidden badge. Without a count, both sides are empty.
  expect(container.textContent).toBe(hidden);
});
