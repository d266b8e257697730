/*
 * Puts a grey, rounded track style on `AnimatedScanner` and passes all other props through to it.
 * The caller's style comes last, so it can override the track's.
 */
import { StyleSheet } from 'react-native';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { contrastBorder } from '../foundation/contrast.ts';
import { Colors } from '../foundation/tokens.ts';
import { AnimatedScanner, type AnimatedScannerProps } from './AnimatedScanner.tsx';

const ProgressBarView = ({ style, ...line }: AnimatedScannerProps) => (
  <AnimatedScanner {...line} style={[styles.track, { backgroundColor: Colors.grey60 }, style]} />
);
ProgressBarView.displayName = 'ProgressBarNew';

/** A progress line that is as wide as its parent. */
export const ProgressBarNew = asBaseComponent(ProgressBarView);

/**
 * `overflow` clips the moving line to the rounded corners. The background isn't here because these
 * styles are created once, while the component reads `Colors` on each render.
 */
const styles = StyleSheet.create({
  track: { position: 'relative', alignSelf: 'stretch', borderRadius: 2, overflow: 'hidden', ...contrastBorder },
});
