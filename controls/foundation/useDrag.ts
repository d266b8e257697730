import { useState } from 'react';
import { type PanResponderGestureState as Gesture, PanResponder, StyleSheet } from 'react-native';
import { useLatest } from './useLatest.ts';

interface Drag {
  axis: 'x' | 'y';
  onMove(distance: number): void;
  /** The finger has gone, or has turned out to scroll what lies around. The speed is in points per millisecond. */
  onEnd(distance: number, speed: number): void;
}

/** For the view that is dragged along an axis: fingers that move across still scroll, and nobody selects its text. */
export const draggable = StyleSheet.create({
  x: { touchAction: 'pan-y', userSelect: 'none' } as object,
  y: { touchAction: 'pan-x', userSelect: 'none' } as object,
});

/** Follows a finger along one axis, and leaves it to what lies around when it moves across. */
export function useDrag(drag: Drag) {
  const latest = useLatest(drag);
  // Created once, since the view may be drawn again while a finger drags it.
  const [{ panHandlers }] = useState(() => {
    const along = ({ dx, dy }: Gesture) => (latest.current.axis === 'x' ? dx : dy);
    const across = ({ dx, dy }: Gesture) => (latest.current.axis === 'x' ? dy : dx);
    const end = (_event: unknown, gesture: Gesture) =>
      latest.current.onEnd(along(gesture), latest.current.axis === 'x' ? gesture.vx : gesture.vy);
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_event, gesture) =>
        Math.abs(along(gesture)) > 5 && Math.abs(along(gesture)) > Math.abs(across(gesture)),
      onPanResponderMove: (_event, gesture) => latest.current.onMove(along(gesture)),
      onPanResponderRelease: end,
      onPanResponderTerminate: end,
    });
  });
  return panHandlers;
}
