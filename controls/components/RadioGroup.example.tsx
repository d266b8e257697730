import { RadioButton } from './RadioButton.tsx';
import { RadioGroup } from './RadioGroup.tsx';
import { Text } from './Text.tsx';

export const Plain = () => (
  <RadioGroup accessibilityLabel="Layout" style={{ gap: 12 }}>
    {['Row', 'Stack', 'Badge'].map((layout) => (
      <RadioButton key={layout} value={layout} label={layout} />
    ))}
  </RadioGroup>
);
export const InARow = () => (
  <RadioGroup accessibilityLabel="Shape" value="round" style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 20 }}>
    <RadioButton value="round" label="Round" />
    <RadioButton value="square" label="Square" />
    <RadioButton value="free" label="Free" disabled />
  </RadioGroup>
);
export const BetweenTexts = () => (
  <RadioGroup accessibilityLabel="Delivery" value="post" style={{ gap: 4 }}>
    <RadioButton value="post" label="By post" />
    <Text bodySmall grey30 ms-36>
      Two to four days
    </Text>
    <RadioButton value="pick-up" label="I pick it up" />
    <Text bodySmall grey30 ms-36>
      From tomorrow on
    </Text>
  </RadioGroup>
);
