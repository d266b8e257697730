import { type Day, dayAt } from '@vop/controls';
import { device } from '@vop/platform';
import { AmPm, hoursOfDay, isPm, type TimeValue } from '../TimePicker/timeHelpers.ts';

const SECOND = 1000;
const MINUTE = 60 * SECOND;

/** How far the clocks are ahead of UTC where the device is. Swedes write dates as machines do. */
function offsetAt(instant: number): number {
  const format = new Intl.DateTimeFormat('sv', { dateStyle: 'short', timeStyle: 'medium', timeZone: device.timeZone });
  const clock = Date.parse(`${format.format(instant).replace(' ', 'T')}Z`);
  return clock - Math.floor(instant / SECOND) * SECOND;
}

/** The moment at which the clocks show that much more. */
function moveClock(date: Date, milliseconds: number): Date {
  const moved = date.getTime() + milliseconds;
  const offset = offsetAt(moved);
  const corrected = moved + offsetAt(date.getTime()) - offset;
  // When summer time begins, an hour is left out: a time in it becomes one after it.
  return new Date(offsetAt(corrected) === offset ? corrected : moved);
}

/** The same time on that day. */
export const onDay = (date: Date, day: Day): Date => moveClock(date, Date.parse(day) - Date.parse(dayAt(date)));

export function timeOf(date: Date): TimeValue {
  // Its UTC parts are what the clocks show.
  const clock = new Date(date.getTime() + offsetAt(date.getTime()));
  const hours = clock.getUTCHours();
  return { hours: hours % 12 || 12, minutes: clock.getUTCMinutes(), amPm: isPm(hours) ? AmPm.PM : AmPm.AM };
}

/** That time on the same day. */
export function atTime(date: Date, change: Partial<TimeValue>): Date {
  const minutesOf = (time: TimeValue) => hoursOfDay(time) * 60 + time.minutes;
  const time = timeOf(date);
  return moveClock(date, (minutesOf({ ...time, ...change }) - minutesOf(time)) * MINUTE);
}
