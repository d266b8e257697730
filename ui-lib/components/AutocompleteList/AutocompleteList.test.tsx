/*
 * Checks in a browser which items are listed for a filter, what a press reports, what a custom
 * `renderItem` receives and which letters are highlighted.
 */
import { TextInput } from 'react-native';
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { AutocompleteList } from './AutocompleteList.tsx';

const lists = { items: ['Apple', 'Grape', 'Kiwi', 'apple'], recentItems: ['Kiwi', 'Apple'], defaultItems: ['Kiwi'] };

// An empty filter lists the recent items and then the defaults, so 'Kiwi' appears twice. 'AP'
// ignores case and matches inside words, which finds 'Grape', and the recent 'Apple' isn't
// repeated.
test.each([
  ['', ['Kiwi', 'Apple', 'Kiwi']],
  ['AP', ['Apple', 'Grape', 'apple']],
  ['x', ['No Results']],
])('lists the right items for "%s"', async (filterString, texts) => {
  // React reports duplicate keys through `console.error`, so this notices if the two 'Kiwi' rows
  // share a key.
  const error = vi.spyOn(console, 'error');
  const { container } = await render(<AutocompleteList {...lists} filterString={filterString} />);
  expect(container.textContent).toBe(texts.join(''));
  expect(error).not.toHaveBeenCalled();
});

test('reports the pressed text and keeps the focus in the field', async () => {
  const onItemPress = vi.fn();
  const { getByRole, getByText } = await render(
    <>
      <TextInput autoFocus />
      <AutocompleteList {...lists} filterString="ki" onItemPress={onItemPress} />
    </>,
  );
  // A click outside a field normally takes the focus from it; the list has to prevent that.
  await getByText('Kiwi').click();
  expect(onItemPress).toHaveBeenCalledExactlyOnceWith('Kiwi');
  await expect.element(getByRole('textbox')).toHaveFocus();
});

test('tells the caller’s `renderItem` which items are recent', async () => {
  const renderItem = vi.fn(() => null);
  await render(<AutocompleteList {...lists} filterString="ap" renderItem={renderItem} />);
  expect(renderItem).toHaveBeenCalledWith({ item: 'Apple', isRecentItem: true, onPress: expect.any(Function) });
  expect(renderItem).toHaveBeenCalledWith({ item: 'Grape', isRecentItem: false, onPress: expect.any(Function) });
});

// Lower-casing 'İ' in JavaScript gives two code units instead of one. Positions found in the
// lower-cased text could therefore be off by one in the original, yet exactly 'İta' must be bold.
test('highlights matches that were typed without accents', async () => {
  const { getByText } = await render(<AutocompleteList items={['İtalya']} filterString="ita" />);
  await expect.element(getByText('İta', { exact: true })).toHaveStyle({ fontWeight: '700' });
});
