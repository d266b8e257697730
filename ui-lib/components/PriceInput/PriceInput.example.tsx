import '../../preview.ts';
import { PriceInput } from './PriceInput.tsx';

export const Empty = () => <PriceInput />;
export const Filled = () => <PriceInput defaultValue="1250" />;
