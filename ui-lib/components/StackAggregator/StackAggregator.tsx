import { asBaseComponent, Button, Card, Spacings, type ThemeProps, TouchableOpacity, View } from '@vop/controls';
import { LayoutAnimation } from '@vop/platform';
import { Children, type ReactNode, useEffect, useId, useRef, useState } from 'react';
import { type View as NativeView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { uiI18n } from '../../strings/index.ts';
import { createStyles } from '../../style/tokens.ts';

export interface StackAggregatorProps extends ThemeProps {
  /** The cards, the front one first. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** How far a card looks out from under the one before it. */
const STEP = 8;

/** The edges of the cards under the front one, of which no more than two are seen. */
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
  const front = useId();
  const [isSpread, setSpread] = useState(false);
  const control = useRef<NativeView>(null);
  const wasSpread = useRef(isSpread);

  useEffect(() => {
    if (wasSpread.current === isSpread) return;
    wasSpread.current = isSpread;
    // The pressed control has gone. The one that takes it back gets the focus.
    control.current?.focus();
  }, [isSpread]);

  function toggle() {
    LayoutAnimation.easeInEaseOut();
    setSpread(!isSpread);
  }

  if (isSpread) {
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
      {/* Controls on the front card wait until it is one of the list. Without "aria-hidden" it would not name the pile. */}
      <View nativeID={front} aria-hidden {...{ inert: true }}>
        {cards[0]}
      </View>
      <TouchableOpacity
        ref={control}
        role="button"
        aria-expanded={false}
        aria-labelledby={front}
        onPress={toggle}
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}
StackAggregatorView.displayName = 'StackAggregator';

/** A pile of cards that a press spreads into a list. */
export const StackAggregator = asBaseComponent(StackAggregatorView);

const styles = createStyles(() => ({ list: { gap: Spacings.s3 }, showLess: { alignSelf: 'flex-end' } }));
