/*
 * Renders the loader in a real browser and checks the measured width of its animation and its
 * accessible name.
 */
import { View } from '@vop/controls';
import { expect, it } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { Loader, type LoaderProps } from './Loader.tsx';

// Overlays take 40% of the parent's width, kept between 24 and 64: 390 gives 156, cut to 64; 100
// gives 40; 50 gives 20, raised to 24 even though a size is passed. An unknown size falls back to
// 24.
it.each<[LoaderProps, number, number]>([
  [{}, 390, 40],
  [{ size: 'xSmall' }, 390, 16],
  [{ size: 'huge' as 'large' }, 390, 24],
  [{ overlay: true, visible: true }, 390, 64],
  [{ overlay: true, visible: true }, 100, 40],
  [{ overlay: true, visible: true, size: 'large' }, 50, 24],
])('%o in a parent %i wide is %i wide', async (props, parent, width) => {
  const { getByTestId } = await render(
    <View style={{ width: parent, height: 100 }}>
      <Loader testID="loader" {...props} />
    </View>,
  );
  // Polls because an overlay has no animation until its layout has been measured.
  await expect.poll(() => getByTestId('loader.animation').element().getBoundingClientRect().width).toBe(width);
});

it('has its message as accessible name', async () => {
  const { getByRole, rerender } = await render(<Loader message="Saving" />);
  await expect.element(getByRole('progressbar', { name: 'Saving' })).toBeVisible();
  await rerender(<Loader />);
  await expect.element(getByRole('progressbar', { name: 'In Progress' })).toBeVisible();
  await rerender(<Loader message="Saving" accessibilityLabel="Saving the logo" />);
  await expect.element(getByRole('progressbar', { name: 'Saving the logo' })).toBeVisible();
});
