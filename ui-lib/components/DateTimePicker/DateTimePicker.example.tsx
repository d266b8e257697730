import { DateTimePicker } from './DateTimePicker.tsx';

const value = new Date(2027, 2, 10, 15, 30);

export const Plain = () => <DateTimePicker />;
export const WithDate = () => <DateTimePicker value={value} />;
export const WithTime = () => <DateTimePicker mode="time" value={value} />;
export const Disabled = () => <DateTimePicker editable={false} value={value} />;
