import { DurationUnit, getPeriodTypes, getUnitText, unitOfPeriod } from './durationUnits.ts';

export interface Duration {
  minutes?: number;
  hours?: number;
  days?: number;
  weeks?: number;
  /** With `periodPicker`, the number of `periodType`. */
  periodValue?: number;
  periodType?: string;
}

/** The options that are set determine which wheels appear. */
export interface DurationOptions {
  minuteOptions?: readonly number[];
  hourOptions?: readonly number[];
  dayOptions?: readonly number[];
  weekOptions?: readonly number[];
  /** Shows one wheel for the number and one for the unit, instead of a wheel for each unit. */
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

/** The possible combinations of wheels. The first one whose options are all set is used. */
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
  types: periodTypeOptions?.map((type) => ({ value: type, label: type })) ?? getPeriodTypes(),
});

/** Also finds a period type by its unit: a caller's "months" is the option "Months". */
function findPeriodType(types: readonly { value: string }[], given: string) {
  const unit = unitOfPeriod(given);
  return types.find(({ value }) => value === given || (unit && unitOfPeriod(value) === unit))?.value ?? given;
}

/** What the wheels show when they open with a value. */
export function getShownDuration(options: DurationOptions, value: Duration = {}): Duration {
  const { values, types } = getPeriodOptions(options);
  const first: Duration = { periodValue: values[0] };
  for (const field of Object.keys(UNITS) as UnitField[]) {
    const unitOptions = options[UNITS[field].options];
    if (unitOptions) first[field] = unitOptions[0];
  }
  const periodType = value.periodType ? findPeriodType(types, value.periodType) : types[0]?.value;
  return { ...first, ...value, periodType };
}

/** "1 hr/30 mins". Returns undefined if a part is missing. */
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
