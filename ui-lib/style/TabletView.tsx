import { Constants, View, type ViewProps } from '@vop/controls';
import { memo } from 'react';
import { useScreenWidth } from './dimensions.ts';

export type TabletViewProps = ViewProps & {
  /** Extends over the side margins to the edges of the screen. */
  fullWidth?: boolean;
  /** Keeps the content within the side margins. */
  includeTabletPadding?: boolean;
};

/** Handles the side margins of tablets. A plain view on phones. */
export const TabletView = memo(function TabletView(props: TabletViewProps) {
  const { fullWidth = true, includeTabletPadding = false, style, ...view } = props;
  const width = useScreenWidth();
  if (!Constants.isTablet) return <View {...view} style={style} />;

  const margin = Constants.getTabletMargins();
  return (
    <View
      {...view}
      style={[
        fullWidth ? { width, marginStart: -margin } : { paddingHorizontal: margin },
        includeTabletPadding && { paddingHorizontal: margin },
        style,
      ]}
    />
  );
});
TabletView.displayName = 'TabletView';
