/*
 * Shows the input empty, and filled with "01" and "30".
 */
import { TimeInput } from './TimeInput.tsx';

export const Empty = () => <TimeInput />;
export const Filled = () => <TimeInput value={{ hour: 1, minute: 30 }} />;
