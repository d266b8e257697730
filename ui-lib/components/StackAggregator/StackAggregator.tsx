import { asBaseComponent, Button, Card, Spacings, type ThemeProps, TouchableOpacity, View } from '@vop/controls';
import { LayoutAnimation } from '@vop/platform';
import { Children, type ReactNode, useEffect, useId, useRef, useState } from 'react';
import { type View as NativeView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { uiI18n } from '../../strings/index.ts';
import { createStyles } from '../../style/tokens.ts';

export interface StackAggregatorProps extends ThemeProps {
  /** The cards. The first one is in front. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** How much of each card is visible below the one in front of it. */
const STEP = 8;

/** The edges of the cards behind the front one. Shows two at most. */
const Edges = ({ count }: { count: number }) =>
  [2, 1]
    .filter((depth) => depth <= count)
    .map((depth) => (
      <Card
        key={depth}
        style={[StyleSheet.absoluteFill, { top: STEP, bottom: -depth * STEP, marginHorizontal: depth * STEP }]}
      />
    ));

function StackAggregatorView({ children, style, testID }: StackAggregatorProps) {
  const cards = Children.toArray(children);
  const frontId = useId();
  const [isExpanded, setExpanded] = useState(false);
  const control = useRef<NativeView>(null);
  const wasExpanded = useRef(isExpanded);

  useEffect(() => {
    if (wasExpanded.current === isExpanded) return;
    wasExpanded.current = isExpanded;
    // The pressed control is gone, so focus the one that undoes the press.
    control.current?.focus();
  }, [isExpanded]);

  function toggle() {
    LayoutAnimation.easeInEaseOut();
    setExpanded(!isExpanded);
  }

  if (isExpanded) {
    return (
      <View testID={testID} style={[styles.list, style]}>
        <Button
          ref={control}
          link
          size="small"
          label={uiI18n.i18n('Note.SHOW_LESS')}
          onPress={toggle}
          style={styles.showLess}
        />
        {cards}
      </View>
    );
  }
  return (
    <View testID={testID} style={[{ marginBottom: Math.min(cards.length - 1, 2) * STEP }, style]}>
      <Edges count={cards.length - 1} />
      {/* A card's controls only work in the expanded list. Inert text only works as a label with "aria-hidden". */}
      <View nativeID={frontId} aria-hidden {...{ inert: true }}>
        {cards[0]}
      </View>
      <TouchableOpacity
        ref={control}
        role="button"
        aria-expanded={false}
        aria-labelledby={frontId}
        onPress={toggle}
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}
StackAggregatorView.displayName = 'StackAggregator';

/** A stack of cards that expands into a list. */
export const StackAggregator = asBaseComponent(StackAggregatorView);

const styles = createStyles(() => ({ list: { gap: Spacings.s3 }, showLess: { alignSelf: 'flex-end' } }));
