/*
 * Turns the duration options and the current selection into props for a row of wheels. With
 * `periodPicker` there are two wheels, for number and unit; otherwise there is one for each field
 * that `getUnitFields` returns, which may be none. Nothing is stored here: a turn of a wheel goes
 * out through `onChange`, and the caller passes the new selection back in.
 */
import { Typography, type WheelPickerProps } from '@vop/controls';
import { uiI18n } from '../../strings/index.ts';
import { type Duration, type DurationOptions, getPeriodOptions, getUnitFields, UNITS } from './duration.ts';
import { getUnitText } from './durationUnits.ts';

type WheelStyle = WheelPickerProps['style'];

/** Moves the outer wheels toward the middle. */
function alignmentOf(index: number, count: number): WheelStyle {
  if (count === 1) return { flex: 1 };
  // With three wheels, the first is aligned to its end, the second gets no style and the third is
  // aligned to its start.
  if (index === 0) return { flex: 1, alignItems: 'flex-end' };
  return index === count - 1 ? { flex: 1, alignItems: 'flex-start' } : undefined;
}

interface Settings extends DurationOptions {
  hideLabel?: boolean;
  onChange(change: Partial<Duration>): void;
}

/** The wheels for a duration. */
export function getDurationSections({ hideLabel, onChange, ...options }: Settings, selection: Duration) {
  const wheel = (field: keyof Duration, items: WheelPickerProps['items']): WheelPickerProps => ({
    items,
    selectedValue: selection[field],
    itemTextStyle: Typography.heading,
    // Reports just the field of this wheel, such as `{ hours: 2 }`, so the caller has to merge it
    // into the rest.
    onChange: (value) => onChange({ [field]: value }),
  });
  const numberItems = (numbers: readonly number[] = []) => numbers.map((value) => ({ value, label: String(value) }));
  const period = getPeriodOptions(options);
  const name = uiI18n.i18n('DurationPicker.DIALOG_TITLE');
  const sections = options.periodPicker
    ? [
        { ...wheel('periodValue', numberItems(period.values)), accessibilityLabel: name },
        { ...wheel('periodType', period.types), accessibilityLabel: name },
      ]
    : getUnitFields(options).map((field) => {
        // Any count but 1 gives the plural, which suits a heading for the whole wheel.
        const unitText = getUnitText(UNITS[field].unit, 2);
        return {
          ...wheel(field, numberItems(options[UNITS[field].options])),
          accessibilityLabel: unitText,
          label: hideLabel ? undefined : unitText,
          labelStyle: Typography.bodySmallBold,
        };
      });
  return sections.map((section, index) => ({ ...section, style: alignmentOf(index, sections.length) }));
}
