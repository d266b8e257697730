import { type Day, dayAt } from '@vop/controls';
import { device } from '@vop/platform';
import { AmPm, isPm, type TimeValue, to24Hours } from '../TimePicker/timeHelpers.ts';

const SECOND = 1000;
const MINUTE = 60 * SECOND;

/** The device's offset from UTC in milliseconds. Uses the Swedish locale because its date format can be parsed. */
function offsetAt(instant: number): number {
  const format = new Intl.DateTimeFormat('sv', { dateStyle: 'short', timeStyle: 'medium', timeZone: device.timeZone });
  const clock = Date.parse(`${format.format(instant).replace(' ', 'T')}Z`);
  return clock - Math.floor(instant / SECOND) * SECOND;
}

/** Moves the local time by exactly this much, even if the clocks change in between. */
function moveClock(date: Date, milliseconds: number): Date {
  const moved = date.getTime() + milliseconds;
  const offset = offsetAt(moved);
  const corrected = moved + offsetAt(date.getTime()) - offset;
  // Daylight saving time skips an hour when it starts. A time within that hour moves to the next one.
  return new Date(offsetAt(corrected) === offset ? corrected : moved);
}

/** Returns the same local time on another day. */
export const onDay = (date: Date, day: Day): Date => moveClock(date, Date.parse(day) - Date.parse(dayAt(date)));

export function timeOf(date: Date): TimeValue {
  // A date whose UTC fields are the local time.
  const clock = new Date(date.getTime() + offsetAt(date.getTime()));
  const hours = clock.getUTCHours();
  return { hours: hours % 12 || 12, minutes: clock.getUTCMinutes(), amPm: isPm(hours) ? AmPm.PM : AmPm.AM };
}

/** Returns another local time on the same day. */
export function atTime(date: Date, change: Partial<TimeValue>): Date {
  const minutesOf = (time: TimeValue) => to24Hours(time) * 60 + time.minutes;
  const time = timeOf(date);
  return moveClock(date, (minutesOf({ ...time, ...change }) - minutesOf(time)) * MINUTE);
}
