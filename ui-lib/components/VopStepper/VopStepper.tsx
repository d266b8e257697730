/*
 * Wraps the shared stepper row so that one callback can serve several steppers: `id` is taken out
 * of the props and handed back as the second argument of `onValueChange`. The limits are checked
 * once after mounting, and a violation is logged without changing the value.
 */
import { asBaseComponent } from '@vop/controls';
import { useEffect, useEffectEvent } from 'react';
import { type StepperProps, StepperRow } from '../Stepper/Stepper.tsx';

export interface VopStepperProps extends Omit<StepperProps, 'onValueChange'> {
  /** Passed to `onValueChange`. */
  id?: unknown;
  onValueChange?(value: number, id: unknown): void;
  small?: boolean;
}

function warnAboutLimits({ id, minValue, maxValue, value = minValue ?? 0 }: VopStepperProps) {
  // A limit left undefined makes its comparisons false. With only `minValue` 5 and `value` 3, just
  // the first row warns.
  const warnings: [boolean, string][] = [
    [value < minValue!, `Minimum value: ${minValue} is greater than current stepper value: ${value}`],
    [value > maxValue!, `Maximum value: ${maxValue} is less than current stepper value: ${value}`],
    [minValue! > maxValue!, `Minimum value: ${minValue} is greater than the Maximum value: ${maxValue}`],
  ];
  for (const [applies, text] of warnings) if (applies) console.warn(`Stepper ID: ${id}'s ${text}`);
}

function VopStepperView(props: VopStepperProps) {
  const { id, onValueChange, ...stepper } = props;
  // Reads the props without making them a dependency, so later changes don't repeat the warnings.
  const warn = useEffectEvent(() => warnAboutLimits(props));
  useEffect(() => warn(), []);
  return <StepperRow {...stepper} onValueChange={(value) => onValueChange?.(value, id)} />;
}
VopStepperView.displayName = 'VopStepper';

/** A stepper that passes its `id` to the callback. */
export const VopStepper = asBaseComponent(VopStepperView, { pure: true });
