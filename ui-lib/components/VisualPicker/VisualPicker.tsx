/*
 * Shows a sheet with a grid of picture cards. Each card is split in two: its look goes to a custom
 * item, while its press handler, test ID and pressed state go to the grid option around it.
 */
import { asBaseComponent, Spacings } from '@vop/controls';
import { ActionSheet, type ActionSheetGridOption, type ActionSheetProps } from '../ActionSheet/ActionSheet.tsx';
import { VisualPickerItem, type VisualPickerItemProps } from './VisualPickerItem.tsx';

/**
 * `onPress` takes the grid option's signature, because it is handed to the sheet and not to the
 * drawn card.
 */
export interface VisualPickerCard
  extends Omit<VisualPickerItemProps, 'height' | 'onPress'>,
    Pick<ActionSheetGridOption, 'onPress'> {}

export interface VisualPickerProps extends Omit<ActionSheetProps, 'options' | 'gridOptions' | 'optionsContainerStyle'> {
  items?: readonly VisualPickerCard[];
  itemHeight?: number;
  /** Keeps the sheet open when a card is pressed. */
  avoidDismiss?: boolean;
}

function VisualPickerView({ items, itemHeight = 90, avoidDismiss, ...sheet }: VisualPickerProps) {
  return (
    <ActionSheet
      pannableHeaderProps={{ title: 'Select Card' }}
      {...sheet}
      optionsContainerStyle={{ paddingTop: Spacings.s6, paddingBottom: Spacings.s1 }}
      gridOptions={items?.map(({ onPress, testID, ...card }) => ({
        renderCustomItem: () => <VisualPickerItem {...card} height={itemHeight} />,
        avoidDismiss,
        onPress,
        testID,
        'aria-pressed': Boolean(card.selected),
        containerStyle: { marginBottom: Spacings.s5 },
      }))}
    />
  );
}
VisualPickerView.displayName = 'VisualPicker';

/**
 * `Item` is the card alone, for use without a sheet.
 */
export const VisualPicker = Object.assign(asBaseComponent(VisualPickerView), { Item: VisualPickerItem });
