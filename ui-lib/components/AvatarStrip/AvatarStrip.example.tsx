/*
 * Shows strips of initials with automatic colors, with and without a count of further people.
 */
import { AvatarStrip, type AvatarStripProps } from './AvatarStrip.tsx';

const People = (props: Omit<AvatarStripProps, 'avatars'>) => (
  <AvatarStrip
    {...props}
    avatars={['Ann Lee', 'Grace Hopper', 'Ada Lovelace', 'Mary Jackson'].map((name) => ({ name, useAutoColors: true }))}
  />
);

export const Defaults = () => <AvatarStrip avatars={[{ name: 'Ann Lee' }, { name: 'Grace Hopper' }, {}]} />;
export const Plain = () => <People avatarSize={40} />;
export const WithCount = () => <People avatarSize={40} lastAvatarLabel={12} />;
/**
 * Below 40 pixels the count uses the smaller text style; 1500 is shown as "+1k".
 */
export const Small = () => <People avatarSize={28} lastAvatarLabel={1500} overlapSize={8} />;
