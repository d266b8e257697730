import { uiI18n } from '../../strings/index.ts';

export const DurationUnit = { MINUTES: 'MINUTES', HOURS: 'HOURS', DAYS: 'DAYS', WEEKS: 'WEEKS' } as const;

/** One and several. */
const UNIT_TEXTS = {
  MINUTES: ['DurationPicker.MINUTE', 'DurationPicker.MINUTES'],
  HOURS: ['DurationPicker.HOUR', 'DurationPicker.HOURS'],
  DAYS: ['DurationPicker.DAY', 'DurationPicker.DAYS'],
  WEEKS: ['DurationPicker.WEEK', 'DurationPicker.WEEKS'],
  MONTHS: ['DurationPicker.MONTH', 'DurationPicker.MONTHS'],
  YEARS: ['DurationPicker.YEAR', 'DurationPicker.YEARS'],
} as const;

export type Unit = keyof typeof UNIT_TEXTS;

const PERIOD_TEXTS = {
  DAYS: 'DurationPicker.PERIOD_DAYS',
  WEEKS: 'DurationPicker.PERIOD_WEEKS',
  MONTHS: 'DurationPicker.PERIOD_MONTHS',
  YEARS: 'DurationPicker.PERIOD_YEARS',
} as const;

const periodTexts = () => Object.entries(PERIOD_TEXTS).map(([unit, key]) => [unit as Unit, uiI18n.i18n(key)] as const);

export const getPeriodTypes = () => periodTexts().map(([, text]) => text);

const isUnit = (name: string): name is Unit => Object.hasOwn(UNIT_TEXTS, name);

/** The unit behind a period type: one of the texts above, or a caller's own, such as "weeks". */
export function unitOfPeriod(periodType: string): Unit | undefined {
  const unit = periodTexts().find(([, text]) => text === periodType)?.[0] ?? periodType.toUpperCase();
  return isUnit(unit) ? unit : undefined;
}

/** Without the blank that some languages begin it with: whoever puts it after a number adds one. */
export const getUnitText = (unit: Unit, count: number) => uiI18n.i18n(UNIT_TEXTS[unit][count === 1 ? 0 : 1]).trim();
