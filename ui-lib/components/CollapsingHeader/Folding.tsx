import { useStore } from '@vop/platform';
import { createContext, useContext } from 'react';
import { StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import type { HeaderFold } from './HeaderFold.ts';

export const FoldContext = createContext<HeaderFold>(undefined as never);

export interface FoldingProps extends Omit<ViewProps, 'style'> {
  /** Gets the number of points by which the header has collapsed. */
  foldedStyle(folded: number): ViewStyle;
  style?: ViewStyle;
}

/** A view whose style follows the header without rendering its children again. */
export function Folding({ foldedStyle, style, ...view }: FoldingProps) {
  const fold = useContext(FoldContext);
  // Store updates render in the same frame. An animated value would lag one frame behind the content.
  const folded = useStore(fold.subscribe, fold.getFolded);
  return <View {...view} style={[style, foldedStyle(folded)]} />;
}

/** Scrolls away with the header. */
export const MovingLayer = ({ style, ...view }: Omit<FoldingProps, 'foldedStyle'>) => (
  <Folding
    {...view}
    style={{ ...styles.layer, ...style }}
    foldedStyle={(folded) => ({ transform: [{ translateY: -folded }] })}
  />
);

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, bottom: 0, start: 0, end: 0, justifyContent: 'flex-end' },
});
