/*
 * Shows toasts in a box of their own, each with a button to hide them or bring them back. The
 * state in Example plays the part of the caller: a toast that asks to be dismissed disappears
 * because that state changes.
 */
import { useState } from 'react';
import { Button } from './Button.tsx';
import { Toast, type ToastProps } from './Toast.tsx';
import { View } from './View.tsx';

/**
 * The box clips its content, so a toast doesn't show outside it while it slides.
 */
function Example(props: ToastProps) {
  const [visible, setVisible] = useState(true);
  return (
    <View bg-grey70 center style={{ height: 160, overflow: 'hidden' }}>
      <Button label={visible ? 'Hide' : 'Show'} size="small" onPress={() => setVisible(!visible)} />
      <Toast {...props} visible={visible} onDismiss={() => setVisible(false)} />
    </View>
  );
}

export const Plain = () => <Example message="You are back online" />;
export const Success = () => <Example message="Logo saved" preset="success" />;
export const Failure = () => <Example message="Get online to save your logo" preset="failure" position="top" />;
export const Dismissing = () => <Example message="Gone in three seconds" autoDismiss={3000} />;
export const WithContent = () => (
  <Example message="New posts">
    <Button label="New posts" size="medium" style={{ alignSelf: 'center', marginVertical: 16 }} />
  </Example>
);
