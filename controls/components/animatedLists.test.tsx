/*
 * Checks in a browser that both animated lists take an animated value in their style and update it
 * as they scroll. It also checks that calling the list on `Animated` itself fails with a message
 * that leads to the replacement.
 */
import { Animated, Text } from 'react-native';
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { AnimatedFlatList, AnimatedSectionList } from './animatedLists.ts';

/**
 * 40 rows of 40 make 1600 of content in a list 200 high, so there is enough to scroll.
 */
const rows = Array.from({ length: 40 }, (_, index) => `Row ${index}`);
const renderItem = ({ item }: { item: unknown }) => <Text style={{ height: 40 }}>{String(item)}</Text>;

test.each([
  ['AnimatedFlatList', (props: object) => <AnimatedFlatList {...props} data={rows} renderItem={renderItem} />],
  [
    'AnimatedSectionList',
    (props: object) => <AnimatedSectionList {...props} sections={[{ data: rows }]} renderItem={renderItem} />,
  ],
])('%s drives an animated value', async (_name, list) => {
  const offset = new Animated.Value(0);
  const onScroll = Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], { useNativeDriver: false });
  // Scrolling to 100 reaches the end of the input range, which gives the opacity 0.5 expected
  // below.
  const style = { height: 200, opacity: offset.interpolate({ inputRange: [0, 100], outputRange: [1, 0.5] }) };
  const { getByTestId, getByText } = await render(list({ testID: 'list', style, onScroll, scrollEventThrottle: 16 }));
  await expect.element(getByText('Row 0')).toBeVisible();
  getByTestId('list').element().scrollTop = 100;
  await expect.element(getByTestId('list')).toHaveStyle({ opacity: '0.5' });
});

test('the lists of `Animated` throw an error that names their replacement', () => {
  expect(() => (Animated.FlatList as unknown as () => void)()).toThrow('AnimatedFlatList');
});
