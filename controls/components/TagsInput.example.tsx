/*
 * Shows the input empty and with three tags, one of them marked invalid.
 */
import { TagsInput } from './TagsInput.tsx';

export const Plain = () => <TagsInput accessibilityLabel="Trades" />;
export const Filled = () => (
  <TagsInput accessibilityLabel="Trades" tags={['Bakery', 'Florist', { label: 'Tail0r', invalid: true }]} />
);
