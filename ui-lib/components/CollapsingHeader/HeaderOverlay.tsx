import { useStore } from '@vop/platform';
import { type ReactNode, useContext } from 'react';
import { type Animated, StyleSheet } from 'react-native';
import { TabletView } from '../../style/TabletView.tsx';
import { FoldContext } from './Folding.tsx';

export interface HeaderOverlayProps {
  /** `scrollOffset` is 0 while the header is open and increases as the user scrolls. */
  renderHeaderContent?(info: { scrollOffset: Animated.Value }): ReactNode;
  stickyHeaderHeight: number;
  testID?: string;
}

/** The caller's content on top of the picture. Hidden while the header is collapsed. */
export function HeaderOverlay({ renderHeaderContent, stickyHeaderHeight, testID }: HeaderOverlayProps) {
  const fold = useContext(FoldContext);
  const isCollapsed = useStore(fold.subscribe, () => fold.isCollapsed);
  if (!renderHeaderContent) return null;
  return (
    <TabletView
      fullWidth={false}
      testID={testID && `${testID}.headerOverlay`}
      pointerEvents="box-none"
      style={[styles.overlay, { bottom: stickyHeaderHeight }, isCollapsed && styles.hidden]}
    >
      {renderHeaderContent({ scrollOffset: fold.scrollOffset })}
    </TabletView>
  );
}

const styles = StyleSheet.create({
  overlay: { position: 'absolute', top: 0, start: 0, end: 0 },
  hidden: { display: 'none' },
});
