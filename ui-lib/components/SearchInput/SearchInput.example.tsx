import { Colors, View } from '@vop/controls';
import { SearchInput } from './SearchInput.tsx';

export const Empty = () => <SearchInput />;
export const Filled = () => <SearchInput value="Sunflower" />;
export const WithCancel = () => <SearchInput value="Sunflower" onDismiss={() => {}} />;
export const InATopBar = () => <SearchInput useSafeArea onDismiss={() => {}} />;
export const OnADarkGround = () => (
  <View style={{ backgroundColor: Colors.grey10 }}>
    <SearchInput invertColors value="Sunflower" onDismiss={() => {}} />
  </View>
);
