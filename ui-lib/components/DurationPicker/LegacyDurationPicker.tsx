/*
 * Lets the user choose hours and minutes on two wheels in a dialog. `LegacyDurationPickerView`
 * keeps the chosen time in its state, apart from `value`: `turn` updates it and reports the change
 * at once, and "Done" reports the whole time through `reportOf`. The field's text comes from
 * `value` alone, so the parent has to pass the new value back for it to change. `Spinners` tells
 * the view while it is mounted, and during that time the view doesn't take over a new `value`.
 */
import {
  Assets,
  asBaseComponent,
  Colors,
  Constants,
  NumberSpinner,
  Spacings,
  Text,
  Typography,
  useInstantState,
} from '@vop/controls';
import { isEqual, range } from 'es-toolkit';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { uiI18n } from '../../strings/index.ts';
import { createStyles } from '../../style/tokens.ts';
import { Picker, type PickerProps } from '../Picker/Picker.tsx';

interface Time {
  hours: number;
  minutes: number;
}

interface Report extends Time {
  /** With two digits. */
  hoursFormatted: string;
  minutesFormatted: string;
  /** "01 : 30" */
  formatted: string;
}

export interface LegacyDurationPickerProps extends Omit<PickerProps, 'value' | 'onChange' | 'children'> {
  value?: Partial<Time>;
  /** Called on "Done". */
  onChange?(report: Report): void;
  /** Called when the wheel turns, even before "Done". The same goes for `onMinutesChange`. */
  onHoursChange?(change: Pick<Time, 'hours'>): void;
  onMinutesChange?(change: Pick<Time, 'minutes'>): void;
  /**
   * Ignored if `hourOptions` is given. The default of 12 offers 0 to 12.
   */
  maxHours?: number;
  hourOptions?: readonly number[];
  minuteOptions?: readonly number[];
  /** Makes it look like other fields. */
  pickerUi?: boolean;
  /** A caption next to the duration. */
  defaultUiPlaceholder?: string;
}

const twoDigits = (value: number) => String(value).padStart(2, '0');

function reportOf({ hours, minutes }: Time): Report {
  const [hoursFormatted, minutesFormatted] = [twoDigits(hours), twoDigits(minutes)];
  return { hours, minutes, hoursFormatted, minutesFormatted, formatted: `${hoursFormatted} : ${minutesFormatted}` };
}

/**
 * Needs both parts, or there is no text. Parts that are 0 are left out: 1 and 0 give "1 hr", and 0
 * and 0 give `undefined` instead of an empty text.
 */
function labelOf({ hours, minutes }: Partial<Time> = {}) {
  if (hours === undefined || minutes === undefined) return undefined;
  return [hours && `${hours} hr`, minutes && `${minutes} min`].filter(Boolean).join(' ') || undefined;
}

/** The wheel's position when there is no value. */
const firstOf = (numbers: readonly number[]) => (numbers.includes(0) ? 0 : (numbers[0] ?? 0));

/** Adds the current number if it isn't one of the options. */
function withCurrent(numbers: readonly number[], current?: number) {
  // Sorts a new array, so the caller's options stay as they are: `[0, 30]` with 20 gives `[0, 20,
  // 30]`.
  return current === undefined || numbers.includes(current) ? numbers : [...numbers, current].sort((a, b) => a - b);
}

interface SpinnersProps {
  time: Time;
  hours: readonly number[];
  minutes: readonly number[];
  onChange(change: Partial<Time>): void;
  onShown(isShown: boolean): void;
}

function Spinners({ time, hours, minutes, onChange, onShown }: SpinnersProps) {
  // Reports mounting and unmounting. `onShown` must keep its identity, as a state setter does, or
  // the effect would report `false` and then `true` again after a render.
  useEffect(() => {
    onShown(true);
    return () => onShown(false);
  }, [onShown]);
  return (
    <View style={styles.spinners}>
      <NumberSpinner
        accessibilityLabel={uiI18n.i18n('DurationPicker.HOURS')}
        selectedValue={time.hours}
        options={hours}
        onValueChange={(value) => onChange({ hours: value })}
        style={styles.spinner}
      />
      <Text aria-hidden style={styles.colon}>
        :
      </Text>
      <NumberSpinner
        accessibilityLabel={uiI18n.i18n('DurationPicker.MINUTES')}
        selectedValue={time.minutes}
        options={minutes}
        formatter={twoDigits}
        onValueChange={(value) => onChange({ minutes: value })}
        style={styles.spinner}
      />
    </View>
  );
}

