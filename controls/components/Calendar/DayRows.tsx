/*
 * Lays out weeks as rows of seven equally wide columns, with a matching row of weekday names. What
 * differs between days is worked out here by comparing day strings, and the remaining props go to
 * the cells unchanged.
 */
import type { RefObject } from 'react';
import { StyleSheet } from 'react-native';
import { Text } from '../Text.tsx';
import { View } from '../View.tsx';
import { DayCell, type DayMarking } from './DayCell.tsx';
import { type CalendarDay, type Day, daysOf, monthOf } from './days.ts';
import { type CalendarLook, fontOf } from './look.ts';

export interface MarkingProps {
  /**
   * Looked up by the exact string, so keys need the form "2027-01-05", with leading zeros.
   */
  markedDates?: Readonly<Record<Day, DayMarking | undefined>>;
  /** "period" connects the marked days. */
  markingType?: 'period';
  onDayPress?(day: CalendarDay): void;
}

export interface DayRowsProps extends Pick<MarkingProps, 'markedDates' | 'markingType'> {
  look: CalendarLook;
  today: Day;
  tabStop: Day;
  wantsFocus: RefObject<boolean>;
  onPress(day: Day): void;
}

interface OwnProps extends DayRowsProps {
  /** The first day of each week. */
  weeks: Day[];
  /** Hides the days of other months. */
  month?: Day;
}

export function DayRows({ weeks, month, markedDates, markingType, today, tabStop, ...cell }: OwnProps) {
  // Days of other months become empty views, which keep the columns aligned. With weeks from
  // Sunday, the first row of January 2027 starts at 2026-12-27 and has five empty views before
  // Friday the 1st. Without a month, all seven days are shown.
  return weeks.map((week) => (
    <View key={week} row>
      {daysOf(week).map((day) =>
        month && monthOf(day) !== month ? (
          <View key={day} flex />
        ) : (
          <DayCell
            key={day}
            day={day}
            isToday={day === today}
            marking={markedDates?.[day]}
            isPeriod={markingType === 'period'}
            isTabStop={day === tabStop}
            {...cell}
          />
        ),
      )}
    </View>
  ));
}

/** Weekday names above the columns. Hidden from screen readers, because every day's label includes its weekday. */
export function WeekdayNames({ look: { theme, words, firstDay } }: { look: CalendarLook }) {
  return (
    <View row inaccessible style={styles.names}>
      {words.dayNamesShort.map((_, index) => {
        // The names start at Sunday and are rotated to the first weekday. If that is 1, index 0
        // gives Monday, and index 6 gives 7 % 7 = 0, Sunday.
        const name = words.dayNamesShort[(index + firstDay) % 7];
        // The name is also the key, so the seven short names have to differ.
        return (
          <Text
            key={name}
            numberOfLines={1}
            color={theme.textSectionTitleColor}
            style={[styles.name, fontOf(theme, 'DayHeader')]}
          >
            {name}
          </Text>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  names: { height: 24, alignItems: 'center' },
  name: { flex: 1, lineHeight: 16, textAlign: 'center' },
});
