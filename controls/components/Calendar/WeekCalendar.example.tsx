/*
 * Shows the week calendar with its defaults and with a marked day.
 */
import { WeekCalendar } from './WeekCalendar.tsx';

export const Defaults = () => <WeekCalendar />;
export const Week = () => <WeekCalendar current="2027-01-15" markedDates={{ '2027-01-12': { marked: true } }} />;
