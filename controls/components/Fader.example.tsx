/*
 * Shows a fader over a list as long as the list can scroll and has not reached its end. The long
 * list has more lines than its box of 160 points can hold, the short one tries the case without
 * overflow.
 */
import { ScrollView } from 'react-native';
import { Fader } from './Fader.tsx';
import { useScrollEnabler, useScrollReached } from './scroll.ts';
import { Text } from './Text.tsx';
import { View } from './View.tsx';

function List({ lines }: { lines: number }) {
  const enabler = useScrollEnabler();
  const { onScroll, isScrollAtEnd } = useScrollReached();
  return (
    <View style={{ height: 160 }}>
      <ScrollView {...enabler} tabIndex={0} onScroll={onScroll} scrollEventThrottle={16}>
        <Text>{Array.from({ length: lines }, (_, line) => `Line ${line + 1}`).join('\n')}</Text>
      </ScrollView>
      <Fader visible={enabler.scrollEnabled && !isScrollAtEnd} size={60} />
    </View>
  );
}

export const LongList = () => <List lines={20} />;
export const ShortList = () => <List lines={3} />;
