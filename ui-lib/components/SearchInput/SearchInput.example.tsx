/*
 * Shows the search field empty, filled, with a cancel button, in a top bar, on a dark background
 * and with tags. The `onDismiss` handlers do nothing, but passing one makes the cancel button
 * appear.
 */
import { Colors, View } from '@vop/controls';
import { SearchInput } from './SearchInput.tsx';

export const Empty = () => <SearchInput />;
export const Filled = () => <SearchInput value="Sunflower" />;
export const WithCancel = () => <SearchInput value="Sunflower" onDismiss={() => {}} />;
export const InTopBar = () => <SearchInput useSafeArea onDismiss={() => {}} />;
export const OnDarkBackground = () => (
  <View style={{ backgroundColor: Colors.grey10 }}>
    <SearchInput invertColors value="Sunflower" onDismiss={() => {}} />
  </View>
);
export const Tags = () => <SearchInput type="tags" tags={['Sunflower', 'Rose']} />;
export const TagsWithLabel = () => <SearchInput type="tags" label="To:" tags={['ann@example.com']} />;
/**
 * Has enough tags to show how the field copes with a long row of them.
 */
export const ManyTags = () => (
  <SearchInput type="tags" tags={['Sunflower', 'Rose', 'Tulip', 'Daisy', 'Lily of the valley', 'Poppy', 'Violet']} />
);
