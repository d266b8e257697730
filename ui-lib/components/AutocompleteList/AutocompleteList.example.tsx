/*
 * Shows the autocomplete list below a search field, and with fixed filters that find something or
 * nothing.
 */
import { useState } from 'react';
import { SearchInput } from '../SearchInput/SearchInput.tsx';
import { AutocompleteList, type AutocompleteListProps } from './AutocompleteList.tsx';

const items = ['Bakery', 'Barber', 'Bookshop', 'Butcher', 'Florist', 'Photographer', 'Tailor'];
/**
 * The sample lists stand before the props, so an example could replace them.
 */
const Example = (props: AutocompleteListProps) => (
  <AutocompleteList items={items} recentItems={['Bakery']} defaultItems={['Florist', 'Tailor']} {...props} />
);

/**
 * Both components share one text: typing filters the list, and pressing an item puts its text into
 * the field.
 */
export const UnderSearchInput = () => {
  const [text, setText] = useState('');
  return (
    <>
      <SearchInput value={text} onChangeText={setText} />
      <Example filterString={text} onItemPress={setText} />
    </>
  );
};
export const Found = () => <Example filterString="ba" />;
export const NothingFound = () => <Example filterString="xyz" />;
