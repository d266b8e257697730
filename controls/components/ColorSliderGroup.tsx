import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { hslOf, hslToHex } from '../foundation/anyColor.ts';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import type { Hsl } from '../foundation/color.ts';
import { Colors } from '../foundation/tokens.ts';
import { GradientSlider } from './GradientSlider.tsx';
import { Text } from './Text.tsx';
import { View, type ViewProps } from './View.tsx';

export type ColorSliderGroupProps = ViewProps & {
  value?: string;
  /** Called while a slider moves, with a color such as "#2b5ff5". */
  onValueChange?(color: string): void;
  labels?: { hue?: string; saturation?: string; lightness?: string };
};

const toPercent = (share: number) => `${Math.round(share * 100)}%`;

/** In the order of `Hsl`. The track shows the colors at `stops`. */
const SLIDERS = [
  { name: 'hue', stops: [0, 60, 120, 180, 240, 300, 360], toText: (degrees: number) => `${Math.round(degrees)}°` },
  { name: 'saturation', stops: [0, 1], toText: toPercent },
  { name: 'lightness', stops: [0, 0.5, 1], toText: toPercent },
] as const;

/** Gray has no hue, and black and white have no saturation. Keeps the previous values for these. */
function updateHsl(color: string, [hue, saturation]: Hsl): Hsl {
  const [newHue, newSaturation, lightness] = hslOf(color);
  if (newSaturation > 0) return [newHue, newSaturation, lightness];
  return [hue, lightness > 0 && lightness < 1 ? 0 : saturation, lightness];
}

function ColorSliderGroupView(props: ColorSliderGroupProps) {
  const { value = Colors.primary, onValueChange, labels, useCustomTheme: _, style, ...view } = props;
  // Not computed from the color, because black would lose the hue and saturation that the user has chosen.
  const [hsl, setHsl] = useState(() => hslOf(value));
  const [previousValue, setPreviousValue] = useState(value);
  if (previousValue !== value) {
    setPreviousValue(value);
    if (!Colors.areEqual(value, hslToHex(hsl))) setHsl(updateHsl(value, hsl));
  }

  function change(next: Hsl) {
    setHsl(next);
    if (hslToHex(next) !== hslToHex(hsl)) onValueChange?.(hslToHex(next));
  }

  return (
    <View {...view} style={[styles.sliders, style]}>
      {SLIDERS.map(({ name, stops, toText }, index) => {
        const label = labels?.[name];
        // Shows all hues at full saturation, even if the color is gray.
        const shown: Hsl = name === 'hue' ? [hsl[0], 1, 0.5] : hsl;
        return (
          <View key={name} style={styles.slider}>
            {label ? (
              <Text aria-hidden bodySmall grey30>
                {label}
              </Text>
            ) : null}
            <GradientSlider
              accessibilityLabel={label}
              aria-valuetext={toText(hsl[index]!)}
              maximumValue={stops.at(-1)}
              value={hsl[index]}
              onValueChange={(to) => change(hsl.with(index, to) as Hsl)}
              colors={stops.map((stop) => hslToHex(shown.with(index, stop) as Hsl))}
              thumbTintColor={hslToHex(shown)}
            />
          </View>
        );
      })}
    </View>
  );
}
ColorSliderGroupView.displayName = 'ColorSliderGroup';

/** Sliders for hue, saturation and lightness. */
export const ColorSliderGroup = asBaseComponent(ColorSliderGroupView);

const styles = StyleSheet.create({ sliders: { gap: 16 }, slider: { gap: 4 } });
