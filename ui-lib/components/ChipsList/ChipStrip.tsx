import { ScrollBar, Spacings, useLeavingItems, usePresence, useScrollToItem } from '@vop/controls';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Easing, type LayoutChangeEvent, type StyleProp, type ViewStyle } from 'react-native';
import { createStyles } from '../../style/tokens.ts';

const DURATION = 300;

interface PlaceProps {
  isLeaving: boolean;
  isNew: boolean;
  onGone(): void;
  children: ReactNode;
}

/** A chip's place, which closes as the chip fades away. */
function Place({ isLeaving, isNew, onGone, children }: PlaceProps) {
  const easing = isLeaving ? Easing.out(Easing.ease) : Easing.in(Easing.ease);
  const { isPresent, shown } = usePresence(!isLeaving, { duration: DURATION, easing, entersAtFirst: isNew });
  const [width, setWidth] = useState<number>();

  useEffect(() => {
    if (!isPresent) onGone();
  });

  if (!isPresent) return null;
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

interface LabelledChip {
  label?: string;
}

/** By default a chip is known by its label, and by its position where there is none. */
export type ChipKeyExtractor<Chip> = (chip: Chip, index: number) => string;

interface ChipStripProps<Chip> {
  chips: readonly Chip[];
  /** Of the chip that is kept in the middle. */
  centeredIndex: number;
  keyExtractor?: ChipKeyExtractor<Chip>;
  renderChip(chip: Chip, index: number, onLayout: (event: LayoutChangeEvent) => void): ReactNode;
  color?: string;
  contentContainerStyle?: StyleProp<ViewStyle>;
}

/** One line of chips, which can be seen to come and go. */
export function ChipStrip<Chip extends LabelledChip>(props: ChipStripProps<Chip>) {
  const { chips, centeredIndex, renderChip, color } = props;
  const { keyExtractor = ({ label }, index) => label || String(index) } = props;
  const { entries, forget } = useLeavingItems(chips, keyExtractor);
  const { onItemLayout, ...strip } = useScrollToItem({
    itemsCount: chips.length,
    selectedIndex: centeredIndex,
    outerSpacing: Spacings.s5,
    innerSpacing: Spacings.s3,
  });

  // A chip that only moves has no layout event, but another index.
  const layouts = useRef(new Map<string, LayoutChangeEvent>());
  // biome-ignore lint/correctness/useExhaustiveDependencies: the places change with the entries alone.
  useEffect(() => {
    for (const { key, index, isLeaving } of entries) {
      const layout = layouts.current.get(key);
      if (layout && !isLeaving) onItemLayout(layout, index);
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
        <Place
          key={key}
          isLeaving={isLeaving}
          isNew={isNew}
          onGone={() => {
            layouts.current.delete(key);
            forget(key);
          }}
        >
          {renderChip(item, index, (event) => {
            layouts.current.set(key, event);
            if (!isLeaving) onItemLayout(event, index);
          })}
        </Place>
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
