/*
 * Shows the scroll bar with items rendered from `data` and with plain children.
 */
import { Button } from './Button.tsx';
import { ScrollBar } from './ScrollBar.tsx';

const trades = ['Bakery', 'Florist', 'Tailor', 'Carpenter', 'Photographer', 'Bookshop'];

export const List = () => (
  <ScrollBar
    data={trades}
    keyExtractor={(trade) => trade}
    renderItem={({ item }) => <Button label={item} size="small" outline />}
    contentContainerStyle={{ gap: 8 }}
  />
);
/**
 * When the content fits, it doesn't extend past either edge, so neither edge fades.
 */
export const Short = () => (
  <ScrollBar>
    <Button label="Bakery" size="small" outline />
  </ScrollBar>
);
