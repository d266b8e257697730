import {
  asBaseComponent,
  Button,
  type ButtonProps,
  Colors,
  Spacings,
  ThemeContext,
  type ThemeProps,
  Typography,
  View,
} from '@vop/controls';
import { useContext, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { ThemeService } from '../../services/ThemeService.ts';
import { createStyles } from '../../style/tokens.ts';
import { type ChipKeyExtractor, ChipStrip } from './ChipStrip.tsx';
import { ChipsListChip, type ChipsListChipProps, type ChipsListRecord } from './ChipsListChip.tsx';

const selectionModes = { SINGLE: 'single', MULTI: 'multi' } as const;

export interface ChipsListProps extends ThemeProps {
  chips?: readonly ChipsListRecord[];
  /** One line that scrolls, in place of wrapped rows. */
  useHorizontalScroll?: boolean;
  /** Of the scrolling line: "single", its default, shows the pressed chip as selected, and "multi" what the chips say. */
  selectionMode?: (typeof selectionModes)[keyof typeof selectionModes];
  onSelectionChange?(chip: ChipsListChipProps, index: number, previousIndex: number): void;
  /** The caller passes the remaining chips back to have the chip removed. */
  onRemoval?(remaining: ChipsListRecord[], removed: ChipsListChipProps, index: number): void;
  /** A button after wrapped chips. */
  action?: ButtonProps;
  /** Gives the list the height of so many rows, and cuts off what is below. */
  numberOfRows?: number;
  /** Of the scrolling line. */
  keyExtractor?: ChipKeyExtractor<ChipsListRecord>;
  /** Keeps the selected chip of the scrolling line in the middle; on by default. */
  centerSelected?: boolean;
  /** For every chip, and stronger than its own. */
  chipItemProps?: ChipsListRecord;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

const CHIP_HEIGHT = 28;

function ChipsListView(props: ChipsListProps) {
  const { chips = [], useHorizontalScroll, onSelectionChange, onRemoval, action, numberOfRows, containerStyle } = props;
  const { selectionMode = useHorizontalScroll ? 'single' : 'multi', centerSelected = true, useCustomTheme } = props;
  const scope = useContext(ThemeContext);
  const theme = ThemeService.getThemeColor(props, scope);
  const useDarkTheme = ThemeService.shouldUseDarkTheme(props, scope);
  const [selectedIndex, setSelectedIndex] = useState(() => chips.findIndex(({ selected }) => selected));

  const ownBackground = StyleSheet.flatten(containerStyle)?.backgroundColor;
  const stripColor = useDarkTheme ? Colors.grey10 : typeof ownBackground === 'string' ? ownBackground : theme;

  const common = (index: number) => ({
    index,
    useDarkTheme,
    useCustomTheme,
    onItemPress(chip: ChipsListChipProps) {
      setSelectedIndex(index);
      onSelectionChange?.(chip, index, selectedIndex);
    },
  });

  return (
    <View
      testID={props.testID}
      style={[
        styles.container,
        { backgroundColor: useHorizontalScroll || useDarkTheme ? stripColor : undefined },
        containerStyle,
        Boolean(numberOfRows) && { height: numberOfRows! * (CHIP_HEIGHT + Spacings.s2) },
      ]}
    >
      {useHorizontalScroll ? (
        <ChipStrip
          chips={chips}
          centeredIndex={centerSelected ? selectedIndex : -1}
          keyExtractor={props.keyExtractor}
          color={stripColor}
          renderChip={(chip, index, onLayout) => (
            <ChipsListChip
              {...chip}
              {...props.chipItemProps}
              {...common(index)}
              selected={selectionMode === 'single' ? index === selectedIndex : chip.selected}
              removable={false}
              backgroundColor={stripColor}
              labelStyle={Typography.text90M}
              onLayout={onLayout}
            />
          )}
        />
      ) : (
        <>
          {chips.map((chip, index) => (
            <ChipsListChip
              // biome-ignore lint/suspicious/noArrayIndexKey: the same label may be there twice.
              key={index}
              {...chip}
              {...props.chipItemProps}
              {...common(index)}
              selected={chip.selected}
              removable={chip.removable}
              backgroundColor={Colors.white}
              labelStyle={Typography.bodySmall}
              containerStyle={[styles.wrapped, chip.containerStyle]}
              onItemRemove={(removed) => onRemoval?.(chips.toSpliced(index, 1), removed, index)}
            />
          ))}
          {action && (
            <Button
              color={theme}
              outlineColor={theme}
              size="xSmall"
              outline
              {...action}
              style={[styles.wrapped, action.style]}
            />
          )}
        </>
      )}
    </View>
  );
}
ChipsListView.displayName = 'ChipsList';
ChipsListView.defaultProps = { useCustomTheme: true } as Partial<ChipsListProps>;
ChipsListView.selectionModes = selectionModes;

/** Chips to choose from, in one line or in wrapped rows. */
export const ChipsList = asBaseComponent(ChipsListView);

const styles = createStyles(() => ({
  container: { flexDirection: 'row', flexWrap: 'wrap', overflow: 'hidden' },
  wrapped: { marginBottom: Spacings.s2 },
}));
