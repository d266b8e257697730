/*
 * Draws one day of a calendar as a pressable cell with a circle, an optional dot and, in a period,
 * a band that joins it to its neighbors. The marking is reduced to a few flags, and colorsOf turns
 * these into the colors of circle, number and dot. Focus is handed over through a shared ref:
 * whoever moves the tab stop sets it, and the cell that becomes the tab stop clears it and focuses
 * itself.
 */
import { memo, type RefObject, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { contrastBorder, contrastColor } from '../../foundation/contrast.ts';
import { Colors } from '../../foundation/tokens.ts';
import { Text } from '../Text.tsx';
import { TouchableOpacity } from '../TouchableOpacity.tsx';
import type { Day } from './days.ts';
import { type CalendarLook, type CalendarTheme, fontOf } from './look.ts';
import { dayText } from './texts.ts';

/**
 * The folding calendar multiplies this by its number of weeks to get its height, so a row has to
 * be exactly this high.
 */
export const DAY_HEIGHT = 44;
const CIRCLE = 36;

/**
 * In a period, even an empty object marks a day: it gets the band but no selected circle.
 */
export interface DayMarking {
  /**
   * Has no effect on an enabled day of a period, where startingDay and endingDay decide.
   */
  selected?: boolean;
  /** Shows a dot below the number. */
  marked?: boolean;
  dotColor?: string;

  /**
   * Also takes the day out of its period, so the band has a gap there.
   */
  disabled?: boolean;
  /** The first day of a period. */
  startingDay?: boolean;
  /** The last day of a period. */
  endingDay?: boolean;
}

interface DayState {
  isSelected: boolean;
  isDisabled: boolean;
  isToday: boolean;
}

/**
 * The order of the checks is the priority: selected beats disabled, and disabled beats today.
 */
function colorsOf(theme: CalendarTheme, { isSelected, isDisabled, isToday }: DayState) {
  if (isSelected) {
    // A theme key set to undefined replaces the default, so the text color needs its own fallback
    // here.
    const { selectedDayBackgroundColor: circle, selectedDayTextColor = Colors.white, selectedDotColor } = theme;
    const text = Colors.getReadable(circle, selectedDayTextColor, Colors.grey10);
    return { circle, text, dot: selectedDotColor };
  }
  // If today is disabled, it keeps this circle and only its text and dot change.
  const circle = isToday ? theme.todayBackgroundColor : undefined;
  if (isDisabled) return { circle, text: theme.textDisabledColor, dot: theme.disabledDotColor };
  // Without a circle, today's own colors could be invisible on an inverted calendar.
  if (circle) return { circle, text: theme.todayTextColor, dot: theme.todayDotColor };
  return { circle, text: theme.dayTextColor, dot: theme.dotColor };
}

interface DayCellProps {
  day: Day;
  isToday: boolean;
  marking?: DayMarking;
  /** Whether marked days belong to a period. */
  isPeriod: boolean;
  look: CalendarLook;
  /** Whether the Tab key stops at this day. */
  isTabStop: boolean;
  /** If true, the tab stop takes the focus after its next render. */
  wantsFocus: RefObject<boolean>;
  onPress(day: Day): void;
}

/**
 * Props are compared by identity, so look, marking, wantsFocus and onPress must stay the same
 * objects between renders for memo to skip a cell.
 */
export const DayCell = memo(function DayCell(props: DayCellProps) {
  const { day, isToday, marking, isPeriod, look, isTabStop, wantsFocus, onPress } = props;
  const { theme, words } = look;
  const cell = useRef<View>(null);
  useEffect(() => {
    if (!isTabStop || !wantsFocus.current) return;
    // Cleared before focusing, so that a tab stop that mounts later, after a swipe for example,
    // doesn't take the focus again.
    wantsFocus.current = false;
    cell.current?.focus();
  }, [isTabStop, wantsFocus]);

  const { startingDay = false, endingDay = false, disabled: isDisabled = false } = marking ?? {};
  const isInPeriod = isPeriod && marking !== undefined && !isDisabled;
  // Within a period only its two ends get the selected circle. The days between them show just the
  // band.
  const isSelected = isInPeriod ? startingDay || endingDay : Boolean(marking?.selected);
  const colors = colorsOf(theme, { isSelected, isDisabled, isToday });
  // The band covers the full width between the ends, and only the half that faces the period at an
  // end. A period of one day has nothing to connect and gets no band.
  return (
    <TouchableOpacity
      ref={cell}
      role="button"
      accessibilityLabel={dayText(day, words)}
      {...{ 'aria-pressed': isSelected || isInPeriod, 'aria-current': isToday ? 'date' : undefined }}
      tabIndex={isTabStop ? 0 : -1}
      disabled={isDisabled}
      onPress={() => onPress(day)}
      style={styles.cell}
    >
      {isInPeriod && !(startingDay && endingDay) && (
        <View
          style={[
            styles.band,
            startingDay && styles.firstHalf,
            endingDay && styles.lastHalf,
            { backgroundColor: Colors.rgba(theme.selectedDayBackgroundColor, 0.12) },
          ]}
        />
      )}
      <View style={[styles.circle, { backgroundColor: colors.circle }, isSelected && contrastBorder]}>
        <Text color={colors.text} style={[fontOf(theme, 'Day'), styles.number, theme.textDayStyle]}>
          {Number(day.slice(8))}
        </Text>
        {marking?.marked && (
          <View
            style={[styles.dot, theme.dotStyle, { backgroundColor: contrastColor(marking.dotColor ?? colors.dot) }]}
          />
        )}
      </View>
    </TouchableOpacity>
  );
});

const styles = StyleSheet.create({
  cell: { flex: 1, height: DAY_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  band: {
    position: 'absolute',
    top: (DAY_HEIGHT - CIRCLE) / 2,
    height: CIRCLE,
    start: 0,
    end: 0,
    ...contrastBorder,
    borderLeftWidth: 0,
    borderRightWidth: 0,
  },
  firstHalf: { start: '50%' },
  lastHalf: { end: '50%' },
  circle: { width: CIRCLE, height: CIRCLE, borderRadius: CIRCLE / 2, alignItems: 'center', justifyContent: 'center' },
  number: { lineHeight: 22, textAlign: 'center' },
  dot: { position: 'absolute', bottom: 3, width: 4, height: 4, borderRadius: 2 },
});
