/*
 * Connects a field, its dialog and the time wheels. The chosen time is normalized for display and
 * also becomes the draft when editing starts. The wheels change parts of that draft, and
 * confirming it stores the time and calls `onChange`.
 */
import { asBaseComponent, SectionsWheelPicker, useChosenValue } from '@vop/controls';
import { uiI18n } from '../../strings/index.ts';
import { DraftField, type DraftFieldProps } from '../DraftField/DraftField.tsx';
import { useDraft } from '../DraftField/useDraft.ts';
import { getTimeSections } from './getTimeSections.ts';
import { AmPm, getAmPm, getTimeFromDate, getTimeString, normalizeTimeValue, type TimeValue } from './timeHelpers.ts';

export interface TimePickerProps extends Omit<DraftFieldProps, 'value' | 'draft' | 'title' | 'children'> {
  /** If undefined, the field starts with the current time and remembers the user's choice. */
  value?: TimeValue;
  onChange?(value: TimeValue): void;
  is24Hour?: boolean;
  minuteInterval?: number;
  timeFormatter?(value: TimeValue): string;
}

function TimePickerView(props: TimePickerProps) {
  const { value, onChange, is24Hour, minuteInterval, timeFormatter, ...field } = props;
  const [chosen, setChosen] = useChosenValue(value);
  // The default is evaluated on each call, so a missing time means now, not the time of the first
  // render.
  const toShown = (time = getTimeFromDate(new Date(), is24Hour)) =>
    normalizeTimeValue({ value: time, is24Hour, minuteInterval });
  // Normalizing leaves `amPm` out for an hour from 1 to 12 that came without it. The draft fills
  // it in, so that 9 is reported with "AM".
  const toDraft = (time?: TimeValue) => {
    const start = toShown(time);
    return is24Hour ? start : { ...start, amPm: getAmPm(start) };
  };
  const draft = useDraft(chosen, toDraft, (time) => {
    setChosen(time);
    onChange?.(time);
  });
  // Merges into the latest draft, so that changes from two wheels in quick succession both
  // survive.
  const change = (part: Partial<TimeValue>) => draft.setDraft((current) => ({ ...current, ...part }));
  // What the field displays can differ from `value`: with an interval of 15, 9:44 reads as 9:30.
  const shown = toShown(chosen);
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
        // Hours are on the left in every language.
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
