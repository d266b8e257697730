/*
 * Lays a strip over the bottom of its parent that runs from transparent to a solid tint, and
 * renders nothing unless `visible` is set.
 */
import { StyleSheet } from 'react-native';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { gradient } from '../foundation/gradient.ts';
import { Colors } from '../foundation/tokens.ts';
import { View } from './View.tsx';

export interface FaderProps {
  visible?: boolean;
  size?: number;
  /**
   * The strip ends in this color, so it blends in when it equals the background.
   */
  tintColor?: string;
}

/** Fades out the content above the bottom edge to show that there is more. */
function FaderView({ visible, size = 100, tintColor = Colors.white }: FaderProps) {
  if (!visible) return null;
  // Touches pass through the strip to the content under it.
  return (
    <View
      pointerEvents="none"
      style={[styles.fader, { height: size }, gradient('to bottom', [Colors.rgba(tintColor, 0), tintColor])]}
    />
  );
}
FaderView.displayName = 'Fader';

export const Fader = asBaseComponent(FaderView);

const styles = StyleSheet.create({
  fader: { position: 'absolute', start: 0, end: 0, bottom: 0 },
});
