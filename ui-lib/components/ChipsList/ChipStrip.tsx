/*
 * Shows a scrolling row of chips in which new chips fade in and removed ones fade out while their
 * space closes. `useLeavingItems` supplies the entries to render, including chips that are no
 * longer in `chips`, and each entry gets a slot that runs its animation. When a slot has finished
 * leaving, it reports back and the strip forgets the entry. Layout events of the chips that stay
 * go to `useScrollToItem`, which keeps the chosen one in the middle.
 */
import { ScrollBar, Spacings, useLeavingItems, usePresence, useScrollToItem } from '@vop/controls';
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Easing, type LayoutChangeEvent, type StyleProp, type ViewStyle } from 'react-native';
import { createStyles } from '../../style/tokens.ts';

const DURATION = 300;

interface ChipSlotProps {
  isLeaving: boolean;
  isNew: boolean;
  onExited(): void;
  children: ReactNode;
}

/** Holds a chip's space, and closes while the chip fades out. */
function ChipSlot({ isLeaving, isNew, onExited, children }: ChipSlotProps) {
  const easing = isLeaving ? Easing.out(Easing.ease) : Easing.in(Easing.ease);
  const { isPresent, shown } = usePresence(!isLeaving, { duration: DURATION, easing, animateOnMount: isNew });
  // The last width measured before leaving, and the starting point for closing the slot.
  const [width, setWidth] = useState<number>();

  // Has no dependency list, so it runs after every render and calls the latest `onExited`.
  useEffect(() => {
    if (!isPresent) onExited();
  });

  if (!isPresent) return null;
  // Opacity and width shrink together: a chip 80 wide takes up 40 when `shown` is 0.5. Layout
  // events are ignored while leaving, as they would replace the full width with the shrinking one.
  return (
    <Animated.View
      aria-hidden={isLeaving}
      pointerEvents={isLeaving ? 'none' : undefined}
      onLayout={({ nativeEvent }: LayoutChangeEvent) => !isLeaving && setWidth(nativeEvent.layout.width)}
      style={[
        { opacity: shown },
        isLeaving && width !== undefined && [styles.leaving, { width: Animated.multiply(shown, width) }],
      ]}
    >
      {children}
    </Animated.View>
  );
}

interface LabeledChip {
  label?: string;
}

/** By default the key is the chip's label, or its index if it has none. */
export type ChipKeyExtractor<Chip> = (chip: Chip, index: number) => string;

interface ChipStripProps<Chip> {
  chips: readonly Chip[];
  /** Index of the chip to keep in the middle. */
  centeredIndex: number;
  keyExtractor?: ChipKeyExtractor<Chip>;
  /**
   * The chip has to pass `onLayout` on, or the strip can't tell where it is.
   */
  renderChip(chip: Chip, index: number, onLayout: (event: LayoutChangeEvent) => void): ReactNode;
  color?: string;
  contentContainerStyle?: StyleProp<ViewStyle>;
}

/** A row of chips that animates added and removed ones. */
export function ChipStrip<Chip extends LabeledChip>(props: ChipStripProps<Chip>) {
  const { chips, centeredIndex, renderChip, color } = props;
  // Two chips with the same label get the same key here, so the code below uses the `key` of the
  // entries instead.
  const { keyExtractor = ({ label }, index) => label || String(index) } = props;
  const { entries, forget } = useLeavingItems(chips, keyExtractor);
  const { onItemLayout, ...strip } = useScrollToItem({
    itemsCount: chips.length,
    selectedIndex: centeredIndex,
    outerSpacing: Spacings.s5,
    innerSpacing: Spacings.s3,
  });

  // A chip that only moved has a new index but gets no layout event, so this repeats its last one.
  const layouts = useRef(new Map<string, LayoutChangeEvent>());
  // An effect event, so that the effect below depends on `entries` alone and still calls the
  // current handler.
  const repeatLayout = useEffectEvent(onItemLayout);
  // If the first of three chips is removed, the last one's layout is reported again with index 1
  // instead of 2.
  useEffect(() => {
    for (const { key, index, isLeaving } of entries) {
      const layout = layouts.current.get(key);
      if (layout && !isLeaving) repeatLayout(layout, index);
    }
  }, [entries]);

  if (entries.length === 0) return null;
  const { scrollRef, ...handlers } = strip;
  return (
    <ScrollBar
      ref={scrollRef}
      {...handlers}
      gradientColor={color}
      style={[styles.strip, { backgroundColor: color }]}
      contentContainerStyle={[styles.content, props.contentContainerStyle]}
    >
      {entries.map(({ key, item, index, isLeaving, isNew }) => (
        <ChipSlot
          key={key}
          isLeaving={isLeaving}
          isNew={isNew}
          onExited={() => {
            // Otherwise a chip that comes back with this key would start with an outdated layout.
            layouts.current.delete(key);
            forget(key);
          }}
        >
          {renderChip(item, index, (event) => {
            layouts.current.set(key, event);
            // A leaving chip isn't part of `itemsCount` any more, so its position must not be
            // reported.
            if (!isLeaving) onItemLayout(event, index);
          })}
        </ChipSlot>
      ))}
    </ScrollBar>
  );
}

const styles = createStyles(() => ({
  strip: { flexShrink: 1 },
  content: {
    flexGrow: 1,
    flexDirection: 'row',
    justifyContent: 'flex-start',
    paddingStart: Spacings.s5,
    paddingEnd: Spacings.s2,
    paddingVertical: Spacings.s3,
  },
  leaving: { overflow: 'hidden' },
}));
