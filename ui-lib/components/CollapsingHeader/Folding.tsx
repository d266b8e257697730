import { useStore } from '@vop/platform';
import { createContext, useContext } from 'react';
import { StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import type { HeaderFold } from './HeaderFold.ts';

export const FoldContext = createContext<HeaderFold>(undefined as never);

export interface FoldingProps extends Omit<ViewProps, 'style'> {
  /** For the points by which the header is folded away. */
  foldedStyle(folded: number): ViewStyle;
  style?: ViewStyle;
}

/** A view that changes as the header folds, while its content is not drawn anew. */
export function Folding({ foldedStyle, style, ...view }: FoldingProps) {
  const fold = useContext(FoldContext);
  // A store's listeners draw within the same frame; an animated value would be one behind the content.
  const folded = useStore(fold.subscribe, fold.getFolded);
  return <View {...view} style={[style, foldedStyle(folded)]} />;
}

/** Moves away with the header. */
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
