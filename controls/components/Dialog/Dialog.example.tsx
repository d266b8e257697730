/*
 * Shows the dialog at the bottom with a header to drag, and in the center. `Example` owns the
 * visibility: one button opens the dialog, and both the button inside and `onDismiss` set it back
 * to false.
 */
import { useState } from 'react';
import { Button } from '../Button.tsx';
import { Text } from '../Text.tsx';
import { View } from '../View.tsx';
import { Dialog, type DialogProps } from './Dialog.tsx';

/**
 * `width` stands before the spread, so an example can change it; `visible` and `onDismiss` stand
 * after it and cannot be replaced.
 */
function Example(props: DialogProps) {
  const [visible, setVisible] = useState(false);
  return (
    <>
      <Button label="Open" size="medium" style={{ alignSelf: 'flex-start' }} onPress={() => setVisible(true)} />
      <Dialog width={360} {...props} visible={visible} onDismiss={() => setVisible(false)} accessibilityLabel="Example">
        <View p-s5 style={{ gap: 16 }}>
          <Text heading>Keep the draft?</Text>
          <Text>You can finish it later.</Text>
          <Button label="Keep it" onPress={() => setVisible(false)} />
        </View>
      </Dialog>
    </>
  );
}

/**
 * Has no gesture code of its own, because the dialog wraps it in a `PanGestureView`.
 */
const Knob = () => (
  <View center style={{ alignSelf: 'center', width: 44, height: 4, borderRadius: 2, margin: 8 }} bg-grey60 />
);

export const AtBottom = () => (
  <Example bottom centerH useSafeArea containerStyle={{ marginBottom: 16 }} renderPannableHeader={Knob} />
);
export const Centered = () => <Example center />;
