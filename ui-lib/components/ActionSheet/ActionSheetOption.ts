import type { ButtonProps, ImageSource } from '@vop/controls';
import type { GridListItemProps } from '../GridView/GridListItem.tsx';
import type { ListItemProps } from '../List/listItemProps.ts';

export interface Choosable<Option> {
  /** Runs the option and leaves the sheet open. */
  avoidDismiss?: boolean;
  /** Called once the sheet has closed, or at once with `avoidDismiss`. */
  onPress?(option: Option, index: number): void;
  testID?: string;
}

/** A row of the list, or a header between rows. */
export interface ActionSheetOption extends Choosable<ActionSheetOption> {
  label?: string;
  icon?: ImageSource;
  key?: string;
  /** Stronger than what the sheet gives the row. */
  listItemProps?: ListItemProps;
  isSectionHeader?: boolean;
  /** A link at the end of a section header. */
  buttonProps?: ButtonProps;
}

export interface ActionSheetGridOption
  extends Choosable<ActionSheetGridOption>,
    Omit<GridListItemProps, keyof Choosable<never>> {
  /** The picture in the cell's circle. */
  iconSource?: ImageSource;
}
