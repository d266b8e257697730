/*
 * Shows avatars with pictures and avatars with labels, at several sizes and with different badges.
 * The pictures come from a data URI, so they need no network, while one avatar deliberately points
 * to a missing file.
 */
import type { ReactNode } from 'react';
import { Colors } from '../../foundation/tokens.ts';
import { View } from '../View.tsx';
import { AvatarBase } from './AvatarBase.tsx';

/**
 * The SVG has to be encoded, because a bare "#" in its colors would start the URL's fragment and
 * cut the picture off.
 */
const portrait = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="80" height="80"><rect width="80" height="80" fill="#f2c9a1"/><circle cx="40" cy="32" r="16" fill="#7a4b2a"/><path d="M8 80a32 26 0 0164 0z" fill="#2f5d50"/></svg>',
)}`;
const Row = ({ children }: { children: ReactNode }) => (
  <View row centerV style={{ gap: 16 }}>
    {children}
  </View>
);

export const Pictures = () => (
  <Row>
    <AvatarBase size={80} animate source={{ uri: portrait }} badgeProps={{ backgroundColor: Colors.green30 }} />
    <AvatarBase source={{ uri: portrait }} badgeProps={{ size: 'pimpleBig', backgroundColor: Colors.green30 }} />
    <AvatarBase size={28} source={{ uri: portrait }} />
  </Row>
);
/**
 * The name "Grace Hopper" has 12 characters and there are two colors, so 12 % 2 picks the first.
 * The last picture fails to load, which leaves its label visible.
 */
export const Labels = () => (
  <Row>
    <AvatarBase
      size={80}
      label="AL"
      backgroundColor={Colors.primary}
      badgePosition="TOP_LEFT"
      badgeProps={{ label: 3 }}
    />
    <AvatarBase
      label="GH"
      name="Grace Hopper"
      autoColorsConfig={{ colors: ['#7a4bd1', '#d1764b'], hash: (name) => name.length, fallback: Colors.grey50 }}
    />
    <AvatarBase label="?" source={{ uri: '/missing.png' }} />
  </Row>
);
