/*
 * Checks that a wizard fits a narrow width whichever enabled step is selected, and that a disabled
 * step can't be chosen. `Example` keeps the selected step in state and also hands each change to a
 * shared mock, so the test can check both the result and the calls.
 */
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { View } from './View.tsx';
import { Wizard } from './Wizard.tsx';

const labels = ['Business', 'Style and colors', 'Payment details', 'Delivery address', 'Confirmation'];
const onChangeIndex = vi.fn();

function Example() {
  const [current, setCurrent] = useState(0);
  const change = (index: number) => {
    setCurrent(index);
    onChangeIndex(index);
  };
  return (
    <View style={{ width: 280 }}>
      <Wizard selectedIndex={current} onChangeIndex={change}>
        {labels.map((label, index) => (
          <Wizard.Step key={label} label={label} state={index === 4 ? 'disabled' : 'enabled'} />
        ))}
      </Wizard>
    </View>
  );
}

test('fits five steps on a small phone, and ignores presses on a disabled one', async () => {
  await render(<Example />);
  const step = (name: string) => page.getByRole('button', { name });
  const boxOf = (name: string) => step(name).element().getBoundingClientRect();
  const right = page.getByRole('list').element().getBoundingClientRect().right;
  for (const label of labels.slice(0, 4)) {
    await step(label).click();
    await expect.element(step(label)).toHaveAttribute('aria-current', 'step');
    await expect.element(page.getByText(label)).toBeVisible();
    expect(boxOf('Confirmation').right).toBeLessThanOrEqual(right);
    // The four steps that aren't selected must keep a width of 24, however long their labels are.
    expect(labels.filter((other) => other !== label).map((other) => boxOf(other).width)).toEqual([24, 24, 24, 24]);
  }
  await step('Confirmation').click({ force: true });
  // Index 0 is missing because the first step was already selected when it was pressed, and 4
  // because that step is disabled.
  expect(onChangeIndex.mock.calls.flat()).toEqual([1, 2, 3]);
});
