/*
 * Draws a small indeterminate spinner in a box sized for the platform, in two colors that come
 * from the navigation style of a theme.
 */
import { Colors, Constants, View } from '@vop/controls';
import { useState } from 'react';
import { getCurrentNavigationStyle } from '../../style/navigation/currentStyle.ts';
import { Loader } from '../Loader/Loader.tsx';

interface TopBarButtonLoaderProps {
  /** The business whose theme the top bar uses. */
  themeId?: string;
  isDarkTheme?: boolean;
}

function barColors({ themeId, isDarkTheme }: TopBarButtonLoaderProps) {
  const { topBar } = getCurrentNavigationStyle(themeId, isDarkTheme);
  return [topBar.rightButtonColor, Colors.getColorTint(topBar.rightButtonColor, 60)];
}

/** A spinner that replaces a top-bar button. */
export function TopBarButtonLoader(props: TopBarButtonLoaderProps) {
  // The initializer runs only on mount, so the spinner keeps its first colors when `themeId` or
  // `isDarkTheme` changes later. A remount, for example with a new `key`, reads them again.
  const [colors] = useState(() => barColors(props));
  return (
    <View
      centerV
      style={Constants.isIOS ? { width: 36, alignItems: 'flex-end' } : { width: 48, height: 48, alignItems: 'center' }}
    >
      <Loader size={Loader.sizes.SMALL} type={Loader.types.INDETERMINATE} color={colors} />
    </View>
  );
}
TopBarButtonLoader.displayName = 'TopBarButtonLoader';

export const NavigationComponents = { TopBarButtonLoader };
