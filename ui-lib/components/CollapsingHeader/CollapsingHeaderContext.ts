import { createContext } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { CollapsingChild, ScrollEvent } from './HeaderFold.ts';

/** What a header gives the scroll views below it. */
export interface CollapsingHeaderScope {
  /** Returns what takes the child out again. */
  onCollapsingChildMount(child: CollapsingChild): () => void;
  /** Missing while a screen reader is on, for which the header stays open. */
  onChildScroll?(id: string | undefined, event: ScrollEvent): void;
  /** How far a child has to be scrolled to fit the header. */
  getScrollPosition(): number;
  /** Room above the child's content. */
  childPaddingTop: number;
  /** Height of what folds away. */
  headerHeight: number;
  contentOffset: number;
  contentBottomPadding?: number;
  containerStyle?: StyleProp<ViewStyle>;
}

export const CollapsingHeaderContext = createContext<CollapsingHeaderScope | undefined>(undefined);
