import { Formatters } from '@vop/localization';
import { uiI18n } from '../../strings/index.ts';

export const AmPm = { AM: 'AM', PM: 'PM' } as const;
export type AmPm = (typeof AmPm)[keyof typeof AmPm];

export interface TimeValue {
  /** From 1 to 12, or from 0 to 23 without `amPm`. */
  hours: number;
  minutes: number;
  amPm?: AmPm;
}

export const getAmPmString = (amPm: AmPm) => uiI18n.i18n(amPm === AmPm.PM ? 'TimePicker.PM' : 'TimePicker.AM');

export const isPm = (hours: number) => hours >= 12;

/** Derives it from the hour if it is missing. */
export const getAmPm = ({ hours, amPm = isPm(hours) ? AmPm.PM : AmPm.AM }: TimeValue) => amPm;

/** Midnight is hour 0, even on a 12-hour clock. */
export function getTimeFromDate(date: Date, is24Hour = false): TimeValue {
  const hours = date.getHours();
  const minutes = date.getMinutes();
  if (is24Hour) return { hours, minutes };
  return { hours: hours > 12 ? hours - 12 : hours, minutes, amPm: isPm(hours) ? AmPm.PM : AmPm.AM };
}

export const getMinutesString = (minutes: number) => String(minutes).padStart(2, '0');

/** From 0 to 23. */
export function to24Hours({ hours, amPm }: TimeValue) {
  if (amPm === AmPm.PM && hours !== 12) return hours + 12;
  return amPm === AmPm.AM && hours === 12 ? 0 : hours;
}

export function getTimeString(time: TimeValue, is24Hour = false): string {
  // In UTC, because other time zones skip an hour when daylight saving time starts.
  const timeZone = 'UTC';
  const instant = Date.UTC(2000, 0, 1, is24Hour ? time.hours : to24Hours(time), time.minutes);
  const formatter = Formatters.Date(instant, { timeZone });
  return is24Hour ? formatter.time24h() : formatter.time();
}

export interface TimeSettings {
  value: TimeValue;
  is24Hour?: boolean;
  /** Offers only multiples of this. */
  minuteInterval?: number;
}

/** Converts the time to a value that the wheels offer. */
export function normalizeTimeValue({ value, is24Hour, minuteInterval = 1 }: TimeSettings): TimeValue {
  const minutes = Math.floor(value.minutes / minuteInterval) * minuteInterval;
  if (is24Hour) return { ...value, minutes };
  const { hours } = value;
  const isIn12HourRange = hours >= 1 && hours <= 12;
  if (isIn12HourRange) return { ...value, minutes };
  return { ...value, hours: hours > 12 ? hours - 12 : 12, minutes, amPm: getAmPm(value) };
}
