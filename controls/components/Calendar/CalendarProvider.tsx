/*
 * Keeps the selected day for everything inside the provider and offers a way back to today.
 * Calendars and lists read the day with `useChosenDay` and change it with `chooseDay`, which
 * updates the state, and so the context, and then tells `onDateChange`. The "today" button takes
 * the same path. Outside a provider, the same hook falls back to a state of its own, so its
 * callers needn't know the difference.
 */
import { createContext, type ReactNode, useContext, useMemo, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { asBaseComponent } from '../../foundation/asBaseComponent.tsx';
import { Constants } from '../../foundation/Constants.ts';
import { contrastBorder } from '../../foundation/contrast.ts';
import { usePresence } from '../../foundation/presence.ts';
import { Colors, Typography } from '../../foundation/tokens.ts';
import { useLatest } from '../../foundation/useLatest.ts';
import { Text } from '../Text.tsx';
import { TouchableOpacity } from '../TouchableOpacity.tsx';
import { View } from '../View.tsx';
import { type Day, getToday } from './days.ts';
import { type CalendarWords, useLook } from './look.ts';

interface ChosenDay {
  day: Day;
  chooseDay(day: Day): void;
}

/** The selected day, shared by all calendars and lists within a provider. */
export const CalendarContext = createContext<ChosenDay | undefined>(undefined);

/** The provider's selected day. Without a provider, the calendar has its own. */
export function useChosenDay(initial?: Day): ChosenDay {
  // Hooks can't be called conditionally, so this state exists within a provider, too, but is
  // ignored there together with `initial`.
  const [day, chooseDay] = useState(() => initial ?? getToday());
  return useContext(CalendarContext) ?? { day, chooseDay };
}

export interface CalendarProviderTheme {
  todayButtonTextColor?: string;
  todayButtonFontFamily?: string;
  todayButtonFontWeight?: TextStyle['fontWeight'];
  todayButtonFontSize?: number;
  /** Defaults to the left side of the screen. */
  todayButtonPosition?: 'right';
}

export interface CalendarProviderProps {
  /** The initially selected day. Defaults to today. */
  date?: Day;
  /**
   * Called for each change of the day, whether it comes from a calendar, a list or the button, but
   * not for the initial day.
   */
  onDateChange?(day: Day): void;
  theme?: CalendarProviderTheme;
  words?: CalendarWords;
  /** The distance between the "today" button and the bottom. */
  todayBottomMargin?: number;
  todayButtonStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children?: ReactNode;
}

function CalendarProviderView(props: CalendarProviderProps) {
  const { onDateChange, theme = {}, todayBottomMargin = 16, todayButtonStyle, style, testID, children } = props;
  const { today: todayWord } = useLook({ words: props.words }).words;
  // Read on the first render only. A later change of `date` doesn't move the selection.
  const [day, setDay] = useState(() => props.date ?? getToday());
  // Lets callers pass a new function on each render without changing the context value, which
  // would render all its readers again.
  const report = useLatest(onDateChange);
  const chosen = useMemo(() => {
    const chooseDay = (next: Day) => {
      // Ends the circle between the parts: when a list reports the day that is already selected,
      // nothing is set or reported.
      if (next === day) return;
      setDay(next);
      report.current?.(next);
    };
    return { day, chooseDay };
  }, [day, report]);

  // Compared on each render, so after midnight the button appears with the next render, not by
  // itself.
  const isOtherDay = day !== getToday();
  // The button remains present while it fades out. It is disabled during that time, because today
  // is already selected.
  const button = usePresence(isOtherDay, { duration: 200 });
  // `start` is the left side only in left-to-right languages. By default, this is `false ===
  // false` there, so the button is at the start. In right-to-left languages it is `false ===
  // true`, so it is at the end, which is again the left. With "right", both results flip.
  const isAtStart = (theme.todayButtonPosition === 'right') === Constants.isRTL;
  // The button comes after the children and is positioned absolutely, so it floats above them and
  // takes no space from them.
  return (
    <CalendarContext value={chosen}>
      <View testID={testID} style={[styles.fill, style]}>
        {children}
        {button.isPresent && (
          <Animated.View
            style={[
              styles.place,
              { bottom: todayBottomMargin, opacity: button.shown },
              isAtStart ? styles.start : styles.end,
              StyleSheet.flatten(todayButtonStyle),
            ]}
          >
            <TouchableOpacity
              role="button"
              disabled={!isOtherDay}
              onPress={() => chosen.chooseDay(getToday())}
              style={styles.button}
            >
              <Text
                color={theme.todayButtonTextColor ?? Colors.primary}
                style={[
                  Typography.bodySmallBold,
                  {
                    fontFamily: theme.todayButtonFontFamily ?? Typography.bodySmallBold.fontFamily,
                    fontWeight: theme.todayButtonFontWeight ?? Typography.bodySmallBold.fontWeight,
                    fontSize: theme.todayButtonFontSize ?? Typography.bodySmallBold.fontSize,
                  },
                  styles.label,
                ]}
              >
                {todayWord}
              </Text>
            </TouchableOpacity>
          </Animated.View>
        )}
      </View>
    </CalendarContext>
  );
}
CalendarProviderView.displayName = 'CalendarProvider';

/** Connects calendars with a list of events, and shows a button that goes back to today. */
export const CalendarProvider = asBaseComponent(CalendarProviderView);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  place: { position: 'absolute' },
  start: { start: 20 },
  end: { end: 20 },
  button: {
    minHeight: 36,
    paddingHorizontal: 16,
    borderRadius: 18,
    justifyContent: 'center',
    backgroundColor: '#ffffff',
    shadowColor: '#000000',
    shadowOpacity: 0.2,
    shadowRadius: 8,
    shadowOffset: { width: 0, height: 2 },
    ...contrastBorder,
  },
  // The translated word for "today" starts with a lower-case letter.
  label: { textTransform: 'capitalize' },
});
