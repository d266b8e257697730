import { uiI18n } from '../../strings/index.ts';

export const DurationUnit = { MINUTES: 'MINUTES', HOURS: 'HOURS', DAYS: 'DAYS', WEEKS: 'WEEKS' } as const;

/** Singular and plural. */
const UNIT_TEXTS = {
  MINUTES: ['DurationPicker.MINUTE', 'DurationPicker.MINUTES'],
  HOURS: ['DurationPicker.HOUR', 'DurationPicker.HOURS'],
  DAYS: ['DurationPicker.DAY', 'DurationPicker.DAYS'],
  WEEKS: ['DurationPicker.WEEK', 'DurationPicker.WEEKS'],
  MONTHS: ['DurationPicker.MONTH', 'DurationPicker.MONTHS'],
  YEARS: ['DurationPicker.YEAR', 'DurationPicker.YEARS'],
} as const;

export type Unit = keyof typeof UNIT_TEXTS;

/** Keyed by the reported value, which is the same in every language so that stored values can always be read back. */
const PERIOD_TEXTS = {
  Days: 'DurationPicker.PERIOD_DAYS',
  Weeks: 'DurationPicker.PERIOD_WEEKS',
  Months: 'DurationPicker.PERIOD_MONTHS',
  Years: 'DurationPicker.PERIOD_YEARS',
} as const;

export const getPeriodTypes = () =>
  Object.entries(PERIOD_TEXTS).map(([value, key]) => ({ value, label: uiI18n.i18n(key) }));

const isUnit = (name: string): name is Unit => Object.hasOwn(UNIT_TEXTS, name);

/** The unit of a period type, which may be one of the above, its translated text or a caller's own, such as "weeks". */
export function unitOfPeriod(periodType: string): Unit | undefined {
  const known = getPeriodTypes().find(({ label }) => label === periodType)?.value;
  const unit = (known ?? periodType).toUpperCase();
  return isUnit(unit) ? unit : undefined;
}

/** Removes the space that some translations start with. Callers add their own after a number. */
export const getUnitText = (unit: Unit, count: number) => uiI18n.i18n(UNIT_TEXTS[unit][count === 1 ? 0 : 1]).trim();
