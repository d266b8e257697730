/*
 * Shows the divider's kinds, directions and margins.
 */
import { Colors, View } from '@vop/controls';
import { Divider } from './Divider.tsx';

export const Hairline = () => <Divider d10 />;
export const Band = () => <Divider d20 />;
export const WithMargins = () => <Divider d10 my-s5 />;
export const Dashed = () => <Divider dashed d10 />;
/**
 * Dots are as long as they are thick, here 4, and the gap of 8 replaces the default of 24.
 */
export const Dotted = () => <Divider dotted dashThickness={4} dashGap={8} dashColor={Colors.primary} />;
export const Vertical = () => (
  <View row style={{ height: 80, gap: 24 }}>
    <Divider vertical d10 />
    <Divider vertical d20 />
    <Divider vertical dashed />
  </View>
);
