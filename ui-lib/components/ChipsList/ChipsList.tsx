/*
 * Shows chips either as one animated, scrolling row or as rows that wrap, with an optional button
 * at the end. The list works out the theme and background once and hands them to each chip along
 * with the press handler. A press first updates the list's own selected index and then informs the
 * caller. In "single" mode the scrolling row displays that index; in "multi" mode, and in wrapped
 * rows, the caller has to update `selected` in the chips.
 */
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
  /** Shows one scrolling row instead of wrapping. */
  useHorizontalScroll?: boolean;
  /** For the scrolling row. "single" selects the pressed chip, "multi" reads `selected` from the chips. */
  selectionMode?: (typeof selectionModes)[keyof typeof selectionModes];
  /**
   * Also called when the selected chip is pressed again. `previousIndex` is -1 if nothing was
   * selected before.
   */
  onSelectionChange?(chip: ChipsListChipProps, index: number, previousIndex: number): void;
  /** To remove the chip, pass the remaining ones back. */
  onRemoval?(remaining: ChipsListRecord[], removed: ChipsListChipProps, index: number): void;
  /** A button after the last chip of wrapped rows. */
  action?: ButtonProps;
  /** Limits the height to this many rows. */
  numberOfRows?: number;
  /** For the scrolling row. */
  keyExtractor?: ChipKeyExtractor<ChipsListRecord>;
  /** Keeps the selected chip of the scrolling row in the middle. True by default. */
  centerSelected?: boolean;
  /** Overrides the props of every chip. */
  chipItemProps?: ChipsListRecord;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/**
 * Must match the height that `ChipsListChip` gives its chips, or `numberOfRows` cuts rows off in
 * the wrong place.
 */
const CHIP_HEIGHT = 28;

function ChipsListView(props: ChipsListProps) {
  const { chips = [], useHorizontalScroll, onSelectionChange, onRemoval, action, numberOfRows, containerStyle } = props;
  const { selectionMode = useHorizontalScroll ? 'single' : 'multi', centerSelected = true, useCustomTheme } = props;
  const scope = useContext(ThemeContext);
  const theme = ThemeService.getThemeColor(props, scope);
  const useDarkTheme = ThemeService.shouldUseDarkTheme(props, scope);
  // Read from the chips on the first render only, and -1 if none is selected. Later changes of
  // `selected` in the props don't move it.
  const [selectedIndex, setSelectedIndex] = useState(() => chips.findIndex(({ selected }) => selected));

  const ownBackground = StyleSheet.flatten(containerStyle)?.backgroundColor;
  // The dark theme comes first, then the container's own background, then the theme color. A
  // background that isn't a string is passed over, since the chips need a color to calculate with.
  const stripColor = useDarkTheme ? Colors.grey10 : typeof ownBackground === 'string' ? ownBackground : theme;

  // Spread after the chip's own props and `chipItemProps`, so neither can replace the index or the
  // press handler.
  const common = (index: number) => ({
    index,
    useDarkTheme,
    useCustomTheme,
    onItemPress(chip: ChipsListChipProps) {
      setSelectedIndex(index);
      // `selectedIndex` still has the value from this render here, so it is the previous index
      // even though the state was just set.
      onSelectionChange?.(chip, index, selectedIndex);
    },
  });

  // With `numberOfRows` of 2 the height is twice a chip plus its bottom margin, and the container
  // clips the rows below; 0 or no value leaves the height free. An index of -1 tells the strip
  // that there is no chip to center. Chips in the scrolling row are never removable, whatever
  // their props say. On removal, `toSpliced` makes a copy, so the caller's array stays as it was.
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
              // biome-ignore lint/suspicious/noArrayIndexKey: labels may repeat.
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

export const ChipsList = asBaseComponent(ChipsListView);

/**
 * The bottom margin of `wrapped` is the same spacing that the height for `numberOfRows` counts per
 * row.
 */
const styles = createStyles(() => ({
  container: { flexDirection: 'row', flexWrap: 'wrap', overflow: 'hidden' },
  wrapped: { marginBottom: Spacings.s2 },
}));
