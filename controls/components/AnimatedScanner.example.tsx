/*
 * Shows the scanner at two fixed values inside a grey box, which has the padding and text of a
 * typical upload tile.
 */
import { View } from 'react-native';
import { Colors } from '../foundation/tokens.ts';
import { AnimatedScanner } from './AnimatedScanner.tsx';
import { Text } from './Text.tsx';

/**
 * The scanner positions itself absolutely, so it adds no height to this box.
 */
const Upload = ({ progress }: { progress: number }) => (
  <View style={{ padding: 12, backgroundColor: Colors.grey70 }}>
    <Text>{`${progress} percent`}</Text>
    <AnimatedScanner progress={progress} />
  </View>
);

export const Started = () => <Upload progress={20} />;
export const NearlyDone = () => <Upload progress={90} />;
