/*
 * Shows a calendar that folds between one week and a whole month, or a vertical list of months.
 * The linked-days hook supplies the days, key handlers and page turning, while useOpenness owns
 * the animated value and the pan gesture. The folding calendar derives its height and offset from
 * that value. At rest it mounts only the pager for its state, and while moving it mounts both.
 */
import { useState } from 'react';
import { Animated, PanResponder, StyleSheet, type ViewStyle } from 'react-native';
import { asBaseComponent } from '../../foundation/asBaseComponent.tsx';
import { useLatest } from '../../foundation/useLatest.ts';
import { Image, type ImageSource } from '../Image.tsx';
import { TouchableOpacity } from '../TouchableOpacity.tsx';
import { View } from '../View.tsx';
import { type ArrowDirection, CalendarHeader } from './CalendarHeader.tsx';
import { CalendarList } from './CalendarList.tsx';
import { DAY_HEIGHT } from './DayCell.tsx';
import { DayPager } from './DayPager.tsx';
import { WeekdayNames } from './DayRows.tsx';
import { monthOf, startOfWeek, weeksOf } from './days.ts';
import { calendarShadow } from './look.ts';
import { monthText } from './texts.ts';
import { type LinkedCalendarProps, useLinkedDays, useLinkedMarks } from './useLinkedDays.ts';

export interface ExpandableCalendarProps extends LinkedCalendarProps {
  /**
   * Read on the first render only. Later changes have no effect.
   */
  initialPosition?: 'open' | 'closed';
  /** Prevents the user from opening or closing the calendar. */
  disablePan?: boolean;
  /**
   * The calendar can still be dragged without its knob, unless disablePan is set.
   */
  hideKnob?: boolean;
  /** Pass false for a vertical list of months. The calendar is then always open and fills its parent. */
  horizontal?: boolean;
  leftArrowImageSource?: ImageSource;
  rightArrowImageSource?: ImageSource;
}

/** How far the calendar is open, from 0 to 1, and the gesture that changes it. */
function useOpenness(startsOpen: boolean, distance: number) {
  const [openness] = useState(() => new Animated.Value(startsOpen ? 1 : 0));
  // The state the calendar rests in or is heading for. It doesn't change during a drag, only on
  // release.
  const [isOpen, setOpen] = useState(startsOpen);
  const [isMoving, setMoving] = useState(false);

  // Switches isOpen at once and lets the animation catch up. isMoving keeps both pagers mounted
  // until then.
  function settle(open: boolean) {
    setOpen(open);
    setMoving(true);
    // The native driver can't animate a height. If a new gesture or animation interrupts this one,
    // finished is false and isMoving stays true for its successor.
    Animated.timing(openness, { toValue: open ? 1 : 0, duration: 200, useNativeDriver: false }).start(
      ({ finished }) => finished && setMoving(false),
    );
  }

  // The gesture handlers live as long as the component, so they read current values through this
  // ref. The distance changes with the number of weeks in the month.
  const latest = useLatest({ isOpen, distance, settle });
  // Created once, because the calendar renders again during the gesture.
  const [{ panHandlers }] = useState(() => {
    // Adds the drag to the resting state and clamps the result. With a distance of 220, pulling a
    // closed calendar down by 110 gives 0.5, and pushing an open one up by 55 gives 0.75. A month
    // spans at least four weeks, so the distance is never 0.
    const opennessAt = (dy: number) => {
      const { isOpen, distance } = latest.current;
      return Math.min(Math.max((isOpen ? 1 : 0) + dy / distance, 0), 1);
    };
    return PanResponder.create({
      // Leaves taps to the days and mostly horizontal moves to the pager.
      onMoveShouldSetPanResponder: (_event, { dx, dy }) => Math.abs(dy) > 5 && Math.abs(dy) > Math.abs(dx),
      // Mounts the month before the first move gives it more height.
      onPanResponderGrant: () => setMoving(true),
      onPanResponderMove: (_event, { dy }) => openness.setValue(opennessAt(dy)),
      // A quick flick decides by its direction, wherever the calendar is. Otherwise the nearer end
      // wins: a slow release at 0.4 closes it.
      onPanResponderRelease: (_event, { dy, vy }) =>
        latest.current.settle(Math.abs(vy) > 0.3 ? vy > 0 : opennessAt(dy) > 0.5),
      // If something else takes over the gesture, the calendar returns to where it was before.
      onPanResponderTerminate: () => latest.current.settle(latest.current.isOpen),
    });
  });
  return { openness, isOpen, isMoving, panHandlers, toggle: () => settle(!isOpen) };
}

