/*
 * Previews of the feature highlight, each opened by a button and closed by its own `onDismiss`.
 * They cover a target at the top, one at the bottom, and a highlight without a button.
 */
import { Button, Constants } from '@vop/controls';
import { useState } from 'react';
import { FeatureHighlight, type FeatureHighlightProps } from './FeatureHighlight.tsx';

function Example(props: FeatureHighlightProps) {
  const [visible, setVisible] = useState(false);
  return (
    <>
      <Button label="Open" size="medium" style={{ alignSelf: 'flex-start' }} onPress={() => setVisible(true)} />
      <FeatureHighlight {...props} visible={visible} onDismiss={() => setVisible(false)} />
    </>
  );
}

const texts = {
  title: 'Find every order',
  message: 'Search by name, day or what was ordered.',
  confirmButtonProps: { label: 'Got it' },
};

export const OnTopBarButton = () => <Example {...texts} frame={FeatureHighlight.getTopBarButtonFrame(1)} />;
export const WithoutButton = () => (
  <Example title="Find every order" frame={FeatureHighlight.getTopBarButtonFrame(1)} />
);
/**
 * Puts the texts above the frame. If the window is 800 high, the frame starts at 700 and its
 * middle is at 724, which is past the window's middle at 400.
 */
export const AtBottom = () => (
  <Example {...texts} frame={{ x: 20, y: Constants.screenHeight - 100, width: 120, height: 48 }} />
);
