/*
 * Previews the picker empty, filled, and opened by a custom button.
 */
import { Button } from '@vop/controls';
import { DateRangePicker } from './DateRangePicker.tsx';

/**
 * Months count from 0, so this is January 5 to 9.
 */
const value = { start: Date.UTC(2027, 0, 5), end: Date.UTC(2027, 0, 9) };

export const Empty = () => <DateRangePicker />;
export const Filled = () => <DateRangePicker value={value} />;
export const CustomTrigger = () => (
  <DateRangePicker value={value} renderCustomInput={(open) => <Button label="Holidays" onPress={open} />} />
);
