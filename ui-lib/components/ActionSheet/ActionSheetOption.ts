import type { ButtonProps, ImageSource } from '@vop/controls';
import type { GridListItemProps } from '../GridView/GridListItem.tsx';
import type { ListItemProps } from '../List/listItemProps.ts';

export interface Choosable<Option> {
  /** Keeps the sheet open. */
  avoidDismiss?: boolean;
  /** Called after the sheet has closed, or immediately with `avoidDismiss`. */
  onPress?(option: Option, index: number): void;
  testID?: string;
}

/** A row of the list, or a header between rows. */
export interface ActionSheetOption extends Choosable<ActionSheetOption> {
  label?: string;
  icon?: ImageSource;
  key?: string;
  /** Overrides the sheet's own props for the row. */
  listItemProps?: ListItemProps;
  isSectionHeader?: boolean;
  /** A link at the end of a section header. */
  buttonProps?: ButtonProps;
}

export interface ActionSheetGridOption
  extends Choosable<ActionSheetGridOption>,
    Omit<GridListItemProps, keyof Choosable<never>> {
  iconSource?: ImageSource;
}
