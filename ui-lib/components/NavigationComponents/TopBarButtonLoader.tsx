import { Colors, Constants, View } from '@vop/controls';
import { useState } from 'react';
import { getModalNavigationStyle, getScreenNavigationStyle } from '../../style/navigation/defaultOptions.ts';
import { VopNavigation } from '../../style/navigation/VopNavigation.ts';
import { Loader } from '../Loader/Loader.tsx';

interface TopBarButtonLoaderProps {
  /** The business whose colours the top bar has. */
  themeId?: string;
  isDarkTheme?: boolean;
}

function barColors({ themeId, isDarkTheme }: TopBarButtonLoaderProps) {
  const isInModal = VopNavigation.getModalsCounter() > 0;
  const { topBar } = (isInModal ? getModalNavigationStyle : getScreenNavigationStyle)(themeId, isDarkTheme);
  return [topBar.rightButtonColor, Colors.getColorTint(topBar.rightButtonColor, 60)];
}

/** A spinner in the place and colour of a top-bar button. */
export function TopBarButtonLoader(props: TopBarButtonLoaderProps) {
  // A modal that opens later does not change the bar beneath it.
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
