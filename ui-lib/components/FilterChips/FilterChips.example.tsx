/*
 * Shows the chip strip without a selection, with one held in local state, on white and in the dark
 * theme, plus a single chip with its own colors.
 */
import { Colors } from '@vop/controls';
import { useState } from 'react';
import { ThemeView } from '../../style/ThemeView.tsx';
import { ChipItem } from './ChipItem.tsx';
import { FilterChips, type FilterChipsProps } from './FilterChips.tsx';

const chipItems = [
  { label: 'All', counterLabel: '128' },
  { label: 'New', counterLabel: '3', useBadge: true },
  { label: 'In progress', counterLabel: '12' },
  { label: 'Shipped' },
  { label: 'Returned' },
];

function Example(props: FilterChipsProps) {
  const [selectedIndex, setSelectedIndex] = useState(0);
  // The props come last, so an example can override any default here, including `selectedIndex`
  // and `onChange`.
  return <FilterChips chipItems={chipItems} selectedIndex={selectedIndex} onChange={setSelectedIndex} {...props} />;
}

/**
 * Without `selectedIndex` no chip is marked, and a press changes nothing because nobody listens.
 */
export const Defaults = () => <FilterChips chipItems={chipItems} />;
export const Plain = () => <Example />;
export const OnWhite = () => <Example backgroundColor={Colors.white} />;
export const DarkTheme = () => (
  <ThemeView themeId="dark">
    <Example />
  </ThemeView>
);
export const OneChip = () => (
  <ChipItem
    label="Custom colors"
    counterLabel="5"
    backgroundColor={Colors.white}
    labelColor={Colors.grey10}
    counterColor={Colors.grey30}
    outlineColor={Colors.grey40}
    style={{ alignSelf: 'flex-start' }}
  />
);
