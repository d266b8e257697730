import { DurationUnit, getPeriodTypes, getUnitText, unitOfPeriod } from './durationUnits.ts';

export interface Duration {
  minutes?: number;
  hours?: number;
  days?: number;
  weeks?: number;
  /** With `periodPicker`: so many of `periodType`. */
  periodValue?: number;
  periodType?: string;
}

/** Which of the options are there decides on the wheels. */
export interface DurationOptions {
  minuteOptions?: readonly number[];
  hourOptions?: readonly number[];
  dayOptions?: readonly number[];
  weekOptions?: readonly number[];
  /** A number and a unit to choose, in place of a wheel for each unit. */
  periodPicker?: boolean;
  periodValueOptions?: readonly number[];
  periodTypeOptions?: readonly string[];
}

export const UNITS = {
  days: { unit: DurationUnit.DAYS, options: 'dayOptions' },
  hours: { unit: DurationUnit.HOURS, options: 'hourOptions' },
  minutes: { unit: DurationUnit.MINUTES, options: 'minuteOptions' },
  weeks: { unit: DurationUnit.WEEKS, options: 'weekOptions' },
} as const;

type UnitField = keyof typeof UNITS;

/** What can be chosen together; the first whose options are all there counts. */
const COMBINATIONS: readonly (readonly UnitField[])[] = [
  ['days', 'hours', 'minutes'],
  ['hours', 'minutes'],
  ['days', 'hours'],
  ['minutes'],
  ['hours'],
  ['days'],
  ['weeks'],
];

export const getUnitFields = (options: DurationOptions): readonly UnitField[] =>
  COMBINATIONS.find((fields) => fields.every((field) => options[UNITS[field].options])) ?? [];

export const getPeriodOptions = ({ periodValueOptions, periodTypeOptions }: DurationOptions) => ({
  values: periodValueOptions ?? [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11],
  types: periodTypeOptions ?? getPeriodTypes(),
});

/** What the wheels show at first. */
export function getDefaultDuration(options: DurationOptions): Duration {
  const { values, types } = getPeriodOptions(options);
  const duration: Duration = { periodValue: values[0], periodType: types[0] };
  for (const field of Object.keys(UNITS) as UnitField[]) {
    const unitOptions = options[UNITS[field].options];
    if (unitOptions) duration[field] = unitOptions[0];
  }
  return duration;
}

/** "1 hr/30 mins", or nothing while a part is missing. */
export function getDurationText(options: DurationOptions, duration: Duration = {}): string | undefined {
  if (options.periodPicker) {
    const { periodValue, periodType } = duration;
    if (periodValue === undefined || periodType === undefined) return undefined;
    const unit = unitOfPeriod(periodType);
    return `${periodValue} ${unit ? getUnitText(unit, periodValue) : periodType}`;
  }
  const parts = getUnitFields(options).map((field) => {
    const count = duration[field];
    return count === undefined ? undefined : `${count} ${getUnitText(UNITS[field].unit, count)}`;
  });
  return parts.length === 0 || parts.includes(undefined) ? undefined : parts.join('/');
}
