import { StyleSheet } from 'react-native';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { Constants } from '../foundation/Constants.ts';
import { keepColors } from '../foundation/contrast.ts';
import { gradient } from '../foundation/gradient.ts';
import { Slider, type SliderProps } from './Slider.tsx';

export type GradientSliderProps = SliderProps & {
  /** The track's colors, evenly spaced. */
  colors: readonly string[];
};

const THUMB_SIZE = 28;

/** The gradient starts and ends where the thumb's center stops, not at the ends of the track. */
function track(colors: readonly string[]) {
  const stops = [
    `${colors[0]} ${THUMB_SIZE / 2}px`,
    ...colors.slice(1, -1),
    `${colors.at(-1)} calc(100% - ${THUMB_SIZE / 2}px)`,
  ];
  return gradient(Constants.isRTL ? 'to left' : 'to right', stops);
}

function GradientSliderView({ colors, trackStyle, thumbStyle, ...slider }: GradientSliderProps) {
  return (
    <Slider
      minimumTrackTintColor="transparent"
      maximumTrackTintColor="transparent"
      {...slider}
      trackStyle={[styles.track, track(colors), trackStyle]}
      thumbStyle={[styles.thumb, thumbStyle]}
    />
  );
}
GradientSliderView.displayName = 'GradientSlider';

export const GradientSlider = asBaseComponent(GradientSliderView);

const styles = StyleSheet.create({
  // The shadow is an outline, so that white is visible on a white page.
  track: { height: 16, borderRadius: 8, boxShadow: 'inset 0 0 0 1px rgba(0, 0, 0, 0.15)', ...keepColors },
  thumb: {
    width: THUMB_SIZE,
    height: THUMB_SIZE,
    borderRadius: THUMB_SIZE / 2,
    borderWidth: 3,
    borderColor: 'white',
    boxShadow: '0 0 0 1px rgba(0, 0, 0, 0.25), 0 1px 4px rgba(0, 0, 0, 0.25)',
  },
});
