/*
 * Examples of the chips list as one scrolling row and as wrapped rows, on several backgrounds and
 * themes. Most of them share the same trades; those that react to presses keep the chips in state
 * and pass them back, as wrapped rows don't store the selection themselves.
 */
import { Colors, Spacings, View } from '@vop/controls';
import { useState } from 'react';
import { ThemeView } from '../../style/ThemeView.tsx';
import { ChipsList, type ChipsListProps } from './ChipsList.tsx';

const trades = ['Bakery', 'Florist', 'Tailor', 'Carpenter', 'Photographer', 'Bookshop', 'Travel agency'];
/**
 * Only the second chip, Florist, starts out selected.
 */
const chips = trades.map((label, index) => ({ label, selected: index === 1 }));

/**
 * The props come last, so an example can replace the chips.
 */
const Strip = (props: ChipsListProps) => <ChipsList useHorizontalScroll chips={chips} {...props} />;

export const Defaults = () => <ChipsList chips={chips} />;
export const OneLine = () => <Strip />;
export const OneLineOnWhite = () => <Strip containerStyle={{ backgroundColor: Colors.white }} />;
export const OneLineDark = () => (
  <ThemeView themeId="dark">
    <Strip />
  </ThemeView>
);
export const BusinessColor = () => (
  <ThemeView themeId="bakery">
    <Strip />
  </ThemeView>
);
/**
 * The counters run from 3 in steps of 6: 3, 9, 15 and so on.
 */
export const WithCounters = () => (
  <Strip
    containerStyle={{ backgroundColor: Colors.white }}
    chips={chips.map((chip, index) => ({ ...chip, useCounter: true, badgeProps: { label: index * 6 + 3 } }))}
  />
);
/**
 * The lower list switches trades on and off in the upper one. The filter keeps a trade if it is
 * either shown or pressed, but not both, so the order of `trades` is preserved: pressing Florist
 * at the start leaves Bakery, Tailor and Carpenter.
 */
export const AddAndRemove = () => {
  const [shown, setShown] = useState(trades.slice(0, 4));
  return (
    <View style={{ gap: Spacings.s3 }}>
      <Strip chips={shown.map((label) => ({ label }))} />
      <ChipsList
        chips={trades.map((label) => ({ label, selected: shown.includes(label) }))}
        onSelectionChange={(_chip, index) =>
          setShown(trades.filter((label) => shown.includes(label) !== (label === trades[index])))
        }
      />
    </View>
  );
};
export const Rows = () => {
  const [selected, setSelected] = useState(chips);
  return (
    <ChipsList
      chips={selected}
      onSelectionChange={(_chip, pressed) =>
        setSelected(selected.map((chip, index) => (index === pressed ? { ...chip, selected: !chip.selected } : chip)))
      }
    />
  );
};
export const Removable = () => {
  const [left, setLeft] = useState<ChipsListProps['chips']>(trades.map((label) => ({ label, removable: true })));
  return <ChipsList chips={left} onRemoval={setLeft} action={{ label: 'Add', onPress: () => setLeft(left) }} />;
};
export const TwoRowsOnly = () => <ChipsList chips={chips} numberOfRows={2} />;
