/*
 * Runs `SlideShow` in a real browser, and checks which action it reports for a page change and how
 * it respects the safe area. Both tests put it in a box of 300 by 300, because it fills its
 * parent.
 */
import { InsetsContext } from '@vop/platform';
import { Text, View } from 'react-native';
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { SlideShow } from './SlideShow.tsx';

test('reports what turned a page, and an attempt to go past the last one', async () => {
  const onPageChanged = vi.fn();
  const onEndReached = vi.fn();
  const { getByRole } = await render(
    <View style={{ width: 300, height: 300 }}>
      <SlideShow onPageChanged={onPageChanged} onEndReached={onEndReached}>
        <Text>One</Text>
        <Text>Two</Text>
        <Text>Three</Text>
      </SlideShow>
    </View>,
  );
  const next = getByRole('button', { name: 'Next' });
  await next.click();
  // The report comes from the carousel when the page changes, not from the press itself, so it has
  // to be waited for.
  await vi.waitFor(() =>
    expect(onPageChanged).toHaveBeenLastCalledWith(1, { previousPage: 0, actionType: 'NextButton' }),
  );
  // Pages are counted from 0 in the callback but from 1 in the names of the dots, so "3/3" leads
  // to page 2.
  await getByRole('button', { name: '3/3' }).click();
  await vi.waitFor(() =>
    expect(onPageChanged).toHaveBeenLastCalledWith(2, { previousPage: 1, actionType: 'PageConstrol' }),
  );
  expect(onEndReached).not.toHaveBeenCalled();
  // On page 2 of three, the press reports the end directly and moves nothing, so the number of
  // page changes stays at two.
  await next.click();
  expect(onEndReached).toHaveBeenCalledExactlyOnceWith('press');
  expect(onPageChanged).toHaveBeenCalledTimes(2);
});

test('keeps the footer and the overlay within the safe area', async () => {
  // Four different values, so that mixed-up sides would fail the test.
  const insets = { top: 20, bottom: 30, left: 40, right: 50 };
  const { getByTestId } = await render(
    <InsetsContext value={insets}>
      <View style={{ width: 300, height: 300 }}>
        <SlideShow
          testID="show"
          mainButton={{ label: 'Go on' }}
          overlayView={<View testID="overlay" style={{ flex: 1 }} />}
        >
          <Text>One</Text>
          <Text>Two</Text>
        </SlideShow>
      </View>
    </InsetsContext>,
  );
  const boxOf = (testID: string) => getByTestId(testID).element().getBoundingClientRect();
  const show = boxOf('show');
  const overlay = boxOf('overlay');
  expect({
    top: overlay.top - show.top,
    bottom: show.bottom - overlay.bottom,
    left: overlay.left - show.left,
    right: show.right - overlay.right,
  }).toEqual(insets);
  const button = boxOf('show.mainButton');
  // The footer has its own distance to the edges of the safe area, so the button must end strictly
  // inside the overlay.
  expect(button.bottom).toBeLessThan(overlay.bottom);
  expect(button.right).toBeLessThan(overlay.right);
});
