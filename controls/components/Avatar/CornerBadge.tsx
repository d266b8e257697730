import type { ViewStyle } from 'react-native';
import { Badge, type BadgeProps } from '../Badge.tsx';
import { View } from '../View.tsx';

export const badgePosition = {
  TOP_LEFT: 'TOP_LEFT',
  TOP_RIGHT: 'TOP_RIGHT',
  BOTTOM_LEFT: 'BOTTOM_LEFT',
  BOTTOM_RIGHT: 'BOTTOM_RIGHT',
} as const;

export type BadgePosition = keyof typeof badgePosition;

interface CornerBadgeProps {
  position: BadgePosition;
  /** Distance of the badge's middle from the box's corner, on both axes. */
  inset: number;
  badgeProps: BadgeProps;
}

/** A badge whose middle lies at a corner, whatever its size. */
export function CornerBadge({ position, inset, badgeProps }: CornerBadgeProps) {
  const [vertical, horizontal] = position.split('_');
  const place: ViewStyle = {
    [vertical === 'TOP' ? 'top' : 'bottom']: inset,
    [horizontal === 'LEFT' ? 'start' : 'end']: inset,
  };
  return (
    <View pointerEvents="box-none" center style={{ position: 'absolute', width: 0, height: 0, ...place }}>
      <Badge {...badgeProps} />
    </View>
  );
}
