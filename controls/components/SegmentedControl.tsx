/*
 * Renders a row of equally wide segments in a radio group, with a highlight that slides to the
 * selected one. The chosen value is looked up in `items`, and its index is animated and turned
 * into a horizontal shift of the highlight. A press goes the other way: the group reports the new
 * value, which is stored first and then passed on to the caller.
 */
import { Animated, Easing, StyleSheet } from 'react-native';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { Constants } from '../foundation/Constants.ts';
import { contrastBorder } from '../foundation/contrast.ts';
import { useAnimatedTo } from '../foundation/presence.ts';
import { readableOnPage } from '../foundation/readableOnPage.ts';
import { Colors } from '../foundation/tokens.ts';
import { useChosenValue } from '../foundation/useChosenValue.ts';
import { RadioGroup, type RadioGroupProps, type RadioValue, useRadio } from './RadioGroup.tsx';
import { Text } from './Text.tsx';
import { TouchableOpacity } from './TouchableOpacity.tsx';
import { View } from './View.tsx';

export interface SegmentedControlItem {
  label: string;
  value: RadioValue;
}

export type SegmentedControlProps = Omit<RadioGroupProps, 'children'> & {
  /**
   * The values must be unique: they serve as React keys, and the highlight goes to the first item
   * that matches.
   */
  items: readonly SegmentedControlItem[];
  /** Defaults to the first item's value. */
  value?: RadioValue;
  /** The color of the selected segment's label. Ignored if it isn't readable on `activeBackgroundColor`. */
  activeColor?: string;
  activeBackgroundColor?: string;
  /** The color of the frame and of the other labels. */
  outlineColor?: string;
};

/**
 * The parent has already passed both label colors through the readability helpers, one for the
 * page and one for the highlight.
 */
interface SegmentProps {
  item: SegmentedControlItem;
  color: string;
  activeColor: string;
}

/**
 * Only the value is handed to `useRadio`. Its `isSelected` then picks between the two label
 * colors.
 */
function Segment({ item: { label, value }, color, activeColor }: SegmentProps) {
  const { isSelected, radio } = useRadio({ value });
  return (
    <TouchableOpacity {...radio} style={styles.segment}>
      <Text bodySmallBold numberOfLines={2} color={isSelected ? activeColor : color} style={styles.label}>
        {label}
      </Text>
    </TouchableOpacity>
  );
}

function SegmentedControlView(props: SegmentedControlProps) {
  const {
    items,
    value,
    onValueChange,
    activeColor = Colors.white,
    activeBackgroundColor = Colors.grey10,
    outlineColor = Colors.grey20,
    style,
    ...group
  } = props;
  const [chosen = items[0]?.value, setChosen] = useChosenValue(value);
  // This is -1 if no item has the chosen value, also when `items` is empty. The highlight is then
  // left out, which keeps `100 / items.length` from dividing by zero.
  const place = items.findIndex((item) => item.value === chosen);
  const shown = useAnimatedTo(place, { duration: 200, easing: Easing.out(Easing.cubic) });
  // A percentage in `translateX` refers to the highlight's own width, which is one segment. The
  // interpolation below names only 0 and 1 but extends beyond them by default, so index 2 gives
  // 200%. Rows start at the right in right-to-left layouts, hence the negative shift.
  const oneSegment = Constants.isRTL ? '-100%' : '100%';
  return (
    <RadioGroup
      {...group}
      value={chosen}
      onValueChange={(next: RadioValue) => {
        // The control keeps the choice itself, so it also works without `value` and
        // `onValueChange`.
        setChosen(next);
        onValueChange?.(next);
      }}
      style={[styles.frame, { borderColor: outlineColor }, style]}
    >
      <View pointerEvents="none" style={styles.track}>
        {place >= 0 && (
          <Animated.View
            style={[
              styles.highlight,
              {
                width: `${100 / items.length}%`,
                backgroundColor: activeBackgroundColor,
                transform: [{ translateX: shown.interpolate({ inputRange: [0, 1], outputRange: ['0%', oneSegment] }) }],
              },
            ]}
          />
        )}
      </View>
      {items.map((item) => (
        <Segment
          key={item.value}
          item={item}
          color={readableOnPage(outlineColor)}
          activeColor={Colors.getReadable(activeBackgroundColor, activeColor, Colors.grey10)}
        />
      ))}
    </RadioGroup>
  );
}
SegmentedControlView.displayName = 'SegmentedControl';

/** A few options side by side. One is always selected. */
export const SegmentedControl = asBaseComponent(SegmentedControlView);

/**
 * Absolutely positioned children ignore padding, so `track` repeats the frame's padding of 2 as
 * offsets to cover the same area as the segments. The highlight's radius of 17 is the frame's 20
 * minus 1 for the border and 2 for the padding. A flex basis of 0 shares the width equally
 * whatever the labels, which the highlight's percentage width relies on.
 */
const styles = StyleSheet.create({
  frame: { flexDirection: 'row', minHeight: 40, padding: 2, borderWidth: 1, borderRadius: 20 },
  track: { position: 'absolute', top: 2, bottom: 2, start: 2, end: 2 },
  highlight: { height: '100%', borderRadius: 17, ...contrastBorder },
  segment: {
    flexGrow: 1,
    flexBasis: 0,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    paddingVertical: 4,
    outlineOffset: -4,
  },
  label: { textAlign: 'center' },
});
