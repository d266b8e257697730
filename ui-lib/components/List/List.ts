import { DraggableItem } from './DraggableItem.tsx';
import { LazyLoader } from './LazyLoader.tsx';
import { ListItem } from './ListItem.tsx';
import { SectionHeader } from './SectionHeader.tsx';

/** What lists are made of. */
export const List = { Item: ListItem, SectionHeader, DraggableItem, LazyLoader };
