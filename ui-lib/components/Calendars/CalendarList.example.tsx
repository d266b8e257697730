/*
 * Sample calendar lists: vertical ones in a box of limited height, and horizontal ones with normal
 * and inverted colors.
 */
import { View } from '@vop/controls';
import { CalendarList } from './CalendarList.tsx';

/**
 * A fixed month that contains both marked days, so these examples don't change with today's date.
 */
const current = '2027-01-15';
const markedDates = { '2027-01-13': { selected: true }, '2027-01-19': { marked: true } };

export const Defaults = () => (
  <View style={{ height: 420 }}>
    <CalendarList />
  </View>
);
export const Listed = () => (
  <View style={{ height: 420 }}>
    <CalendarList current={current} markedDates={markedDates} />
  </View>
);
export const OneByOne = () => <CalendarList horizontal current={current} markedDates={markedDates} />;
export const Inverted = () => <CalendarList horizontal inverted current={current} markedDates={markedDates} />;