function FoldingCalendar(props: ExpandableCalendarProps) {
  const { calendarWidth, calendarStyle, allowShadow = true, disablePan, hideKnob, style, testID } = props;
  const { rows, keys, turn } = useLinkedDays(props);
  const { tabStop, look } = rows;
  const weeks = weeksOf(monthOf(tabStop), look.firstDay);
  // Never -1, because the list has every week with a day in the tab stop's month. With weeks from
  // Sunday, 2027-01-15 is in row 2, after the weeks of 27 December and 3 January.
  const selectedRow = weeks.indexOf(startOfWeek(tabStop, look.firstDay));
  const { openness, isOpen, isMoving, panHandlers, toggle } = useOpenness(
    props.initialPosition === 'open',
    (weeks.length - 1) * DAY_HEIGHT,
  );
  // For row 2 of 6, the height goes from 44 to 264 while the offset goes from -88 to 0, so a
  // closed fold shows exactly the selected row.
  const between = (closed: number, open: number) =>
    openness.interpolate({ inputRange: [0, 1], outputRange: [closed, open] });

  const showsMonth = isOpen || isMoving;
  // Follows isOpen rather than what is visible, so during an opening drag the arrows still turn
  // weeks.
  const unit = isOpen ? 'month' : 'week';
  const turnUnit = (by: number) => turn(by, unit);
  const renderArrow = (direction: ArrowDirection) => {
    const source = direction === 'left' ? props.leftArrowImageSource : props.rightArrowImageSource;
    return source && <Image source={source} supportRTL tintColor={look.theme.arrowColor} />;
  };
  // The key and pan handlers are on the outer view, so they work for the header and the knob as
  // well as for the days.
  return (
    <View
      {...keys}
      {...(!disablePan && panHandlers)}
      testID={testID}
      style={[
        styles.calendar,
        { width: calendarWidth, backgroundColor: look.theme.calendarBackground },
        allowShadow && calendarShadow,
        style,
      ]}
    >
      <View style={calendarStyle}>
        <CalendarHeader day={tabStop} look={look} unit={unit} renderArrow={renderArrow} onTurn={turnUnit} />
        <WeekdayNames look={look} />
        {showsMonth && (
          <Animated.View style={[styles.fold, { height: between(DAY_HEIGHT, weeks.length * DAY_HEIGHT) }]}>
            {/* Keeps the selected week visible while the others collapse. */}
            <Animated.View style={{ transform: [{ translateY: between(-selectedRow * DAY_HEIGHT, 0) }] }}>
              <DayPager {...rows} unit="month" onTurn={turnUnit} />
            </Animated.View>
          </Animated.View>
        )}
        {(!isOpen || isMoving) && (
          // Stays mounted: removing the view under the finger would cancel the drag that opens the calendar.
          <View inaccessible={showsMonth} {...{ inert: showsMonth }} style={showsMonth && styles.underMonth}>
            <DayPager {...rows} unit="week" onTurn={turnUnit} />
          </View>
        )}
      </View>
      {!hideKnob && (
        <TouchableOpacity
          role="button"
          accessibilityLabel={monthText(tabStop, look.words)}
          aria-expanded={isOpen}
          disabled={disablePan}
          onPress={toggle}
          style={styles.knobArea}
        >
          <View style={[styles.knob, { backgroundColor: look.theme.agendaKnobColor }]} />
        </TouchableOpacity>
      )}
    </View>
  );
}

function VerticalCalendar(props: ExpandableCalendarProps) {
  const { day, marks } = useLinkedMarks(props);
  // The linked marks and day come after the props, so they replace the caller's own values.
  return (
    <CalendarList {...props} {...marks} current={day} horizontal={false} style={[props.style, props.calendarStyle]} />
  );
}

function ExpandableCalendarView(props: ExpandableCalendarProps) {
  // Only an explicit false selects the list. The two are separate components, so switching between
  // them resets the fold's state.
  return props.horizontal === false ? <VerticalCalendar {...props} /> : <FoldingCalendar {...props} />;
}
ExpandableCalendarView.displayName = 'ExpandableCalendar';

/** Shows the selected day's week, or its month when pulled down. */
export const ExpandableCalendar = asBaseComponent(ExpandableCalendarView);

const styles = StyleSheet.create({
  // Keeps the browser from handling vertical drags.
  calendar: { touchAction: 'pan-x' } as ViewStyle,
  fold: { overflow: 'hidden' },
  underMonth: { position: 'absolute', bottom: 0, start: 0, end: 0, opacity: 0, zIndex: -1 },
  knobArea: { height: 24, alignItems: 'center', justifyContent: 'center' },
  knob: { width: 40, height: 4, borderRadius: 2 },
});
