/*
 * Darkens an area with the huge shadow of an empty box that lies on the frame, so the frame itself
 * stays bright. The frame is in window coordinates but the box is placed relative to the overlay,
 * so the overlay measures its own position on layout and subtracts it.
 */
import { useRef, useState } from 'react';
import { type View as NativeView, StyleSheet } from 'react-native';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { View, type ViewProps } from './View.tsx';

export interface WindowFrame {
  x: number;
  y: number;
  width: number;
  height: number;
}

export type HighlighterOverlayViewProps = ViewProps & {
  /** The part that isn't darkened. */
  frame?: WindowFrame;
};

function OverlayView({ frame, style, children, ...view }: HighlighterOverlayViewProps) {
  const overlay = useRef<NativeView>(null);
  // With the overlay at x = 20, a frame at x = 120 puts the box at 100.
  const [origin, setOrigin] = useState({ x: 0, y: 0 });
  // Without a frame the box has no size, and its shadow covers the whole parent.
  const { x = 0, y = 0, width = 0, height = 0 } = frame ?? {};
  return (
    <View
      {...view}
      ref={overlay}
      onLayout={() => overlay.current?.measureInWindow((x, y) => setOrigin({ x, y }))}
      style={[StyleSheet.absoluteFill, styles.clip, style]}
    >
      <View style={[styles.gap, { left: x - origin.x, top: y - origin.y, width, height }]} />
      {children}
    </View>
  );
}
OverlayView.displayName = 'HighlighterOverlayView';

/** Darkens its parent except for one frame. */
export const HighlighterOverlayView = asBaseComponent(OverlayView);

const styles = StyleSheet.create({
  clip: { overflow: 'hidden' },
  // The shadow is larger than any screen.
  gap: { position: 'absolute', borderRadius: 8, boxShadow: '0 0 0 9999px rgba(0, 0, 0, 0.75)' },
});
