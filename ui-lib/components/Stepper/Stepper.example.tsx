/*
 * Example steppers: one without props, one that has reached its maximum, one disabled.
 */
import { Stepper } from './Stepper.tsx';

export const Plain = () => <Stepper />;
export const AtMaximum = () => <Stepper accessibilityLabel="Guests" minValue={0} maxValue={12} value={12} />;
export const Disabled = () => <Stepper accessibilityLabel="Guests" disabled value={3} />;
