/*
 * Slider states: continuous, in steps, at the maximum and restyled. `Example` spreads its props
 * last, so they can replace its label and width.
 */
import { Colors } from '../foundation/tokens.ts';
import { Slider, type SliderProps } from './Slider.tsx';

const Example = (props: SliderProps) => <Slider accessibilityLabel="Volume" style={{ width: 280 }} {...props} />;

export const Continuous = () => <Example value={0.4} />;
export const InSteps = () => <Example minimumValue={1} maximumValue={5} step={1} value={2} />;
/**
 * The limits default to 0 and 1, so this is the maximum.
 */
export const AtEnd = () => <Example value={1} />;
export const CustomStyle = () => (
  <Example
    value={0.6}
    trackStyle={{ height: 2 }}
    minimumTrackTintColor={Colors.grey10}
    thumbTintColor={Colors.white}
    thumbStyle={{ width: 14, height: 14, borderWidth: 2, borderColor: Colors.grey10 }}
    activeThumbStyle={{ width: 18, height: 18 }}
  />
);
