/*
 * Takes one cover through its states by rerendering it: empty, filled, then uploading with several
 * pictures. Each state offers a different control, or none.
 */
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { CoverImageUpload } from './CoverImageUpload.tsx';

test('a cover can be added and changed, but not while it is uploading', async () => {
  const onPress = vi.fn();
  const style = { height: 200 };
  // An empty list must behave like a missing source, not like an empty carousel.
  const screen = await render(<CoverImageUpload style={style} source={[]} onPress={onPress} />);
  expect(screen.container.textContent).toBe('Add Photo');
  await screen.getByRole('button', { name: 'Add Photo' }).click();
  expect(onPress).toHaveBeenCalledTimes(1);

  // An inline picture, so the test needs no image file.
  const source = { uri: 'data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg"/>' };
  await screen.rerender(<CoverImageUpload style={style} onPress={onPress} source={source} />);
  await screen.getByRole('button', { name: 'Change cover' }).click();
  expect(onPress).toHaveBeenCalledTimes(2);

  await screen.rerender(<CoverImageUpload style={style} source={[source, source]} isImageLoading />);
  await expect.element(screen.getByRole('progressbar')).toBeVisible();
  // `elements()` returns an empty list when nothing matches, where `element()` would throw.
  expect(screen.getByRole('button', { name: 'Change cover' }).elements()).toEqual([]);
  expect(screen.getByText('1/2').elements()).toHaveLength(1);
});
