/*
 * Shows the stepper with its default props, at either limit, in its small size and disabled.
 */
import { VopStepper } from './VopStepper.tsx';

export const Plain = () => <VopStepper />;
export const AtMinimum = () => <VopStepper minValue={2} />;
export const AtMaximum = () => <VopStepper minValue={0} maxValue={12} value={12} />;
export const Small = () => <VopStepper small />;
export const Disabled = () => <VopStepper disabled value={3} />;
