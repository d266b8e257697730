/*
 * Lets the user pick a length of time in a dialog and keeps the confirmed result. Two values exist
 * side by side: the confirmed one, which the field shows as text, and the draft, which the wheels
 * change. Opening values pass through `getShownDuration`, so that the wheels have a selection even
 * when nothing has been chosen yet. Only the confirming callback given to `useDraft` stores a
 * value and reports it to the caller.
 */
import { SectionsWheelPicker } from '@vop/controls';
import { omit, pick } from 'es-toolkit';
import { useState } from 'react';
import { uiI18n } from '../../strings/index.ts';
import { DraftField, type DraftFieldProps } from '../DraftField/DraftField.tsx';
import { useDraft } from '../DraftField/useDraft.ts';
import { type Duration, type DurationOptions, getDurationText, getShownDuration } from './duration.ts';
import { getDurationSections } from './getDurationSections.ts';

export interface WheelDurationPickerProps
  extends DurationOptions,
    Omit<DraftFieldProps, 'value' | 'draft' | 'title' | 'children'> {
  initialValue?: Duration;
  onValueChange?(value: Duration): void;
  /** Hides the units next to the wheels. */
  hideLabel?: boolean;
}

/**
 * `satisfies` checks that these names exist, not that the list is complete. An option left out
 * here would go to `DraftField` and never reach the wheels.
 */
const OPTION_NAMES = [
  'minuteOptions',
  'hourOptions',
  'dayOptions',
  'weekOptions',
  'periodPicker',
  'periodValueOptions',
  'periodTypeOptions',
] as const satisfies (keyof DurationOptions)[];

/** A field for a length of time, with a wheel for each unit. */
export function WheelDurationPicker(props: WheelDurationPickerProps) {
  const { initialValue, onValueChange, hideLabel, ...rest } = props;
  const options: DurationOptions = pick(rest, OPTION_NAMES);
  const field = omit(rest, OPTION_NAMES);
  // Read on the first render only, so a later change of `initialValue` has no effect.
  const [confirmed, setConfirmed] = useState(initialValue);
  const { draft, setDraft, ...dialog } = useDraft(
    confirmed,
    (value) => getShownDuration(options, value),
    (value) => {
      setConfirmed(value);
      onValueChange?.(value);
    },
  );
  const title = uiI18n.i18n('DurationPicker.DIALOG_TITLE');
  return (
    <DraftField placeholder={title} {...field} value={getDurationText(options, confirmed)} draft={dialog} title={title}>
      <SectionsWheelPicker
        sections={getDurationSections(
          { ...options, hideLabel, onChange: (part) => setDraft((current) => ({ ...current, ...part })) },
          draft,
        )}
      />
    </DraftField>
  );
}
