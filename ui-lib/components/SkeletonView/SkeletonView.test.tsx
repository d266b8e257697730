/*
 * Follows three copies of a placeholder through the change to content and back, using their
 * accessibility label to count them.
 */
import { Text } from '@vop/controls';
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { SkeletonView } from './SkeletonView.tsx';

test('the content replaces all placeholders, and is only rendered once', async () => {
  // Both states have the same structure, so a rerender updates the mounted copies and keeps their
  // state.
  const tree = (isReady: boolean) => (
    <SkeletonView template="listItem" times={3} showContent={isReady} renderContent={() => <Text>Content</Text>} />
  );
  const { getByLabelText, getByText, rerender } = await render(tree(false));
  const placeholders = getByLabelText('Loading list item');
  await expect.poll(() => placeholders.elements().length).toBe(3);
  await rerender(tree(true));
  await expect.element(getByText('Content')).toBeVisible();
  // Each copy fades for 400 ms before it goes, so this has to poll.
  await expect.poll(() => placeholders.elements().length).toBe(0);
  // The content stays, even if `showContent` is false again.
  await rerender(tree(false));
  await expect.element(getByText('Content')).toBeVisible();
});
