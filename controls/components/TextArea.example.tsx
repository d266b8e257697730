/*
 * Shows the text area with just a label, with a placeholder, and with a longer text in place of
 * the placeholder.
 */
import { TextArea } from './TextArea.tsx';

export const Plain = () => <TextArea accessibilityLabel="About the shop" />;
export const Empty = () => <TextArea placeholder="About the shop" />;
export const LongText = () => (
  <TextArea
    placeholder="About the shop"
    defaultValue="We bake with flour from the mill around the corner. Every loaf has a day to rise, so that it tastes of more than yeast. Come before ten for the dark ones."
  />
);
