/*
 * Wraps a list item and reacts to `active`: the row gets a shadow, turns slightly transparent and
 * gives haptic feedback. It follows the prop and doesn't detect the drag itself.
 */
import { Shadows, useAnimatedTo } from '@vop/controls';
import { useEffect, useRef } from 'react';
import { Animated, Easing } from 'react-native';
import { HapticService } from '../../services/HapticService.ts';
import { ListItem } from './ListItem.tsx';
import type { ListItemProps } from './listItemProps.ts';

export interface DraggableItemProps extends ListItemProps {
  /** Whether the row is being dragged. The list handles the gesture. */
  active?: boolean;
}

const EASING = Easing.inOut(Easing.ease);

/** A list item that is raised while it is dragged. */
export function DraggableItem({ active = false, containerStyle, ...item }: DraggableItemProps) {
  const lift = useAnimatedTo(active ? 1 : 0, { duration: 120, easing: EASING });
  // Starts with the first value, so mounting a row that is already active gives no feedback. After
  // that, both picking up and putting down do.
  const wasActive = useRef(active);
  useEffect(() => {
    if (wasActive.current === active) return;
    wasActive.current = active;
    HapticService.triggerHaptic(HapticService.HapticType.selection);
  }, [active]);

  // Fades from 1 to 0.94 within 120 ms. When `active` ends, the style is removed and the row is
  // opaque at once.
  const opacity = lift.interpolate({ inputRange: [0, 1], outputRange: [1, 0.94] });
  return (
    <Animated.View style={active && { opacity }}>
      <ListItem {...item} draggable containerStyle={[active && Shadows.sh30.bottom, containerStyle]} />
    </Animated.View>
  );
}
