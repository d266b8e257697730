/*
 * Renders a row of chips from plain data and leaves their arrangement to `ChipStrip`. It holds no
 * selection: a press only reports the index, and the mark moves once the caller passes that index
 * back. The theme is resolved here for the whole strip, and every chip gets the result.
 */
import { asBaseComponent, Colors, ThemeContext, type ThemeProps } from '@vop/controls';
import { useContext } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { ThemeService } from '../../services/ThemeService.ts';
import { type ChipKeyExtractor, ChipStrip } from '../ChipsList/ChipStrip.tsx';
import { ChipItem, type ChipItemProps } from './ChipItem.tsx';

export interface FilterChipsProps extends ThemeProps {
  chipItems?: readonly ChipItemProps[];
  selectedIndex?: number;
  /** To select the chip, pass the index back. */
  onChange?(index: number): void;
  /** Overrides the props of every chip. */
  chipItemProps?: ChipItemProps;
  /**
   * Not used in the dark theme, where the strip is `Colors.grey10`.
   */
  backgroundColor?: string;
  keyExtractor?: ChipKeyExtractor<ChipItemProps>;
  /** Keeps the selected chip in the middle. True by default. */
  centerSelected?: boolean;
  /** Style of the scrolling content. */
  containerStyle?: StyleProp<ViewStyle>;
}

/**
 * One shared array, so the default is the same object on every render.
 */
const NONE: readonly ChipItemProps[] = [];

/**
 * In `renderChip` the later spreads win: `chipItemProps` overrides a chip's own props, while the
 * index, theme, layout callback, selection and press handler override both.
 */
function FilterChipsView(props: FilterChipsProps) {
  // -1 matches no chip's index, so nothing is selected by default. The same value turns centering
  // off.
  const { chipItems = NONE, selectedIndex = -1, onChange, chipItemProps, backgroundColor, useCustomTheme } = props;
  const { centerSelected = true } = props;
  const scope = useContext(ThemeContext);
  const useDarkTheme = ThemeService.shouldUseDarkTheme(props, scope);
  return (
    <ChipStrip
      chips={chipItems}
      centeredIndex={centerSelected ? selectedIndex : -1}
      keyExtractor={props.keyExtractor}
      color={useDarkTheme ? Colors.grey10 : backgroundColor}
      contentContainerStyle={props.containerStyle}
      renderChip={(chip, index, onLayout) => (
        <ChipItem
          {...chip}
          {...chipItemProps}
          {...{ index, useDarkTheme, useCustomTheme, onLayout }}
          selected={index === selectedIndex}
          onListPress={() => onChange?.(index)}
        />
      )}
    />
  );
}
FilterChipsView.displayName = 'FilterChips';

export const FilterChips = asBaseComponent(FilterChipsView);
