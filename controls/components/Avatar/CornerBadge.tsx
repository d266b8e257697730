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
  /** The distance between the badge's center and the box's corner, on both axes. */
  inset: number;
  badgeProps: BadgeProps;
}

/** Centers a badge of any size on a corner. */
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
