/*
 * Opens a hint with a button and closes it on dismissal, with the button at different places
 * across the screen.
 */
import { useState } from 'react';
import { Button } from './Button.tsx';
import { Hint, type HintProps } from './Hint.tsx';
import { View } from './View.tsx';

/**
 * The caller's props are spread before `visible` and `onDismiss`, so this component's own state
 * decides.
 */
function Example({ place, ...props }: HintProps & { place: 'flex-start' | 'center' | 'flex-end' }) {
  const [visible, setVisible] = useState(false);
  return (
    <View style={{ alignItems: place }}>
      <Hint message="New: sort your orders by day." {...props} visible={visible} onDismiss={() => setVisible(false)}>
        <Button label="Open" size="small" onPress={() => setVisible(true)} />
      </Hint>
    </View>
  );
}

/**
 * Here and in `AtEnd` the bubble can't be centered on the button without crossing the screen's
 * margin.
 */
export const AtStart = () => <Example place="flex-start" />;
export const InTheMiddle = () => <Example place="center" />;
export const AtEnd = () => <Example place="flex-end" />;
/**
 * Tries a long message and a light bubble color.
 */
export const LongAndPale = () => (
  <Example
    place="center"
    color="#ffe066"
    message="Sort your orders by day, by name or by what was ordered. The order stays until you choose another."
  />
);
