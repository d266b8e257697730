/*
 * Clicks a choice in controlled components whose caller reports the change but keeps the old
 * value, then checks that the choice isn't exposed as selected. Each row draws one component
 * around a fixed value, and the shared test finds its choice by role and color name.
 */
import { ColorPalette, ColorPicker, RadioButton, RadioGroup, SegmentedControl, Text } from '@vop/controls';
import type { ReactNode } from 'react';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import '../preview.ts';
import { ExpandableSection } from './ExpandableSection/ExpandableSection.tsx';
import { TabBar } from './TabBar/TabBar.tsx';
import { TabController } from './TabController/TabController.tsx';

const colors = ['#ffffff', '#2f5d50'];
/** How long it takes until a tab looks selected, in milliseconds. */
const FADE = 150;

test.each<[string, 'radio' | 'tab' | 'button', (report: () => void) => ReactNode]>([
  [
    'a segmented control',
    'radio',
    (report) => (
      <SegmentedControl
        value="white"
        onValueChange={report}
        items={[
          { label: 'White', value: 'white' },
          { label: '#2F5D50', value: 'green' },
        ]}
      />
    ),
  ],
  [
    'radio buttons',
    'radio',
    (report) => (
      <RadioGroup value={null} onValueChange={report}>
        <RadioButton value="green" label="#2F5D50" />
      </RadioGroup>
    ),
  ],
  ['a palette', 'radio', (report) => <ColorPalette value="#7a4bc8" onValueChange={report} colors={colors} />],
  ['a color picker', 'radio', (report) => <ColorPicker value="#ffffff" onValueChange={report} colors={colors} />],
  [
    'tabs',
    'tab',
    (report) => (
      <TabController selectedIndex={0} onChangeIndex={report}>
        <TabController.TabBar>
          <TabBar.Item label="White" />
          <TabBar.Item label="#2F5D50" />
        </TabController.TabBar>
        <Text>White</Text>
        <Text>Green</Text>
      </TabController>
    ),
  ],
  [
    'a section',
    'button',
    (report) => (
      <ExpandableSection title="#2F5D50" value={false} onValueChange={report}>
        <Text>Green</Text>
      </ExpandableSection>
    ),
  ],
])('doesn’t show a choice that the caller ignores: %s', async (_name, role, draw) => {
  // Only records the calls. The value in the drawn element never changes, which is what refusing a
  // choice means here.
  const report = vi.fn();
  await render(draw(report));
  const choice = page.getByRole(role, { name: '#2F5D50' });
  // The second click proves that a refused choice can be reported again, which would fail if the
  // component had quietly kept it as selected.
  for (const times of [1, 2]) {
    await choice.click();
    await expect.poll(() => report.mock.calls).toHaveLength(times);
    // Waits 300 ms, twice the fade, so that a selection appearing late is caught too.
    await new Promise((resolve) => setTimeout(resolve, 2 * FADE));
    // Radios, tabs and section buttons expose their state in different properties. An absent one
    // is null and falls through, while the string "false" ends the chain; if all three are absent,
    // the test fails.
    const { ariaChecked, ariaSelected, ariaExpanded } = choice.element();
    expect(ariaChecked ?? ariaSelected ?? ariaExpanded).toBe('false');
  }
});
