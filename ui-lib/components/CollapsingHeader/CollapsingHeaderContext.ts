import { createContext } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { CollapsingChild, ScrollEvent } from './HeaderFold.ts';

export interface CollapsingHeaderScope {
  /** Returns a function that removes the child. */
  onCollapsingChildMount(child: CollapsingChild): () => void;
  /** Undefined while a screen reader is on: the header stays open then. */
  onChildScroll?(id: string | undefined, event: ScrollEvent): void;
  /** The scroll offset that matches the header's current state. */
  getScrollPosition(): number;
  /** The space above the child's content. */
  childPaddingTop: number;
  /** The height of the part that collapses. */
  headerHeight: number;
  contentOffset: number;
  contentBottomPadding?: number;
  containerStyle?: StyleProp<ViewStyle>;
}

export const CollapsingHeaderContext = createContext<CollapsingHeaderScope | undefined>(undefined);
