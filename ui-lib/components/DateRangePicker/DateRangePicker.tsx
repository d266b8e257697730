/*
 * Lets the user pick a first and last day in a full-screen calendar. Each press produces a new
 * draft range, which feeds the header, the marked days and the field's text. "Done" turns the
 * draft into the confirmed range and reports it; "Cancel" drops it. Days are UTC timestamps
 * throughout.
 */
import { asBaseComponent, toDay, View } from '@vop/controls';
import { type ReactNode, useState } from 'react';
import { uiI18n } from '../../strings/index.ts';
import { CalendarList } from '../Calendars/CalendarList.tsx';
import { DraftField } from '../DraftField/DraftField.tsx';
import { useDraft } from '../DraftField/useDraft.ts';
import { DateRangeHeader } from './DateRangeHeader.tsx';
import { type DateRange, formattedFromTime, getMarkingDatesFromRange, selectDay, toRangeFormat } from './dateRange.ts';

export interface DateRangePickerProps {
  /** The initial value. Later changes are ignored. */
  value?: DateRange;
  /**
   * Called after "Done", with the range in order and its text, such as `Mar 27, 2027 – Mar 29,
   * 2027`.
   */
  onDatesChange?(range: DateRange, text: string): void;
  /** Shown in the field instead of the range. */
  inputText?: string;
  placeholder?: string;
  /** Replaces the field that opens the calendar. */
  renderCustomInput?(open: () => void): ReactNode;
  testID?: string;
}

// Makes the selected days stand out more.
const calendarTheme = { todayBackgroundColor: undefined };

function DateRangePickerView(props: DateRangePickerProps) {
  const { onDatesChange, inputText, renderCustomInput, testID } = props;
  const title = uiI18n.i18n('DateRangePicker.selectDates');
  const noDate = uiI18n.i18n('DateRangePicker.selectDate');
  // A range without an end shows the "no date" text, not its start alone.
  const textOf = (range: DateRange) =>
    range.end === undefined ? noDate : toRangeFormat({ start: range.start, end: range.end });
  const dayText = (timestamp?: number) => (timestamp === undefined ? noDate : formattedFromTime(timestamp));

  // Kept here because `value` is only read on the first render.
  const [confirmed, setConfirmed] = useState(props.value);
  const draft = useDraft(
    confirmed,
    (range) => range,
    (range) => {
      setConfirmed(range);
      // The draft can be undefined by type, when there was no initial value, and then there is
      // nothing to report.
      if (range) onDatesChange?.(range, textOf(range));
    },
  );
  const range = draft.draft;
  // Pressing the 29th and then the 27th gives a start of 29 and then the range 27 to 29; a third
  // press starts over. "Done" is disabled while the end is missing, which also covers an empty
  // draft. The calendar's `current` follows the confirmed range instead of the draft, so pressing
  // days doesn't change it.
  return (
    <DraftField
      isFullScreen
      mb-s4
      draft={draft}
      title={title}
      placeholder={props.placeholder ?? title}
      value={inputText ?? (range && textOf(range))}
      doneDisabled={range?.end === undefined}
      renderField={renderCustomInput}
      testID={testID}
    >
      <View flex>
        <DateRangeHeader
          startDateTitle={uiI18n.i18n('DateRangePicker.from')}
          endDateTitle={uiI18n.i18n('DateRangePicker.to')}
          startDateText={dayText(range?.start)}
          endDateText={dayText(range?.end)}
        />
        <CalendarList
          current={confirmed && toDay(confirmed.start)}
          markedDates={getMarkingDatesFromRange(range)}
          markingType="period"
          onDayPress={({ timestamp }) => draft.setDraft(selectDay(range, timestamp))}
          theme={calendarTheme}
        />
      </View>
    </DraftField>
  );
}
DateRangePickerView.displayName = 'DateRangePicker';

export const DateRangePicker = asBaseComponent(DateRangePickerView);
