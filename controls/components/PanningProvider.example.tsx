import { useState } from 'react';
import { Button } from './Button.tsx';
import { Card } from './Card.tsx';
import { PanGestureView } from './PanGestureView.tsx';
import { PanningProvider } from './PanningProvider.tsx';
import { Text } from './Text.tsx';
import { View } from './View.tsx';

export function PulledByItsHeading() {
  const [isThere, setThere] = useState(true);
  if (!isThere) return <Button link label="Bring it back" onPress={() => setThere(true)} />;
  return (
    <PanningProvider onDismiss={() => setThere(false)}>
      <Card>
        <PanGestureView>
          <View center p-s4 bg-grey70>
            <Text>Pull me down</Text>
          </View>
        </PanGestureView>
        <View p-s4>
          <Text>I come along.</Text>
        </View>
      </Card>
    </PanningProvider>
  );
}
