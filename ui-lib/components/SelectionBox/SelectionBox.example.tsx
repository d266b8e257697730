/*
 * Holds the items in state and passes the remaining ones back after each removal, as the box
 * expects. The buttons restore the full list or empty it, which shows items entering and leaving
 * without a click on their badges.
 */
import { Button, View } from '@vop/controls';
import { useState } from 'react';
import { SelectionBox, type SelectionBoxProps } from './SelectionBox.tsx';

/**
 * The picture is part of the code, so nothing has to be loaded. Encoding is needed because a bare
 * `#` in the colors would end the data and start a fragment.
 */
const source = {
  uri: `data:image/svg+xml,${encodeURIComponent(
    '<svg xmlns="http://www.w3.org/2000/svg" width="100" height="100"><rect width="100" height="100" fill="#f6c667"/><circle cx="50" cy="50" r="28" fill="#8a4f2b"/></svg>',
  )}`,
};
const people = ['Ann Lee', 'Grace Hopper', 'Mary Ann Montgomery', 'Ada Lovelace', 'Alan Turing', 'Edsger Dijkstra'].map(
  (name) => ({ name, title: name, useAutoColors: true }),
);

function Example({ items: all, ...props }: SelectionBoxProps) {
  // Starts with at most four items, so "All" adds the last two of the six people.
  const [items, setItems] = useState<SelectionBoxProps['items']>(all.slice(0, 4));
  return (
    <View style={{ alignItems: 'flex-start' }}>
      <SelectionBox {...props} items={items} onItemRemove={setItems} />
      <View row style={{ gap: 8 }}>
        <Button size="small" label="All" onPress={() => setItems(all)} />
        <Button size="small" outline label="None" onPress={() => setItems([])} />
      </View>
    </View>
  );
}

export const People = () => <Example items={people} />;
export const Pictures = () => (
  <Example
    type="thumbnail"
    size={72}
    items={['Classic', 'Modern', 'Playful', 'Bold'].map((title) => ({ title, source }))}
  />
);
