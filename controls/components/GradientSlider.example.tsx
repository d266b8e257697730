/*
 * Shows a slider on a two-color track and one on a three-color track.
 */
import { GradientSlider } from './GradientSlider.tsx';

export const Plain = () => <GradientSlider accessibilityLabel="Brightness" colors={['#000000', '#ffffff']} />;
export const ThreeColors = () => (
  <GradientSlider accessibilityLabel="Warmth" value={0.7} colors={['#2b5ff5', '#ffffff', '#e05a2b']} />
);
