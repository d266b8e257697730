import { expect, test, vi } from 'vitest';
import { getAvatarSize, hasLeft, hasRight, hasThreeRows } from './listItemModel.ts';

const texts = { title: 'Title', subtitle: 'Subtitle' };

test.each([
  ['an avatar', hasLeft, { avatar: {} }, true],
  ['a preset in its place', hasLeft, { avatar: {}, preset: 'expandable' }, false],
  ['no checkmark now, though others have one', hasRight, { showCheckmark: false }, true],
  ['a badge', hasRight, { ...texts, badgeText: 3 }, true],
  ['a badge that stands in the middle', hasRight, { ...texts, badgeText: 3, accessoryLabel: 'Now' }, false],
  ['two lines of subtitle', hasThreeRows, { ...texts, subtitleLines: 2 }, true],
  ['two texts', hasThreeRows, texts, false],
] as const)('%s', (_name, predicate, props, expected) => {
  expect(predicate(props)).toBe(expected);
});

test('still knows the former names of avatar sizes', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  expect(['large', 'XLarge', 56].map((size) => getAvatarSize(size as 'large'))).toEqual(['Small', 'XLarge', 56]);
  expect(warn.mock.calls).toEqual([[expect.stringMatching(/Avatar\.avatarSizes\.SMALL$/)]]);
});
