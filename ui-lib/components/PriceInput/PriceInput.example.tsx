/*
 * Shows the price field empty and with the digits 1250, which format as 12.50.
 */
import { PriceInput } from './PriceInput.tsx';

export const Defaults = () => <PriceInput accessibilityLabel="Price" />;
export const Filled = () => <PriceInput accessibilityLabel="Price" defaultValue="1250" />;
