import { useState } from 'react';
import { type PanResponderGestureState as Gesture, PanResponder, StyleSheet } from 'react-native';
import { useLatest } from './useLatest.ts';

interface Drag {
  axis: 'x' | 'y';
  onMove(distance: number): void;
  /** Called when the finger is lifted or starts to scroll instead. `speed` is in points per millisecond. */
  onEnd(distance: number, speed: number): void;
}

/** Styles for a view that can be dragged along one axis. Dragging along the other one still scrolls. */
export const draggable = StyleSheet.create({
  x: { touchAction: 'pan-y', userSelect: 'none' } as object,
  y: { touchAction: 'pan-x', userSelect: 'none' } as object,
});

/** Handles dragging along one axis. Other movements are left to the views around it. */
export function useDrag(drag: Drag) {
  const latest = useLatest(drag);
  // Created once, because the view may render again during the drag.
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
