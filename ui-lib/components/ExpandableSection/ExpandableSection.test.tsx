/*
 * Checks that collapsing a section hides its content without losing what was typed, and that mouse
 * and keyboard both toggle it.
 */
import { TextField } from '@vop/controls';
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { ExpandableSection } from './ExpandableSection.tsx';

test('keeps what the user has typed while it is collapsed, but hides it', async () => {
  const onValueChange = vi.fn();
  const { getByRole } = await render(
    <ExpandableSection title="Delivery" {...{ onValueChange }}>
      <TextField accessibilityLabel="Street" />
    </ExpandableSection>,
  );
  const heading = getByRole('button', { name: 'Delivery' });
  const field = getByRole('textbox', { name: 'Street' });
  expect(heading.element().clientHeight).toBeGreaterThan(50);
  // A role query skips elements that are hidden from accessibility, so this also holds when the
  // field is still mounted.
  await expect.element(field).not.toBeInTheDocument();
  await heading.click();
  await field.fill('Mill Lane 4');
  await heading.click();
  await expect.element(field).not.toBeInTheDocument();
  // The heading has kept the focus from the click, so Enter presses it.
  await userEvent.keyboard('{Enter}');
  await expect.element(field).toHaveValue('Mill Lane 4');
  await expect.element(heading).toHaveAttribute('aria-expanded', 'true');
  expect(onValueChange.mock.calls.flat()).toEqual([true, false, true]);
});
