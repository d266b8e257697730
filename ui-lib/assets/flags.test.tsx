/*
 * Checks in a real browser that a registered flag can be shown and that a country without a
 * picture is skipped.
 */
import { Assets, Image } from '@vop/controls';
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import '../preview.ts';
import { registerFlags } from './flags.ts';

test('registers a country’s flag by its code', async () => {
  registerFlags([
    { key: 'DEU', shortKey: 'DE' },
    { key: 'ABH', shortKey: 'XA' },
  ]);
  expect(Assets.icons.flags.ABH).toBeUndefined();
  const { container } = await render(<Image source={Assets.icons.flags.DEU} errorSource={undefined} />);
  // The picture loads asynchronously, and `naturalWidth` is 0 until it has.
  await expect.poll(() => container.querySelector('img')?.naturalWidth).toBeGreaterThan(0);
});
