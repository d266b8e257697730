/*
 * Draws the title of a calendar page and the arrows that turn it. The header keeps no state: a
 * press only reports -1 or 1 to `onTurn`, and the title changes once the parent passes another
 * `day`. The title is a component of its own because the list of months shows it without arrows.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Constants } from '../../foundation/Constants.ts';
import { Text } from '../Text.tsx';
import { TouchableOpacity } from '../TouchableOpacity.tsx';
import { View } from '../View.tsx';
import { type PageUnit, turnPage } from './DayPager.tsx';
import type { Day } from './days.ts';
import { type CalendarLook, fontOf } from './look.ts';
import { dayText, monthText } from './texts.ts';

/** "left" goes back in time, even in right-to-left languages. */
export type ArrowDirection = 'left' | 'right';

export function MonthTitle({ day, look: { theme, words } }: { day: Day; look: CalendarLook }) {
  return (
    <Text color={theme.monthTextColor} style={[styles.title, fontOf(theme, 'Month')]}>
      {monthText(day, words)}
    </Text>
  );
}

interface CalendarHeaderProps {
  day: Day;
  look: CalendarLook;
  /** How far the arrows go. */
  unit: PageUnit;
  /**
   * If it returns null or undefined, the plain arrow is shown.
   */
  renderArrow?(direction: ArrowDirection): ReactNode;
  onTurn(by: number): void;
}

/** The current month between arrows to the previous and next page. */
export function CalendarHeader({ day, look, unit, renderArrow, onTurn }: CalendarHeaderProps) {
  const arrow = (direction: ArrowDirection) => {
    const by = direction === 'left' ? -1 : 1;
    // Only used for the label, so that a screen reader names the page an arrow leads to. The
    // parent does the turning.
    const target = turnPage(day, by, unit);
    return (
      <TouchableOpacity
        role="button"
        accessibilityLabel={unit === 'month' ? monthText(target, look.words) : dayText(target, look.words)}
        onPress={() => onTurn(by)}
        style={[styles.arrow, look.theme.arrowStyle]}
      >
        {renderArrow?.(direction) ?? (
          <Text color={look.theme.arrowColor} style={styles.plainArrow}>
            {(direction === 'left') !== Constants.isRTL ? '‹' : '›'}
          </Text>
        )}
      </TouchableOpacity>
    );
  };
  // A right-to-left layout mirrors the row, so the "left" arrow is then on the right side and
  // needs the sign "›" to point outwards: `true !== true` is false. The live region announces the
  // new month after a turn, as the focus stays on the arrow.
  return (
    <View row centerV spread style={styles.header}>
      {arrow('left')}
      <View aria-live="polite" style={styles.middle}>
        <MonthTitle day={day} look={look} />
      </View>
      {arrow('right')}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { height: 48 },
  middle: { flexShrink: 1 },
  title: { textAlign: 'center' },
  arrow: { minWidth: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  plainArrow: { fontSize: 28, lineHeight: 36 },
});
