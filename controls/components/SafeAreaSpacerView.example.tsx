import { Colors } from '../foundation/tokens.ts';
import { SafeAreaSpacerView } from './SafeAreaSpacerView.tsx';
import { Text } from './Text.tsx';
import { View } from './View.tsx';

export const BelowABar = () => (
  <View style={{ backgroundColor: Colors.grey70 }}>
    <Text>Stands above the edge</Text>
    <SafeAreaSpacerView />
  </View>
);
