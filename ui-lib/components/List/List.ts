import { DraggableItem } from './DraggableItem.tsx';
import { LazyLoader } from './LazyLoader.tsx';
import { ListItem } from './ListItem.tsx';
import type { ListItemProps } from './listItemProps.ts';
import { SectionHeader } from './SectionHeader.tsx';

export const List = { Item: ListItem, SectionHeader, DraggableItem, LazyLoader };

export declare namespace List {
  /** Not to be confused with `ListItemProps`, the props of the plain `ListItem`. */
  type ItemProps = ListItemProps;
}
