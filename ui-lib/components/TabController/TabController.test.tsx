/*
 * Tests that tabs and pages stay in step, whether the change comes from a press, a swipe or the
 * caller. `Example` has one tab without a page, so the numbers of tabs and pages differ in all
 * tests. Most of them check the result with `expectShown`, which looks at the selected tab and at
 * which pages are in the viewport. Swipes are imitated by setting the scroll position of the
 * carousel.
 */
import { phone } from '@vop/platform';
import { TextInput, View } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { TabBar } from '../TabBar/TabBar.tsx';
import { TabController, type TabControllerProps } from './TabController.tsx';

afterEach(() => phone?.reset());

/**
 * "Add" comes first, so a page's position is one less than its tab's index: "Files" is tab 3 but
 * page 2, counted from 0.
 */
const labels = ['Add', 'Photos', 'Notes', 'Files'];

/** "Add" has no page. */
const Example = ({ dir = 'ltr', ...props }: TabControllerProps & { dir?: string }) => (
  <View {...{ dir }} style={{ width: 360 }}>
    <TabController {...props}>
      <TabController.TabBar>
        {labels.map((label) => (
          <TabBar.Item key={label} label={label} ignore={label === 'Add'} />
        ))}
      </TabController.TabBar>
      {labels
        .filter((label) => label !== 'Add')
        .map((label) => (
          <TextInput key={label} accessibilityLabel={`About ${label}`} style={{ height: 100 }} />
        ))}
    </TabController>
  </View>
);

const tab = (name: string) => page.getByRole('tab', { name });
/**
 * Hidden pages are missing from the accessibility tree, so they are only found with
 * `includeHidden`.
 */
const panel = (name: string) => page.getByRole('tabpanel', { name, includeHidden: true });

/** Checks that the tab is selected, and that its page is the only visible one. */
async function expectShown(name: string) {
  await expect.element(tab(name)).toHaveAttribute('aria-selected', 'true');
  // A ratio of 1 means that the whole page is visible, so this waits until a carousel has come to
  // rest.
  await expect.element(panel(name)).toBeInViewport({ ratio: 1 });
  const others = labels.filter((label) => label !== name && label !== 'Add');
  for (const other of others) await expect.element(panel(other)).not.toBeInViewport();
}

test.each([
  { asCarousel: false, dir: 'ltr' },
  { asCarousel: true, dir: 'ltr' },
  { asCarousel: true, dir: 'rtl' },
])('presses and `selectedIndex` change both tab and page: %o', async ({ asCarousel, dir }) => {
  phone?.set({ isRTL: dir === 'rtl' });
  const onChangeIndex = vi.fn();
  const props = { asCarousel, dir, onChangeIndex };
  const screen = await render(<Example {...props} />);
  // No index is passed, and tab 0 has `ignore`, so the first tab with a page is shown.
  await expectShown('Photos');
  await tab('Files').click();
  await expectShown('Files');
  expect(onChangeIndex.mock.calls).toEqual([[3]]);
  await screen.rerender(<Example {...props} selectedIndex={2} />);
  await expectShown('Notes');
  // Still one call: a change that comes from the caller isn't reported back.
  expect(onChangeIndex).toHaveBeenCalledTimes(1);
});

test.each(['ltr', 'rtl'])('a swipe selects the page’s tab: %s', async (dir) => {
  phone?.set({ isRTL: dir === 'rtl' });
  const onChangeIndex = vi.fn();
  await render(<Example asCarousel dir={dir} onChangeIndex={onChangeIndex} />);
  await expectShown('Photos');
  // One page is 360 wide. In right-to-left layout, browsers count `scrollLeft` from 0 down, so the
  // next page is at -360.
  panel('Photos').element().closest('[tabindex="0"]')!.scrollLeft = dir === 'rtl' ? -360 : 360;
  await expectShown('Notes');
  // Reports the tab's index, 2, although "Notes" is the second page.
  expect(onChangeIndex.mock.calls).toEqual([[2]]);
});

test('undoes a swipe if the caller keeps the previous index', async () => {
  const onChangeIndex = vi.fn();
  await render(<Example asCarousel selectedIndex={1} onChangeIndex={onChangeIndex} />);
  await expectShown('Photos');
  const carousel = panel('Photos').element().closest('[tabindex="0"]')!;
  carousel.scrollLeft = 360;
  await expect.poll(() => onChangeIndex.mock.calls).toEqual([[2]]);
  // "Photos" is the first page, so being back there means a scroll position of 0.
  await expect.poll(() => carousel.scrollLeft).toBe(0);
});

test('hidden pages can’t be focused, and keep what the user has typed', async () => {
  await render(<Example />);
  const field = page.getByRole('textbox', { name: 'About Photos' });
  await field.fill('Twelve');
  await userEvent.tab();
  // The other two fields come later in the document. If they could take the focus, it would be on
  // one of them now instead of on the body.
  expect(document.activeElement).toBe(document.body);
  await tab('Files').click();
  // The role query skips hidden elements, so this passes while the field still exists. The last
  // check shows that it was hidden and not removed, as its text is still there.
  await expect.element(field).not.toBeInTheDocument();
  await tab('Photos').click();
  await expect.element(field).toHaveValue('Twelve');
});
