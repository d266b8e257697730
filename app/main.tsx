import { createRoot } from 'react-dom/client';
import { Text, View } from 'react-native';

const root = document.getElementById('root');
if (root) {
  createRoot(root).render(
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
      <Text>Sigil Forge</Text>
    </View>,
  );
}
