/*
 * Shows the small top-bar spinner plainly and once more on a dark background.
 */
import { Colors, View } from '@vop/controls';
import { TopBarButtonLoader } from './TopBarButtonLoader.tsx';

export const Light = () => <TopBarButtonLoader />;
export const Dark = () => (
  <View style={{ backgroundColor: Colors.grey10 }}>
    <TopBarButtonLoader isDarkTheme />
  </View>
);
