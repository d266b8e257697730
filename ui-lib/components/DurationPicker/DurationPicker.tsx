import { LegacyDurationPicker, type LegacyDurationPickerProps } from './LegacyDurationPicker.tsx';
import { WheelDurationPicker, type WheelDurationPickerProps } from './WheelDurationPicker.tsx';

export type DurationPickerProps =
  ({ migrate: true } & WheelDurationPickerProps) | ({ migrate?: false } & LegacyDurationPickerProps);

/** A field for a length of time; `migrate` chooses the newer one. */
export function DurationPicker({ migrate, ...props }: DurationPickerProps) {
  return migrate ? (
    <WheelDurationPicker {...props} />
  ) : (
    <LegacyDurationPicker {...(props as LegacyDurationPickerProps)} />
  );
}
DurationPicker.displayName = 'DurationPicker';
