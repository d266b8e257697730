/*
 * Checks in a browser that a full-width button makes up for the side margins of `TabletView`. The
 * simulated window and the wrapper are both 800 wide, because the preset takes the button's width
 * from the phone's screen and not from its parent.
 */
import { Button } from '@vop/controls';
import { phone } from '@vop/platform';
import { afterEach, expect, it } from 'vitest';
import type { Locator } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { TabletView } from '../TabletView.tsx';

afterEach(() => phone?.reset());

it('a full-width button reaches the edges of a tablet', async () => {
  phone?.set({ isTablet: true, window: { width: 800, height: 1200 } });
  const screen = await render(
    <div data-testid="screen" style={{ width: 800 }}>
      <TabletView fullWidth={false}>
        <Button fullWidth label="Design for one of my businesses" />
      </TabletView>
    </div>,
  );
  // Compares only the horizontal edges, because the wrapper and the button may differ in height
  // and position.
  const edges = (locator: Locator) => {
    const { left, right } = locator.element().getBoundingClientRect();
    return { left, right };
  };
  expect(edges(screen.getByRole('button'))).toEqual(edges(screen.getByTestId('screen')));
});
