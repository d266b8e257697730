import { asBaseComponent, dayAt, SectionsWheelPicker, useChosenValue } from '@vop/controls';
import { ScrollView, StyleSheet } from 'react-native';
import { uiI18n } from '../../strings/index.ts';
import { Calendar } from '../Calendars/toolkitViews.tsx';
import { DraftField, type DraftFieldProps } from '../DraftField/DraftField.tsx';
import { useDraft } from '../DraftField/useDraft.ts';
import { getTimeSections } from '../TimePicker/getTimeSections.ts';
import type { TimeValue } from '../TimePicker/timeHelpers.ts';
import { atTime, onDay, timeOf } from './dateParts.ts';

type FieldProps = Omit<DraftFieldProps, 'value' | 'draft' | 'title' | 'isFullScreen' | 'color' | 'children'>;

export interface DateTimePickerProps extends FieldProps {
  /** What the user can change. The other part of the value stays the same. */
  mode?: 'date' | 'time';
  value?: Date;
  onChange?(value: Date): void;
  /** The color of the selected day, or of the text on the wheels. */
  color?: string;
  dateFormatter?(value: Date): string;
  timeFormatter?(value: Date): string;
}

function DateTimePickerView(props: DateTimePickerProps) {
  const { mode = 'date', value, onChange, color, dateFormatter, timeFormatter, ...field } = props;
  // Callers often pass the same time as a new object.
  const [confirmed, setConfirmed] = useChosenValue(value?.getTime());
  const { draft, setDraft, ...dialog } = useDraft(
    confirmed,
    (moment) => new Date(moment ?? Date.now()),
    (date) => {
      setConfirmed(date.getTime());
      onChange?.(date);
    },
  );

  const isDate = mode === 'date';
  const title = uiI18n.i18n(isDate ? 'DateRangePicker.selectDate' : 'TimePicker.DIALOG_TITLE');
  const toText = isDate ? dateFormatter : timeFormatter;
  const changeTime = (part: Partial<TimeValue>) => setDraft((current) => atTime(current, part));
  return (
    <DraftField
      placeholder={title}
      {...field}
      value={confirmed === undefined ? undefined : toText?.(new Date(confirmed))}
      draft={dialog}
      title={title}
    >
      {isDate ? (
        <ScrollView style={styles.scroll} contentContainerStyle={styles.calendar}>
          <Calendar
            useCustomTheme={props.useCustomTheme}
            theme={{ selectedDayBackgroundColor: color }}
            current={dayAt(draft)}
            markedDates={{ [dayAt(draft)]: { selected: true } }}
            onDayPress={({ date }) => setDraft((current) => onDay(current, date))}
          />
        </ScrollView>
      ) : (
        <SectionsWheelPicker
          // Hours are on the left in every language.
          style={{ direction: 'ltr' }}
          sections={getTimeSections({
            value: timeOf(draft),
            onHoursChange: (hours) => changeTime({ hours }),
            onMinutesChange: (minutes) => changeTime({ minutes }),
            onAmPmChange: (amPm) => changeTime({ amPm }),
          }).map((section) => ({ ...section, color }))}
        />
      )}
    </DraftField>
  );
}
DateTimePickerView.displayName = 'DateTimePicker';

/** A field for a date, or for a time of day. */
export const DateTimePicker = asBaseComponent(DateTimePickerView);

const styles = StyleSheet.create({
  scroll: { flexGrow: 0 },
  // Space for six weeks, so that the dialog has the same height in every month.
  calendar: { minHeight: 352, paddingHorizontal: 8, paddingVertical: 8 },
});
