import { type BadgeSize, Colors } from '@vop/controls';

export const AvatarSize = {
  XLARGE: 'XLarge',
  LARGE: 'Large',
  MEDIUM: 'Medium',
  SMALL: 'Small',
  XSMALL: 'XSmall',
  XXSMALL: 'XXSmall',
  XXXSMALL: 'XXXSMALL',
} as const;
export type AvatarSize = (typeof AvatarSize)[keyof typeof AvatarSize];

const PIXELS: Partial<Record<string, number>> = {
  XLarge: 120,
  Large: 80,
  Medium: 60,
  Small: 48,
  XSmall: 40,
  XXSmall: 28,
  XXXSMALL: 20,
};

export const getAvatarSize = (size?: AvatarSize | number): number =>
  typeof size === 'number' ? size : (PIXELS[size ?? ''] ?? 48);

/** For avatars larger than `above`: the size of a badge without an icon, and of one with an icon. */
const BADGE_SIZES: [above: number, plain: BadgeSize, withIcon: BadgeSize][] = [
  [90, 'default', 'large'],
  [70, 'default', 'default'],
  [55, 'small', 'default'],
  [28, 'pimpleBig', 'small'],
];

export function getBadgeSize(pixels: number, hasIcon: boolean): BadgeSize {
  const [, plain, withIcon] = BADGE_SIZES.find(([above]) => pixels > above) ?? [0, 'pimpleSmall', 'pimpleBig'];
  return hasIcon ? withIcon : plain;
}

const characters = new Intl.Segmenter();
/** Handles characters that consist of several code units. */
const firstCharacter = (text: string) => [...characters.segment(text)][0]?.segment ?? '';

/** Returns "ML" for "Mary Ann Lee" and a count of 2. */
export function nameToInitials(name = '', count = 2): string {
  const words = name.split(' ');
  const first = words.slice(0, count === 3 ? 2 : 1);
  const last = count === 1 ? [] : words.slice(first.length).slice(-1);
  return [...first, ...last].map(firstCharacter).join('').toUpperCase();
}

export const hashStringToNumber = (text: string) =>
  Array.from({ length: text.length }, (_, index) => text.charCodeAt(index)).reduce((sum, code) => sum + code, 0);

export const avatarColorList = () => [
  Colors.avatar1,
  Colors.avatar2,
  Colors.avatar3,
  Colors.avatar4,
  Colors.avatar5,
  Colors.avatar6,
];
