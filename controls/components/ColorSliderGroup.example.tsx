/*
 * Shows the sliders with their default color and with a pale one.
 */
import { ColorSliderGroup } from './ColorSliderGroup.tsx';

export const Plain = () => <ColorSliderGroup />;
export const PaleColor = () => <ColorSliderGroup value="#d9c8b4" />;