function LegacyDurationPickerView(props: LegacyDurationPickerProps) {
  const { value, onChange, onHoursChange, onMinutesChange, maxHours = 12 } = props;
  const { hourOptions = range(maxHours + 1), minuteOptions = range(60) } = props;
  const { pickerUi, defaultUiPlaceholder, ...picker } = props;
  // Fills each missing part on its own: with the default options, `{ hours: 3 }` becomes 3 hours
  // and 0 minutes.
  const timeOf = (given: Partial<Time> = {}): Time => ({
    hours: given.hours ?? firstOf(hourOptions),
    minutes: given.minutes ?? firstOf(minuteOptions),
  });
  const [isShown, setShown] = useState(false);
  // Doesn't change while the dialog is open: the wheels must keep their rows while they spin.
  const [previousValue, setPreviousValue] = useState(value);
  const [time, setTime, newestTime] = useInstantState(() => timeOf(value));
  // Setting state while rendering makes React render again at once, before the old time shows.
  // `previousValue` must change too, or this would repeat without end. `isEqual` compares the
  // contents, so a parent may pass a new but equal object on each render.
  if (!isShown && !isEqual(previousValue, value)) {
    setPreviousValue(value);
    setTime(timeOf(value));
  }

  const hasDefaultUi = !pickerUi && !defaultUiPlaceholder;
  // Depends on `hasDefaultUi` alone, so that turning a wheel doesn't repeat the warning.
  useEffect(() => {
    if (hasDefaultUi) {
      console.warn(
        "Default DurationPicker UI is now supplied by UiLib - Please use 'defaultUiPlaceholder' prop to replace external placeholder text and wrappers.",
      );
    }
  }, [hasDefaultUi]);

  function turn(change: Partial<Time>) {
    // Builds on the current state, so that turning one wheel doesn't undo the other.
    setTime((current) => ({ ...current, ...change }));
    // Compares with `undefined` because 0 is a valid hour to report.
    if (change.hours !== undefined) onHoursChange?.({ hours: change.hours });
    if (change.minutes !== undefined) onMinutesChange?.({ minutes: change.minutes });
  }

  const label = labelOf(value);
  const title = uiI18n.i18n('DurationPicker.DIALOG_TITLE');
  // `picker` still contains the caller's `value` and `onChange`. The props after it replace them:
  // the `Picker` gets the text as its value, and its `onChange` serves as the signal to report the
  // time on the wheels.
  const field = (
    <Picker
      placeholder={title}
      {...picker}
      accessibilityLabel={label ?? props.placeholder ?? title}
      hideUnderline={!pickerUi}
      topBarProps={{
        title,
        titleStyle: [Typography.heading, { color: Colors.dark10 }],
        ...props.topBarProps,
      }}
      style={[!pickerUi && styles.text, props.style]}
      containerStyle={[!pickerUi && styles.field, props.containerStyle]}
      useNativePicker
      renderNativePicker={({ visible }) => (
        <Spinners
          time={time}
          hours={withCurrent(hourOptions, previousValue?.hours)}
          minutes={withCurrent(minuteOptions, previousValue?.minutes)}
          // The wheels may still turn while the dialog closes.
          onChange={(change) => visible && turn(change)}
          onShown={setShown}
        />
      )}
      value={label}
      getLabel={() => label}
      onChange={() => onChange?.(reportOf(newestTime.current))}
      rightIconSource={pickerUi ? Assets.icons.general.chevronDown : undefined}
    />
  );
  if (!defaultUiPlaceholder) return field;
  return (
    <View style={styles.row}>
      <Text style={Typography.bodyBold}>{defaultUiPlaceholder}</Text>
      {field}
    </View>
  );
}
LegacyDurationPickerView.displayName = 'DurationPicker';

/** A field for hours and minutes. */
export const LegacyDurationPicker = asBaseComponent(LegacyDurationPickerView);

const styles = createStyles(() => ({
  // Hours are on the left in every language.
  spinners: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', direction: 'ltr' },
  spinner: { width: 50 },
  colon: { marginHorizontal: Spacings.s2, color: Constants.isAndroid ? Colors.blue20 : undefined },
  row: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    borderBottomWidth: 1,
    borderColor: Colors.dark50,
    paddingBottom: Constants.isAndroid ? 4 : 8,
  },
  field: { flex: 1 },
  text: { ...Typography.bodyBold, textAlign: Constants.isRTL ? 'left' : 'right' },
}));
