/*
 * Formats dates, numbers, durations and calendar words through `Intl`, from a locale and a default
 * time zone held in module variables. `Formatters` hands out small objects whose methods do the
 * work when called. They read the locale at that moment, whereas a date formatter fixes its
 * instant and time zone when it is created. Set both before formatting; until then the locale is
 * English and the time zone is the runtime's own.
 */
import { languageTagOf } from './languages.ts';

type Instant = number | string | Date;

/**
 * The position is the zero-based month that `wordFormatter` passes to `Date.UTC`, so the order
 * matters.
 */
export const MONTHS = [
  'january',
  'february',
  'march',
  'april',
  'may',
  'june',
  'july',
  'august',
  'september',
  'october',
  'november',
  'december',
] as const;
/**
 * Must start with Sunday, since `wordFormatter` turns position 0 into 1 January 2023.
 */
export const WEEKDAYS = ['sunday', 'monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday'] as const;
const UNITS = ['minute', 'hour'] as const;

type Unit = (typeof UNITS)[number];
type Word = (typeof MONTHS)[number] | (typeof WEEKDAYS)[number] | 'today' | Unit | `${Unit}s`;

let formattingLocale = 'en';
let defaultTimeZone: string | undefined;

const languageTag = () => languageTagOf(formattingLocale);

/** 0 is Sunday. */
function firstDayOfWeek(): number {
  // Older browsers have the property, newer ones the method. TypeScript knows neither.
  const locale = new Intl.Locale(languageTag()) as Intl.Locale & {
    getWeekInfo?(): { firstDay: number };
    weekInfo?: { firstDay: number };
  };
  // `Intl` counts Monday as 1 and Sunday as 7; the remainder turns 7 into 0 and leaves the others.
  // Without week data the result is Sunday.
  return ((locale.getWeekInfo?.() ?? locale.weekInfo)?.firstDay ?? 7) % 7;
}

function dateFormatter(instant: Instant = Date.now(), { timeZone = defaultTimeZone }: { timeZone?: string } = {}) {
  const date = new Date(instant);
  // `month` and `dayOfMonth` pass 'en' because `Number` needs plain digits, and some locales add a
  // character or use other numerals.
  const format = (options: Intl.DateTimeFormatOptions, locale = languageTag()) =>
    new Intl.DateTimeFormat(locale, { ...options, timeZone }).format(date);
  return {
    date: () => format({ dateStyle: 'medium' }),
    fullDate: () => format({ dateStyle: 'full' }),
    monthAndYear: () => format({ month: 'long', year: 'numeric' }),
    time: () => format({ hour: 'numeric', minute: '2-digit', hour12: true }),
    // `h23` shows midnight as 00 rather than 24.
    time24h: () => format({ hour: '2-digit', minute: '2-digit', hourCycle: 'h23' }),
    /** 0 is January. */
    month: () => Number(format({ month: 'numeric' }, 'en')) - 1,
    dayOfMonth: () => Number(format({ day: 'numeric' }, 'en')),
    firstDayOfWeek,
  };
}

function unitWord(unit: Unit, count: number, unitDisplay: 'long' | 'short'): string {
  // Formats the count together with its unit and keeps just the unit part, so 5 hours in English
  // gives "hours". The count picks the plural form.
  const parts = new Intl.NumberFormat(languageTag(), { style: 'unit', unit, unitDisplay }).formatToParts(count);
  return parts.find((part) => part.type === 'unit')?.value ?? unit;
}

/** Names of weekdays, months and units, abbreviated unless `full`. */
function wordFormatter({ full = true }: { full?: boolean } = {}): Record<Word, () => string> {
  const length = full ? 'long' : 'short';
  // The date is both built and formatted in UTC. In a zone west of it, midnight on the first would
  // fall on the day before and give the wrong month or weekday.
  const dateWord = (options: Intl.DateTimeFormatOptions, month: number, day: number) => () =>
    new Intl.DateTimeFormat(languageTag(), { ...options, timeZone: 'UTC' }).format(Date.UTC(2023, month, day));
  return Object.fromEntries([
    ...MONTHS.map((name, month) => [name, dateWord({ month: length }, month, 1)]),
    // 1 January 2023 was a Sunday.
    ...WEEKDAYS.map((name, day) => [name, dateWord({ weekday: length }, 0, day + 1)]),
    ...UNITS.flatMap((unit) => [
      [unit, () => unitWord(unit, 1, length)],
      // In languages with several plural forms, 5 takes the one for large numbers.
      [`${unit}s`, () => unitWord(unit, 5, length)],
    ]),
    ['today', () => new Intl.RelativeTimeFormat(languageTag(), { numeric: 'auto' }).format(0, 'day')],
  ]);
}

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** "1:05" or "1:00:05" */
function timerText(milliseconds: number): string {
  // 3,605,000 ms is 3605 seconds: 1 hour, 60 % 60 = 0 minutes and 5 seconds, so "1:00:05".
  // Fractions of a second are dropped, and hours appear only if they aren't zero.
  const seconds = Math.floor(milliseconds / 1000);
  const hours = Math.floor(seconds / 3600);
  const minutes = Math.floor(seconds / 60) % 60;
  return `${hours ? `${hours}:${twoDigits(minutes)}` : minutes}:${twoDigits(seconds % 60)}`;
}

/** "1 hour 30 minutes" */
function durationText(milliseconds: number): string {
  const minutes = Math.floor(milliseconds / 60_000);
  const text = (value: number, unit: Unit) =>
    new Intl.NumberFormat(languageTag(), { style: 'unit', unit, unitDisplay: 'long' }).format(value);
  // 90 minutes gives both parts and 60 just the hour, while 0 still gives "0 minutes" instead of
  // an empty text.
  const parts = [
    ...(minutes >= 60 ? [text(Math.floor(minutes / 60), 'hour')] : []),
    ...(minutes % 60 || minutes < 60 ? [text(minutes % 60, 'minute')] : []),
  ];
  return parts.join(' ');
}

function timeZoneName(timeZone = defaultTimeZone): string {
  // Without an argument the current moment is used, so a zone with daylight saving gets its summer
  // or winter name by today's date.
  const parts = new Intl.DateTimeFormat(languageTag(), { timeZone, timeZoneName: 'long' }).formatToParts();
  return parts.find((part) => part.type === 'timeZoneName')?.value ?? '';
}

/**
 * Formats for the locale and time zone that the engine sets at each start. Choosing another language doesn't change
 * them until then.
 */
export const Formatters = {
  getLocale: () => formattingLocale,
  setLocale(locale: string) {
    formattingLocale = locale;
  },
  setTimezone(timeZone: string) {
    defaultTimeZone = timeZone;
  },
  Date: dateFormatter,
  Time: dateFormatter,
  Timer: (milliseconds: number) => ({ format: () => timerText(milliseconds) }),
  Timezone: (timeZone?: string) => ({ format: () => timeZoneName(timeZone) }),
  Number: (value: number, options?: Intl.NumberFormatOptions) => ({
    format: () => new Intl.NumberFormat(languageTag(), options).format(value),
  }),
  Currency: (value: number, currency: string) => ({
    format: () => new Intl.NumberFormat(languageTag(), { style: 'currency', currency }).format(value),
  }),
  Format: wordFormatter,
  Duration: (milliseconds: number) => ({ format: () => durationText(milliseconds) }),
};
