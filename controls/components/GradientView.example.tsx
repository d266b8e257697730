/*
 * Shows the same two colors from top to bottom, from corner to corner, and from the right edge to
 * the center.
 */
import { type GradientOptions, GradientView } from './GradientView.tsx';
import { View } from './View.tsx';

const Box = (props: GradientOptions) => <GradientView {...props} style={{ width: 110, height: 80, borderRadius: 8 }} />;
const colors = ['#2b5ff5', '#c84bd1'];

export const Directions = () => (
  <View row style={{ flexWrap: 'wrap', gap: 16 }}>
    <Box colors={colors} />
    <Box colors={colors} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} />
    <Box colors={colors} start={{ x: 1, y: 0.5 }} end={{ x: 0.5, y: 0.5 }} />
  </View>
);
