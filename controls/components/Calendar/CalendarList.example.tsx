/*
 * Shows the list of months, which fills its parent and therefore gets one with a fixed height.
 */
import { View } from '../View.tsx';
import { CalendarList } from './CalendarList.tsx';

export const Defaults = () => (
  <View style={{ height: 600 }}>
    <CalendarList />
  </View>
);
export const Months = () => (
  <View style={{ height: 600 }}>
    <CalendarList current="2027-01-15" markedDates={{ '2027-01-13': { selected: true } }} />
  </View>
);
