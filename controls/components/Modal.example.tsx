/*
 * Opens a full-screen modal with one button and closes it with another, both through the same
 * state.
 */
import { useState } from 'react';
import { Button } from './Button.tsx';
import { Modal } from './Modal.tsx';
import { Text } from './Text.tsx';
import { View } from './View.tsx';

/**
 * The state alone decides whether the modal is visible, so `onRequestClose` has to clear it just
 * as the close button does.
 */
export function FullScreen() {
  const [visible, setVisible] = useState(false);
  return (
    <>
      <Button label="Open" size="medium" style={{ alignSelf: 'flex-start' }} onPress={() => setVisible(true)} />
      <Modal
        accessibilityLabel="Example"
        visible={visible}
        animationType="slide"
        onRequestClose={() => setVisible(false)}
      >
        <View flex center useSafeArea style={{ gap: 16 }}>
          <Text heading>Escape and the back key close this</Text>
          <Button label="Close" outline onPress={() => setVisible(false)} />
        </View>
      </Modal>
    </>
  );
}
