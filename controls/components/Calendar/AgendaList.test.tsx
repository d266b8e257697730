import { createRef } from 'react';
import { Animated, type SectionList } from 'react-native';
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { Text } from '../Text.tsx';
import { View } from '../View.tsx';
import { AgendaList } from './AgendaList.tsx';
import { addDays } from './days.ts';

const AnimatedAgendaList = Animated.createAnimatedComponent(AgendaList);

test('can be scrolled, and be followed, by what lies around it', async () => {
  const list = createRef<SectionList>();
  const offset = new Animated.Value(0);
  const heard = vi.fn();
  offset.addListener(({ value }) => heard(value));
  const sections = Array.from({ length: 30 }, (_, index) => ({ title: addDays('2027-01-01', index), data: ['Lunch'] }));
  await render(
    <View style={{ height: 300 }}>
      <AnimatedAgendaList
        ref={list as never}
        sections={sections}
        renderItem={({ item }) => <Text>{item}</Text>}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], { useNativeDriver: false })}
      />
    </View>,
  );
  // The list grows as it is drawn.
  await vi.waitFor(() => {
    list.current?.getScrollResponder()?.scrollTo({ y: 120, animated: false });
    expect(heard).toHaveBeenLastCalledWith(120);
  });
});
