/*
 * Checks in a real browser that a `StackAggregator` works without a pointer: the keyboard expands
 * and collapses it, focus moves between its two controls, and the collapsed stack is named after
 * its front card.
 */
import { Button, Card, Text } from '@vop/controls';
import { expect, test } from 'vitest';
import { cdp, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { StackAggregator } from './StackAggregator.tsx';

test('expands and collapses by keyboard, and keeps the focus', async () => {
  const { getByRole, getByText } = await render(
    <StackAggregator>
      <Card>
        <Text>Rye for Ada</Text>
        <Button label="Done" />
      </Card>
      <Card>
        <Text>Cake for Grace</Text>
      </Card>
    </StackAggregator>,
  );
  const stack = getByRole('button', { name: 'Rye for Ada' });
  // The "Done" button inside the front card is inert while the stack is collapsed, so the first
  // tab stop is the stack itself.
  await userEvent.tab();
  await expect.element(stack).toHaveFocus();
  await expect.element(getByText('Cake for Grace')).not.toBeInTheDocument();
  await userEvent.keyboard('{Enter}');
  await expect.element(getByText('Cake for Grace')).toBeVisible();
  await expect.element(getByRole('button', { name: 'Show less' })).toHaveFocus();
  // The focus is already on "Show less", so Enter collapses the list. The stack's control is
  // mounted anew then, and has to receive the focus again.
  await userEvent.keyboard('{Enter}');
  await expect.element(stack).toHaveFocus();
});

test('has the front card’s text as accessible name', async () => {
  await render(
    <StackAggregator>
      <Text>Rye for Ada</Text>
      <Text>Cake for Grace</Text>
    </StackAggregator>,
  );
  // The browser's own accessibility tree, because locators find names that it doesn't expose.
  const session = cdp();
  const { frameTree } = await session.send('Page.getFrameTree');
  // Tests run in a frame inside the runner's page, so the tree is requested for that child frame.
  const { nodes } = await session.send('Accessibility.getFullAXTree', { frameId: frameTree.childFrames![0]!.frame.id });
  expect(nodes.find(({ role }) => role?.value === 'button')?.name?.value).toBe('Rye for Ada');
});
