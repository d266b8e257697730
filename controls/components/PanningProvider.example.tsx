/*
 * Shows a card that moves as a whole but can be dragged only by its title. Once dismissed, it
 * makes way for a button that brings it back.
 */
import { useState } from 'react';
import { Button } from './Button.tsx';
import { Card } from './Card.tsx';
import { PanGestureView } from './PanGestureView.tsx';
import { PanningProvider } from './PanningProvider.tsx';
import { Text } from './Text.tsx';
import { View } from './View.tsx';

export function DraggedByTitle() {
  const [isVisible, setVisible] = useState(true);
  if (!isVisible) return <Button link label="Bring it back" onPress={() => setVisible(true)} />;
  // Bringing the card back mounts a new provider, so it starts at its original position and not
  // where the user let go.
  return (
    <PanningProvider onDismiss={() => setVisible(false)}>
      <Card>
        <PanGestureView>
          <View center p-s4 bg-grey70>
            <Text>Pull me down</Text>
          </View>
        </PanGestureView>
        <View p-s4>
          <Text>This moves along.</Text>
        </View>
      </Card>
    </PanningProvider>
  );
}
