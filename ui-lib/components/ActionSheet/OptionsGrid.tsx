/*
 * Turns the grid options into cells for the shared grid view, each with its icon in a round frame
 * and a title. A press goes to `onChoose` with the option and its index, and the sheet decides
 * when the option's own handler runs.
 */
import { BorderRadiuses, Colors, Constants, Spacings, ThemeContext } from '@vop/controls';
import { memo, useContext } from 'react';
import { View } from 'react-native';
import { ThemeService } from '../../services/ThemeService.ts';
import { getDialogWidth } from '../../style/dialogGeometry.ts';
import { createStyles } from '../../style/tokens.ts';
import type { GridListItemProps } from '../GridView/GridListItem.tsx';
import { GridView } from '../GridView/GridView.tsx';
import { Image } from '../Image/Image.tsx';
import type { ActionSheetGridOption } from './ActionSheetOption.ts';

export interface OptionsGridProps {
  gridOptions: ActionSheetGridOption[];
  gridNumColumns?: number;
  useCustomTheme?: boolean;
  onChoose(option: ActionSheetGridOption, index: number): void;
}

/**
 * Memoized, so it renders again just when a prop or the theme context changes.
 */
export const OptionsGrid = memo(function OptionsGrid(props: OptionsGridProps) {
  const { gridOptions, gridNumColumns = 3, useCustomTheme, onChoose } = props;
  const scope = useContext(ThemeContext);
  const themeColor = ThemeService.getThemeColor({ useCustomTheme }, scope);

  // The defaults stand before `...cell`, so an option can override them, for example with its own
  // `titleLines`.
  const items = gridOptions.map((option, index): GridListItemProps => {
    // Separates what isn't meant for the cell: the custom item draws `iconSource`, and the sheet
    // handles `avoidDismiss` and `onPress`.
    const { iconSource, avoidDismiss, onPress, ...cell } = option;
    return {
      renderCustomItem: () => (
        <View style={styles.cell}>
          <View style={styles.circle}>
            <Image source={iconSource} tintColor={themeColor} testID={cell.testID && `${cell.testID}.icon`} />
          </View>
        </View>
      ),
      titleLines: 2,
      titleColor: Colors.grey10,
      titleTypography: 'subtextBold',
      containerStyle: { marginBottom: Spacings.s7 },
      ...cell,
      // Hands over the original option, not the cell, because the sheet still needs its
      // `avoidDismiss` and `onPress`.
      onPress: () => onChoose(option, index),
    };
  });
  // The width is calculated, not measured: the dialog's width less `s6` for each side.
  return <GridView items={items} numColumns={gridNumColumns} viewWidth={getDialogWidth() - 2 * Spacings.s6} />;
});

const styles = createStyles(() => {
  // Used for both width and height, which keeps the frame round: 64 on tablets, 52 elsewhere.
  const side = Constants.isTablet ? 64 : 52;
  return {
    cell: { alignItems: 'center', paddingBottom: Spacings.s1 },
    circle: {
      width: side,
      height: side,
      borderWidth: 1,
      borderColor: Colors.grey50,
      borderRadius: BorderRadiuses.br100,
      alignItems: 'center',
      justifyContent: 'center',
    },
  };
});
