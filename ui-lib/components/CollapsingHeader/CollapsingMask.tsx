import { Assets, Constants } from '@vop/controls';
import { Image, StyleSheet, View } from 'react-native';
import { Folding } from './Folding.tsx';

interface CollapsingMaskProps {
  /** The height of the part that collapses. */
  height: number;
  headerContentHeight?: number;
  angle: number;
  /** Without it, the header is only shaded. */
  backgroundColor?: string;
}

/**
 * Covers the lower part of the header with the content's color. Its sloping edge levels out as the header collapses.
 */
export function CollapsingMask({ height, headerContentHeight = 0, angle, backgroundColor }: CollapsingMaskProps) {
  const slope = Constants.isRTL ? -angle : angle;
  return (
    <View pointerEvents="none" style={[styles.container, { height }]}>
      <Folding
        style={{ height, backgroundColor, transformOrigin: slope < 0 ? 'left top' : 'right top' }}
        foldedStyle={(folded) => {
          const open = 1 - folded / height;
          return { transform: [{ translateY: height - headerContentHeight * open }, { skewY: `${slope * open}deg` }] };
        }}
      >
        {!backgroundColor && (
          <Image source={Assets.components.headerMaskGradient} resizeMode="stretch" style={styles.shade} />
        )}
      </Folding>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { overflow: 'hidden' },
  shade: { width: '100%', height: '100%' },
});
