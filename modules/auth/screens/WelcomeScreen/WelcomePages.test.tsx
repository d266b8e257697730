/*
 * Renders a carousel page in a browser while another page is current, then makes it current and
 * expects the drawn SVG to change.
 */
import { loadStrings } from '@vop/localization';
import { Assets, setupUiLibrary } from '@vop/ui-lib';
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { CarouselPage } from './WelcomePages.tsx';

test('plays an animation once its page is reached', async () => {
  setupUiLibrary();
  await loadStrings();
  const secondPage = (page: number) => (
    <CarouselPage index={1} page={page} type="lottie" source={Assets.animations.loaderProgress} />
  );
  const { container, rerender } = await render(secondPage(0));
  const picture = () => container.querySelector('svg')?.innerHTML;
  await expect.poll(picture).toBeDefined();
  // The markup before the page is reached is the baseline for the last check.
  const start = picture();
  await rerender(secondPage(1));
  await expect.poll(picture).not.toBe(start);
});
