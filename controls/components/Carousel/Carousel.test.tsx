/*
 * Checks, in both reading directions, that a looping carousel reports a page change once,
 * including the change from the last page to the first.
 */
import { phone } from '@vop/platform';
import { createRef } from 'react';
import { Text, View } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { Carousel, type CarouselHandle } from './Carousel.tsx';

afterEach(() => phone?.reset());

test.each([{ isRTL: false }, { isRTL: true }])('reports each page once, even when it loops: %o', async ({ isRTL }) => {
  phone?.set({ isRTL });
  const onChangePage = vi.fn();
  const ref = createRef<CarouselHandle>();
  const screen = await render(
    <View {...{ dir: isRTL ? 'rtl' : 'ltr' }} style={{ width: 300 }}>
      <Carousel ref={ref} loop initialPage={1} onChangePage={onChangePage}>
        {['One', 'Two', 'Three'].map((name) => (
          <Text key={name}>{name}</Text>
        ))}
      </Carousel>
    </View>,
  );
  // Before the first layout, `goToPage` only sets the page and scrolls nowhere, so the test waits
  // until a page has its full width.
  await vi.waitFor(() => expect(screen.getByText('Two').element().clientWidth).toBe(300));
  ref.current?.goToPage(2, false);
  await vi.waitFor(() => expect(onChangePage.mock.calls).toEqual([[2]]));
  // Place 3 is the copy of the first page. It must be reported as 0, and the jump from the copy to
  // the real page must add no call.
  ref.current?.goToPage(3, false);
  await vi.waitFor(() => expect(onChangePage.mock.calls).toEqual([[2], [0]]));
});
