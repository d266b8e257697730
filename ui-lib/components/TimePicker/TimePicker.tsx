import { asBaseComponent, SectionsWheelPicker } from '@vop/controls';
import { uiI18n } from '../../strings/index.ts';
import { DraftField, type DraftFieldProps } from '../DraftField/DraftField.tsx';
import { useDraft } from '../DraftField/useDraft.ts';
import { getTimeSections } from './getTimeSections.ts';
import { AmPm, getTimeFromDate, getTimeString, normalizeTimeValue, type TimeValue } from './timeHelpers.ts';

export interface TimePickerProps extends Omit<DraftFieldProps, 'value' | 'draft' | 'title' | 'children'> {
  /** By default the current time. */
  value?: TimeValue;
  onChange?(value: TimeValue): void;
  is24Hour?: boolean;
  minuteInterval?: number;
  timeFormatter?(value: TimeValue): string;
}

function TimePickerView(props: TimePickerProps) {
  const { value, onChange, is24Hour, minuteInterval, timeFormatter, ...field } = props;
  const normalized = () =>
    normalizeTimeValue({ value: value ?? getTimeFromDate(new Date(), is24Hour), is24Hour, minuteInterval });
  const draft = useDraft({ value, is24Hour, minuteInterval }, normalized, (time) => onChange?.(time));
  const change = (part: Partial<TimeValue>) => draft.setDraft((current) => ({ ...current, ...part }));
  const shown = normalized();
  const title = uiI18n.i18n('TimePicker.DIALOG_TITLE');
  return (
    <DraftField
      placeholder={title}
      {...field}
      value={timeFormatter ? timeFormatter(shown) : getTimeString(shown, is24Hour)}
      draft={draft}
      title={title}
    >
      <SectionsWheelPicker
        // Hours come first in every language.
        style={{ direction: 'ltr' }}
        sections={getTimeSections({
          value: draft.draft,
          is24Hour,
          minuteInterval,
          onHoursChange: (hours) => change({ hours }),
          onMinutesChange: (minutes) => change({ minutes }),
          onAmPmChange: (amPm) => change({ amPm }),
        })}
      />
    </DraftField>
  );
}
TimePickerView.displayName = 'TimePicker';
TimePickerView.AmPm = AmPm;
TimePickerView.getTimeFromDate = getTimeFromDate;

/** A field for a time of day. */
export const TimePicker = asBaseComponent(TimePickerView);
