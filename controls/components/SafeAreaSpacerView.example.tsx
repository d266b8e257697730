/*
 * Puts the spacer below a text on a grey background, which makes the space it takes up visible.
 */
import { Colors } from '../foundation/tokens.ts';
import { SafeAreaSpacerView } from './SafeAreaSpacerView.tsx';
import { Text } from './Text.tsx';
import { View } from './View.tsx';

export const SafeAreaBelow = () => (
  <View style={{ backgroundColor: Colors.grey70 }}>
    <Text>Above the bottom edge</Text>
    <SafeAreaSpacerView />
  </View>
);
