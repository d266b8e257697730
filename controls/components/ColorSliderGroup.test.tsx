/*
 * Drags the sliders in both writing directions and checks that passing through gray or black keeps
 * the hue and saturation. `Example` feeds the reported color back as `value`, a round trip in
 * which a plain hex color would lose them.
 */
import { phone } from '@vop/platform';
import { useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { ColorSliderGroup } from './ColorSliderGroup.tsx';
import { View } from './View.tsx';

afterEach(() => phone?.reset());

const onValueChange = vi.fn();

/** The centers of the thumbs move between 14 and 314. */
function Example({ dir }: { dir: string }) {
  const [color, setColor] = useState('#bf4040');
  return (
    <View {...{ dir }} style={{ width: 328 }}>
      <ColorSliderGroup
        value={color}
        onValueChange={(next) => {
          setColor(next);
          onValueChange(next);
        }}
        labels={{ hue: 'Hue', saturation: 'Saturation', lightness: 'Lightness' }}
      />
    </View>
  );
}

test.each(['ltr', 'rtl'])('remembers hue and saturation when dragged to gray or black: %s', async (dir) => {
  phone?.set({ isRTL: dir === 'rtl' });
  await render(<Example dir={dir} />);
  async function drag(name: string, share: number) {
    const slider = page.getByRole('slider', { name });
    // Mirrors the place for right-to-left: a share of 1/3 is at x 114 in 'ltr' and at x 214 in
    // 'rtl'.
    const at = (place: number) => ({ x: 14 + 300 * (dir === 'rtl' ? 1 - place : place), y: 14 });
    await slider.dropTo(slider, { sourcePosition: at(0.5), targetPosition: at(share) });
    return onValueChange.mock.lastCall?.[0];
  }
  await expect.element(page.getByRole('slider', { name: 'Hue' })).toHaveAttribute('aria-valuetext', '0°');
  // Gives x 5 in 'ltr', before the thumb's first center at 14, so the slider has to stop at 0.
  const pastTheStart = -0.03;
  // Hue 120° with saturation 0.6 and lightness 0.5 is '#33cc33'. The dots leave room for the
  // imprecision of a drag.
  const green = /^#3.c.3.$/;
  await drag('Hue', 1 / 3);
  expect(await drag('Saturation', pastTheStart)).toBe('#808080');
  expect(await drag('Saturation', 0.6)).toMatch(green);
  expect(await drag('Lightness', pastTheStart)).toBe('#000000');
  expect(await drag('Lightness', 0.5)).toMatch(green);
});
