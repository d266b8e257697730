/*
 * Shows radio groups as a column, as a wrapping row and with texts between the buttons. The first
 * has no `value`, so the group remembers the choice itself. The others keep it in the state of
 * `Example`.
 */
import { useState } from 'react';
import { RadioButton } from './RadioButton.tsx';
import { RadioGroup, type RadioGroupProps } from './RadioGroup.tsx';
import { Text } from './Text.tsx';

/**
 * `value` is only the initial choice. After that, each reported value goes into the state and back
 * to the group.
 */
function Example({ value: first, ...props }: RadioGroupProps) {
  const [value, setValue] = useState(first);
  return <RadioGroup {...props} value={value} onValueChange={setValue} />;
}

export const Plain = () => (
  <RadioGroup accessibilityLabel="Layout" style={{ gap: 12 }}>
    {['Row', 'Stack', 'Badge'].map((layout) => (
      <RadioButton key={layout} value={layout} label={layout} />
    ))}
  </RadioGroup>
);
/**
 * The disabled button doesn't join the group's choices, so the arrow keys skip it.
 */
export const InARow = () => (
  <Example accessibilityLabel="Shape" value="round" style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 20 }}>
    <RadioButton value="round" label="Round" />
    <RadioButton value="square" label="Square" />
    <RadioButton value="free" label="Free" disabled />
  </Example>
);
/**
 * Buttons find their group through context, so other content can stand between them. The margin of
 * 36 aligns the texts with the labels: 24 for the ring plus 12 before the label.
 */
export const BetweenTexts = () => (
  <Example accessibilityLabel="Delivery" value="post" style={{ gap: 4 }}>
    <RadioButton value="post" label="By post" />
    <Text bodySmall grey30 ms-36>
      Two to four days
    </Text>
    <RadioButton value="pick-up" label="I'll pick it up" />
    <Text bodySmall grey30 ms-36>
      From tomorrow
    </Text>
  </Example>
);
