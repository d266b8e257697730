/*
 * Shows either a day above its month or a time above its duration. The timestamp is converted to
 * the given time zone once, and day, month and time are read from that result. `mainText` and
 * `subText` take the place of day and month, and they also bring that part back in a time block,
 * where it is otherwise left out. Without a timestamp, only what the other props provide is shown.
 */
import { asBaseComponent, Colors, Text, Typography, View, type ViewProps } from '@vop/controls';
import { Formatters, MONTHS } from '@vop/localization';
import type { StyleProp, ViewStyle } from 'react-native';
import { createStyles } from '../../style/tokens.ts';

const AgendaTypes = { Date: 'date', Time: 'time' } as const;

/**
 * `style` is taken out of the accepted props because `containerStyle` does its job.
 */
export interface AgendaDateTimeProps extends Omit<ViewProps, 'style' | 'children'> {
  type?: (typeof AgendaTypes)[keyof typeof AgendaTypes];
  timestamp?: number | string | Date;
  /** Shows the local time there. */
  timezone?: string;
  /** Replaces the day. */
  mainText?: string;
  /** Replaces the month. */
  subText?: string;
  /** In minutes. Shown below the time. */
  duration?: number;
  /**
   * Greys the day, month and time. The duration is grey either way.
   */
  disabled?: boolean;
  /** Replaces the block's own paddings and widths. */
  containerStyle?: StyleProp<ViewStyle>;
}

/** "1hr 30min" */
function formatDuration(duration: number): string {
  // `full: false` asks for the short words. 125 gives 2 hours and 5 minutes, "2hr 5min". Parts
  // that are 0 are dropped, so 60 gives "1hr", and a part of exactly 1 takes the singular word.
  const words = Formatters.Format({ full: false });
  const hours = Math.floor(duration / 60);
  const minutes = duration % 60;
  return [
    hours > 0 && hours + (hours > 1 ? words.hours() : words.hour()),
    minutes > 0 && minutes + (minutes > 1 ? words.minutes() : words.minute()),
  ]
    .filter(Boolean)
    .join(' ');
}

function AgendaDateTimeView(props: AgendaDateTimeProps) {
  const { type = 'date', timestamp, timezone, mainText, subText, duration, ...rest } = props;
  // These are picked out so that `view` holds just what is meant for the outer `View`; `testID` is
  // also the stem for the ids of the texts.
  const { disabled, useCustomTheme, containerStyle, testID, ...view } = rest;
  // Compared with undefined, so the timestamp 0 still counts as a moment.
  const moment = timestamp === undefined ? undefined : Formatters.Date(timestamp, { timeZone: timezone });
  // `MONTHS` maps the month's number to the name of the formatter method that returns its short
  // name.
  const month = moment && Formatters.Format({ full: false })[MONTHS[moment.month()]!]();
  // An empty `mainText` falls back to the day, and an empty `subText` to the month.
  const day = mainText || moment?.dayOfMonth();
  // Upper case depends on the language; in Turkish, for instance, "i" becomes "İ".
  const shownMonth = subText || month?.toLocaleUpperCase(Formatters.getLocale());
  const isTime = type === 'time';
  const disabledStyle = disabled && { color: Colors.grey40 };
  // In a time block with `mainText` and a timestamp, the month from the timestamp appears under
  // the text as well. A duration of 0 shows nothing, not "()".
  return (
    <View
      {...view}
      testID={testID}
      style={containerStyle ?? [styles.container, isTime ? styles.timeBlock : styles.dateBlock]}
    >
      {(!isTime || mainText || subText) && (
        <View center>
          {day !== undefined && (
            <Text
              useCustomTheme={useCustomTheme}
              testID={testID && `${testID}.date`}
              style={[Typography.numeric, disabledStyle]}
            >
              {day}
            </Text>
          )}
          {shownMonth && (
            <Text useCustomTheme={useCustomTheme} style={[Typography.text100M, disabledStyle]}>
              {shownMonth}
            </Text>
          )}
        </View>
      )}
      {isTime && (
        <View>
          {moment && (
            <Text testID={testID && `${testID}.time`} style={[Typography.text80R, disabledStyle]}>
              {moment.time()}
            </Text>
          )}
          {duration ? (
            <Text style={[Typography.text80R, { color: Colors.grey40 }]}>{`(${formatDuration(duration)})`}</Text>
          ) : null}
        </View>
      )}
    </View>
  );
}
AgendaDateTimeView.displayName = 'AgendaDateTime';
AgendaDateTimeView.agendaTypes = AgendaTypes;

/** The day or time at the start of an agenda row. */
export const AgendaDateTime = asBaseComponent(AgendaDateTimeView);

/**
 * The minimum widths keep titles of neighboring rows aligned when their days or times differ in
 * length, such as 5 and 12.
 */
const styles = createStyles(() => ({
  container: { paddingBottom: 18 },
  dateBlock: { paddingTop: 14.3, minWidth: 34 },
  timeBlock: { paddingTop: 19.2, minWidth: 62 },
}));
