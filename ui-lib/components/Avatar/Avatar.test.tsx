/*
 * Checks the helpers for initials and badge sizes as plain functions, then renders the avatar in a
 * browser to check its fallback text and what screen readers get.
 */
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { Avatar } from './Avatar.tsx';
import { getBadgeSize, nameToInitials } from './avatarHelper.ts';

// With a count of 3, the first two words and the last one are used, so "van" is skipped. A count
// of 7 acts like 2. The space after "Ann Lee " makes the last word empty, which leaves "A". The
// joined emoji stays one character.
test.each<[string, number, string]>([
  ['Ann Lee', 2, 'AL'],
  ['Mary Ann Lee', 2, 'ML'],
  ['Mary Ann Lee', 3, 'MAL'],
  ['Mary Ann van Lee', 3, 'MAL'],
  ['Mary Ann Lee', 1, 'M'],
  ['Ann Lee ', 2, 'A'],
  ['ann', 7, 'A'],
  ['👩‍🍳 Bakery', 2, '👩‍🍳B'],
  ['', 2, ''],
])('the initials of "%s", at most %i', (name, count, expected) => {
  expect(nameToInitials(name, count)).toBe(expected);
});

// The limits are exclusive: 28 pixels still gets the smallest badge, 29 the next one. Each pair is
// without and with an icon.
test('a badge grows with its avatar', () => {
  expect(
    [20, 28, 29, 48, 60, 80, 120].map((pixels) => [getBadgeSize(pixels, false), getBadgeSize(pixels, true)]),
  ).toEqual([
    ['pimpleSmall', 'pimpleBig'],
    ['pimpleSmall', 'pimpleBig'],
    ['pimpleBig', 'small'],
    ['pimpleBig', 'small'],
    ['small', 'default'],
    ['default', 'default'],
    ['default', 'large'],
  ]);
});

test('shows the label if the picture fails to load', async () => {
  const onImageLoadError = vi.fn();
  const { getByText } = await render(
    <Avatar
      source={{ uri: 'data:image/png;base64,broken' }}
      name="Ann Lee"
      label="?"
      onImageLoadError={onImageLoadError}
    />,
  );
  await expect.element(getByText('?')).toBeVisible();
  // The label wins over the initials, although a name is given.
  expect(getByText('AL').query()).toBeNull();
  expect(onImageLoadError).toHaveBeenCalledOnce();
});

test('screen readers read the name and the badge’s number, not the initials', async () => {
  const screen = await render(<Avatar name="Ann Lee" size={80} badgeProps={{ label: 3 }} onPress={() => {}} />);
  await expect.element(screen.getByRole('button', { name: /^Ann Lee\s*3$/ })).toBeVisible();
  await screen.rerender(<Avatar name="Ann Lee" />);
  // Without `onPress`, the same avatar is a picture rather than a button.
  await expect.element(screen.getByRole('img', { name: 'Ann Lee' })).toBeVisible();
  // For avatars next to the name.
  await screen.rerender(<Avatar name="Ann Lee" accessibilityLabel="" />);
  await expect.element(screen.getByRole('img', { includeHidden: false })).not.toBeInTheDocument();
});
