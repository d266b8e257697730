/*
 * Shows the calendar with its defaults, closed with a marked day, open, and as a vertical list.
 */
import { View } from '../View.tsx';
import { ExpandableCalendar } from './ExpandableCalendar.tsx';

const current = '2027-01-15';

export const Defaults = () => <ExpandableCalendar />;
export const Closed = () => <ExpandableCalendar current={current} markedDates={{ '2027-01-13': { marked: true } }} />;
export const Open = () => <ExpandableCalendar current={current} initialPosition="open" />;
/**
 * The vertical list fills its parent, so the parent needs a height.
 */
export const Listed = () => (
  <View style={{ height: 420 }}>
    <ExpandableCalendar current={current} horizontal={false} />
  </View>
);
