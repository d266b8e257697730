import { asBaseComponent, Colors, ThemeContext, type ThemeProps } from '@vop/controls';
import { useContext } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { ThemeService } from '../../services/ThemeService.ts';
import { type ChipKeyExtractor, ChipStrip } from '../ChipsList/ChipStrip.tsx';
import { ChipItem, type ChipItemProps } from './ChipItem.tsx';

export interface FilterChipsProps extends ThemeProps {
  chipItems?: readonly ChipItemProps[];
  selectedIndex?: number;
  /** The caller passes the index back to have the chip selected. */
  onChange?(index: number): void;
  /** For every chip, and stronger than its own. */
  chipItemProps?: ChipItemProps;
  backgroundColor?: string;
  keyExtractor?: ChipKeyExtractor<ChipItemProps>;
  /** Keeps the selected chip in the middle; on by default. */
  centerSelected?: boolean;
  /** Of the content that scrolls. */
  containerStyle?: StyleProp<ViewStyle>;
}

const NONE: readonly ChipItemProps[] = [];

function FilterChipsView(props: FilterChipsProps) {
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

/** One line of chips, of which one can be selected. */
export const FilterChips = asBaseComponent(FilterChipsView);
