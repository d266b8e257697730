/*
 * Shows the avatar in its named sizes, with pictures, initials, automatic and theme colors,
 * fallbacks, ribbon and badge. The examples share an inline portrait, so they need no network for
 * it, and a wrapping row.
 */
import { Assets, Spacings, View } from '@vop/controls';
import type { ReactNode } from 'react';
import { PaletteColors } from '../../style/colors.ts';
import { ThemeView } from '../../style/ThemeView.tsx';
import { Avatar } from './Avatar.tsx';

/**
 * The SVG has to be encoded: the first raw "#" of a color would start the URL's fragment and cut
 * the picture off.
 */
const portrait = {
  uri: `data:image/svg+xml,${encodeURIComponent(
    '<svg xmlns="http://www.w3.org/2000/svg" width="80" height="80"><rect width="80" height="80" fill="#f2c9a1"/><circle cx="40" cy="32" r="16" fill="#7a4b2a"/><path d="M8 80a32 26 0 0164 0z" fill="#2f5d50"/></svg>',
  )}`,
};
const sizes = Object.values(Avatar.avatarSizes);
const Row = ({ children }: { children: ReactNode }) => (
  <View row centerV style={{ gap: Spacings.s3, flexWrap: 'wrap' }}>
    {children}
  </View>
);

export const Defaults = () => <Avatar />;
export const Pictures = () => (
  <Row>
    {sizes.map((size) => (
      <Avatar
        key={size}
        size={size}
        source={portrait}
        badgeProps={{ backgroundColor: Avatar.badgeStatusModes.ONLINE }}
      />
    ))}
  </Row>
);
/**
 * Without a source, each size shows "AL".
 */
export const Initials = () => (
  <Row>
    {sizes.map((size) => (
      <Avatar key={size} size={size} name="Ann Lee" />
    ))}
  </Row>
);
export const Colors = () => (
  <Row>
    {['Ann Lee', 'Grace Hopper', 'Ada Lovelace', 'Mary Ann Lee', 'Mary Jackson', 'Katherine Johnson'].map((name) => (
      <Avatar key={name} name={name} useAutoColors />
    ))}
    <ThemeView themeId="bakery">
      <Avatar name="Sun Flower" useCustomTheme />
    </ThemeView>
  </Row>
);
/**
 * In order: no picture and no text gives the default illustration, a picture that fails without
 * text gives the error picture, and one that fails with a label gives "?".
 */
export const Fallbacks = () => (
  <Row>
    <Avatar size="Medium" />
    <Avatar size="Medium" source={{ uri: '/missing.png' }} />
    <Avatar size="Medium" source={{ uri: '/missing.png' }} label="?" />
  </Row>
);
/**
 * At 80 pixels, a badge with an icon gets the size 'default'.
 */
export const Extras = () => (
  <Row>
    <Avatar size="Large" source={portrait} ribbonLabel="Admin" />
    <Avatar
      size="Large"
      source={portrait}
      badgePosition="TOP_LEFT"
      badgeProps={{ icon: Assets.icons.general.edit, backgroundColor: PaletteColors.primary }}
    />
  </Row>
);
