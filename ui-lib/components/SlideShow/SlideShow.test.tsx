import { Text, View } from 'react-native';
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { SlideShow } from './SlideShow.tsx';

test('tells what turned a page, and when there is none left', async () => {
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
  await vi.waitFor(() =>
    expect(onPageChanged).toHaveBeenLastCalledWith(1, { previousPage: 0, actionType: 'NextButton' }),
  );
  await getByRole('button', { name: '3/3' }).click();
  await vi.waitFor(() =>
    expect(onPageChanged).toHaveBeenLastCalledWith(2, { previousPage: 1, actionType: 'PageConstrol' }),
  );
  expect(onEndReached).not.toHaveBeenCalled();
  await next.click();
  expect(onEndReached).toHaveBeenCalledExactlyOnceWith('press');
  expect(onPageChanged).toHaveBeenCalledTimes(2);
});
