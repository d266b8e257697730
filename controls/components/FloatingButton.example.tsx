/*
 * Toggles a floating button; the fixed height keeps the box the same size while that button comes
 * and goes.
 */
import { useState } from 'react';
import { Button } from './Button.tsx';
import { FloatingButton } from './FloatingButton.tsx';
import { View } from './View.tsx';

export function Appearing() {
  const [visible, setVisible] = useState(true);
  return (
    <View style={{ gap: 16, height: 112 }}>
      <Button label={visible ? 'Hide' : 'Show'} size="small" outline onPress={() => setVisible(!visible)} />
      <FloatingButton visible={visible} button={{ label: 'Continue', onPress: () => {} }} />
    </View>
  );
}
