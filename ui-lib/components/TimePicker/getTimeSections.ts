/*
 * Builds the wheels for a time: hours, minutes and, on a 12-hour clock, AM or PM. It holds no
 * state; the selected values come from the settings, and a turned wheel calls back with its one
 * part. The value should be normalized first, so that its minutes are among the items.
 */
import type { WheelPickerProps } from '@vop/controls';
import { Formatters } from '@vop/localization';
import { range } from 'es-toolkit';
import { AmPm, getAmPm, getAmPmString, getMinutesString, type TimeSettings } from './timeHelpers.ts';

interface Settings extends TimeSettings {
  onHoursChange(hours: number): void;
  onMinutesChange(minutes: number): void;
  onAmPmChange(amPm: AmPm): void;
}

const numberItems = (numbers: number[], toLabel: (value: number) => string = String) =>
  numbers.map((value) => ({ value, label: toLabel(value) }));

export function getTimeSections(settings: Settings): WheelPickerProps[] {
  const { value, is24Hour, minuteInterval = 1 } = settings;
  const words = Formatters.Format();
  // An interval of 15 gives four steps: 0, 15, 30 and 45.
  const minutes = range(Math.floor(60 / minuteInterval)).map((step) => step * minuteInterval);
  // `range` excludes its end, so the hours run from 0 to 23 or from 1 to 12.
  const sections: WheelPickerProps[] = [
    {
      items: numberItems(is24Hour ? range(24) : range(1, 13)),
      selectedValue: value.hours,
      onChange: settings.onHoursChange,
      accessibilityLabel: words.hours(),
    },
    {
      items: numberItems(minutes, getMinutesString),
      selectedValue: value.minutes,
      onChange: settings.onMinutesChange,
      accessibilityLabel: words.minutes(),
    },
  ];
  if (!is24Hour) {
    const items = Object.values(AmPm).map((amPm) => ({ value: amPm, label: getAmPmString(amPm) }));
    sections.push({
      items,
      selectedValue: getAmPm(value),
      onChange: settings.onAmPmChange,
      accessibilityLabel: items.map((item) => item.label).join('/'),
    });
  }
  // Depends on the clock: the minutes are last with 24 hours, and centered between the others with
  // 12.
  const last = sections.length - 1;
  return sections.map((section, index) => ({
    ...section,
    // Moves the wheels toward the middle.
    style: { flex: 1, alignItems: index === 0 ? 'flex-end' : index === last ? 'flex-start' : 'center' },
  }));
}
