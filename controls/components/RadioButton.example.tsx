/*
 * Shows radio buttons outside of a group, where `selected` alone decides the state.
 */
import { RadioButton } from './RadioButton.tsx';

export const Plain = () => <RadioButton label="Row" />;
export const Selected = () => <RadioButton selected label="Row" />;
export const Disabled = () => <RadioButton disabled selected label="Row" />;
