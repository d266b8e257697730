/*
 * Chooses between two duration pickers by `migrate` and passes the other props on.
 */
import { LegacyDurationPicker, type LegacyDurationPickerProps } from './LegacyDurationPicker.tsx';
import { WheelDurationPicker, type WheelDurationPickerProps } from './WheelDurationPicker.tsx';

export type DurationPickerProps =
  ({ migrate: true } & WheelDurationPickerProps) | ({ migrate?: false } & LegacyDurationPickerProps);

/** `migrate` switches to the newer version. */
export function DurationPicker({ migrate, ...props }: DurationPickerProps) {
  // With `migrate` taken out, the type of the other props no longer follows from it, so the legacy
  // branch needs a cast.
  return migrate ? (
    <WheelDurationPicker {...props} />
  ) : (
    <LegacyDurationPicker {...(props as LegacyDurationPickerProps)} />
  );
}
DurationPicker.displayName = 'DurationPicker';
