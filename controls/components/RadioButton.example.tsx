import { useState } from 'react';
import { RadioButton } from './RadioButton.tsx';
import { View } from './View.tsx';

export function Choice() {
  const [chosen, setChosen] = useState('Row');
  return (
    <View accessibilityRole="radiogroup" style={{ gap: 12 }}>
      {['Row', 'Stack', 'Badge'].map((layout) => (
        <RadioButton key={layout} label={layout} selected={layout === chosen} onPress={() => setChosen(layout)} />
      ))}
    </View>
  );
}
export const Disabled = () => <RadioButton disabled selected label="Row" />;
