import { ColorPicker } from './ColorPicker.tsx';

export const Plain = () => <ColorPicker accessibilityLabel="Background" />;
export const WithColors = () => (
  <ColorPicker
    accessibilityLabel="Background"
    colors={['#ffffff', '#1c2230', '#2f5d50', '#f7d354', '#e05a2b', '#c84b6b', '#7a4bc8']}
    value="#f7d354"
  />
);
