import { Formatters } from '@vop/localization';
import { uiI18n } from '../../strings/index.ts';

export const AmPm = { AM: 'AM', PM: 'PM' } as const;
export type AmPm = (typeof AmPm)[keyof typeof AmPm];

/** A time of day as a clock shows it. */
export interface TimeValue {
  /** From 1 to 12, or with 24 hours from 0 to 23. */
  hours: number;
  minutes: number;
  /** Of the 12 hours. */
  amPm?: AmPm;
}

export const getAmPmString = (amPm: AmPm) => uiI18n.i18n(amPm === AmPm.PM ? 'TimePicker.PM' : 'TimePicker.AM');

export const isPm = (hours: number) => hours >= 12;

/** Without it the hour is one of the day's 24. */
export const getAmPm = ({ hours, amPm = isPm(hours) ? AmPm.PM : AmPm.AM }: TimeValue) => amPm;

/** Midnight keeps the hour 0. */
export function getTimeFromDate(date: Date, is24Hour = false): TimeValue {
  const hours = date.getHours();
  const minutes = date.getMinutes();
  if (is24Hour) return { hours, minutes };
  return { hours: hours > 12 ? hours - 12 : hours, minutes, amPm: isPm(hours) ? AmPm.PM : AmPm.AM };
}

export const getMinutesString = (minutes: number) => String(minutes).padStart(2, '0');

/** From 0 to 23. */
export function hoursOfDay({ hours, amPm }: TimeValue) {
  if (amPm === AmPm.PM && hours !== 12) return hours + 12;
  return amPm === AmPm.AM && hours === 12 ? 0 : hours;
}

export function getTimeString(time: TimeValue, is24Hour = false): string {
  // A day without a change of clocks, on which every time exists.
  const timeZone = 'UTC';
  const instant = Date.UTC(2000, 0, 1, is24Hour ? time.hours : hoursOfDay(time), time.minutes);
  const formatter = Formatters.Date(instant, { timeZone });
  return is24Hour ? formatter.time24h() : formatter.time();
}

export interface TimeSettings {
  value: TimeValue;
  is24Hour?: boolean;
  /** The step from one minute to the next that can be chosen. */
  minuteInterval?: number;
}

/** The time in the form of the wheels. */
export function normalizeTimeValue({ value, is24Hour, minuteInterval = 1 }: TimeSettings): TimeValue {
  const minutes = Math.floor(value.minutes / minuteInterval) * minuteInterval;
  if (is24Hour) return { ...value, minutes };
  const { hours } = value;
  const isOf12 = hours >= 1 && hours <= 12;
  if (isOf12) return { ...value, minutes };
  return { ...value, hours: hours > 12 ? hours - 12 : 12, minutes, amPm: getAmPm(value) };
}
