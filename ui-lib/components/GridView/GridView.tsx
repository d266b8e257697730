import {
  asBaseComponent,
  BorderRadiuses,
  Colors,
  Constants,
  Spacings,
  Text,
  ThemeContext,
  type ThemeProps,
  Typography,
} from '@vop/controls';
import { useContext, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ThemeService } from '../../services/ThemeService.ts';
import { useScreenWidth } from '../../style/dimensions.ts';
import { createStyles } from '../../style/tokens.ts';
import { formatLastItemLabel } from '../AvatarStrip/formatLastItemLabel.ts';
import { GridListItem, type GridListItemProps } from './GridListItem.tsx';

export interface GridViewProps extends ThemeProps {
  items?: GridListItemProps[];
  numColumns?: number;
  /** Horizontal and vertical space between cells. */
  itemSpacing?: number;
  /** Fills the page by default. */
  viewWidth?: number;
  /** Keeps the initial cell size, so that a rotated screen shows more cells per row. */
  keepItemSize?: boolean;
  /** The number of further items, shown on top of the last cell. */
  lastItemLabel?: number | string;
}

/** The screen width minus the page's margins, and minus the screen's own margins on tablets. */
const pageWidth = (screenWidth: number) =>
  screenWidth - 2 * (Spacings.page + (Constants.isTablet ? Constants.getTabletMargins() : 0));

function useCells({ numColumns = 3, itemSpacing = Spacings.s4, viewWidth, keepItemSize }: GridViewProps) {
  const screenWidth = useScreenWidth();
  const width = Math.floor(viewWidth ?? pageWidth(screenWidth));
  const size = (width - itemSpacing * (numColumns - 1)) / numColumns;
  const [first, setFirst] = useState<{ size: number; width: number }>();
  // Callers that measure `viewWidth` pass 0 at first.
  if (!first && size > 0) setFirst({ size, width });
  if (!keepItemSize || !first) return { width, size, columns: numColumns, itemSpacing };

  const isRotated = viewWidth === undefined && Constants.isLandscape && width !== first.width;
  const columns = isRotated
    ? Math.floor(width / (first.size + itemSpacing))
    : // If the device was in landscape at first, the cells are too wide for all columns.
      Math.min(numColumns, Math.floor((width + itemSpacing + 1) / (first.size + itemSpacing)));
  return { width, size: first.size, columns, itemSpacing };
}

function GridViewView(props: GridViewProps) {
  const { items = [], lastItemLabel } = props;
  const scope = useContext(ThemeContext);
  const { width, size, columns, itemSpacing } = useCells(props);
  const isRound = items[0]?.avatar !== undefined;

  const count = lastItemLabel ? (
    <View
      style={[
        styles.count,
        {
          backgroundColor: Colors.rgba(ThemeService.getThemeColor(props, scope), 0.6),
          borderRadius: isRound ? BorderRadiuses.br100 : items[0]?.thumbnail?.borderRadius,
        },
      ]}
    >
      <Text style={styles.countText}>{formatLastItemLabel(lastItemLabel)}</Text>
    </View>
  ) : undefined;

  return (
    <View style={[styles.grid, { width }]}>
      {size > 0 &&
        items.map((item, index) => (
          <GridListItem
            // biome-ignore lint/suspicious/noArrayIndexKey: items have no ids.
            key={index}
            {...item}
            itemSize={typeof item.itemSize === 'object' ? { height: item.itemSize.height, width: size } : size}
            containerStyle={[
              (index + 1) % columns !== 0 && { marginEnd: itemSpacing },
              index < items.length - columns && { marginBottom: itemSpacing },
              item.containerStyle,
            ]}
          >
            {index === items.length - 1 && count ? (
              <>
                {item.children}
                {count}
              </>
            ) : (
              item.children
            )}
          </GridListItem>
        ))}
    </View>
  );
}
GridViewView.displayName = 'GridView';

export const GridView = asBaseComponent(GridViewView);

const styles = createStyles(() => ({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  count: { ...StyleSheet.flatten(StyleSheet.absoluteFill), alignItems: 'center', justifyContent: 'center' },
  countText: { ...Typography.mainBold, color: Colors.white },
}));
