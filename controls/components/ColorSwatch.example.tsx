/*
 * Shows a plain swatch, a row of selected ones, and labeled ones, selected and disabled. The row
 * includes white and black, to compare the checkmark on light and dark colors.
 */
import { ColorSwatch } from './ColorSwatch.tsx';
import { View } from './View.tsx';

export const Plain = () => <ColorSwatch color="#2f5d50" />;
export const Selected = () => (
  <View row style={{ gap: 12 }}>
    {['#2f5d50', '#e05a2b', '#f7d354', '#ffffff', '#000000'].map((color) => (
      <ColorSwatch key={color} selected color={color} />
    ))}
  </View>
);
export const WithLabel = () => <ColorSwatch selected color="#c84b6b" label="Raspberry" />;
export const Disabled = () => <ColorSwatch disabled color="#c84b6b" label="Raspberry" />;
