import { ColorSliderGroup } from './ColorSliderGroup.tsx';

export const Plain = () => <ColorSliderGroup />;
export const OfAPaleColor = () => <ColorSliderGroup value="#d9c8b4" />;
