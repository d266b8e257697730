/*
 * Shows the toggle with icons and with an animation, in both states. The button doesn't keep its
 * own value, so `Example` holds it and `value` is merely the start.
 */
import { Assets } from '@vop/controls';
import { useState } from 'react';
import { ToggleButton, type ToggleButtonProps } from './ToggleButton.tsx';

const { general } = Assets.icons;

function Example({ value: first = 0, ...props }: ToggleButtonProps) {
  const [value, setValue] = useState(first);
  return <ToggleButton {...props} value={value} onValueChange={setValue} />;
}
const Star = (props: ToggleButtonProps) => (
  <Example
    accessibilityLabel="Favourite"
    animationProps={{ source: Assets.animations.outlinedStar }}
    style={{ alignSelf: 'flex-start' }}
    {...props}
  />
);
/**
 * Merges `buttonProps` instead of letting the caller's replace them: with `link`, the label and
 * alignment remain. They must follow the spread of `props`, which would otherwise overwrite the
 * merged object.
 */
const Sound = (props: ToggleButtonProps) => (
  <Example
    icons={[general.volumeOff, general.volumeOn]}
    {...props}
    buttonProps={{ accessibilityLabel: 'Sound', style: { alignSelf: 'flex-start' }, ...props.buttonProps }}
  />
);

export const Off = () => <Sound />;
export const On = () => <Sound value={1} />;
export const WithoutBackground = () => <Sound buttonProps={{ link: true }} />;
export const AnimatedOff = () => <Star />;
export const AnimatedOn = () => <Star value={1} />;
