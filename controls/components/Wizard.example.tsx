/*
 * Shows a wizard that is given no states, one halfway through, and one with the different states
 * of a step.
 */
import { useState } from 'react';
import { Wizard, type WizardProps } from './Wizard.tsx';

const labels = ['Business', 'Style', 'Colors', 'Payment details', 'Done'];

export const Plain = () => (
  <Wizard>
    {labels.map((label) => (
      <Wizard.Step key={label} label={label} />
    ))}
  </Wizard>
);

/**
 * `selectedIndex` is only the starting step. Later changes come from the wizard through
 * `setCurrent`.
 */
function Example({ selectedIndex, ...props }: WizardProps) {
  const [current, setCurrent] = useState(selectedIndex);
  return <Wizard {...props} selectedIndex={current} onChangeIndex={setCurrent} />;
}

/**
 * Step 3 is selected, so steps 0 to 2 are completed and step 4 is still disabled.
 */
export const Halfway = () => (
  <Example selectedIndex={3}>
    {labels.map((label, index) => (
      <Wizard.Step key={label} label={label} state={index < 3 ? 'completed' : index > 3 ? 'disabled' : 'enabled'} />
    ))}
  </Example>
);
export const States = () => (
  <Example selectedIndex={0}>
    <Wizard.Step label="Open" state="enabled" />
    <Wizard.Step label="Completed" state="completed" />
    <Wizard.Step label="Faulty" state="error" accessibilityLabel="Faulty, has an error" />
    <Wizard.Step label="Skipped" state="skipped" />
    <Wizard.Step label="Later" state="disabled" />
  </Example>
);
