/*
 * Compares each generated animation with a row of expected numbers, then checks how colors are
 * filled in. Style tokens and assets are registered once, before any test reads
 * `Assets.animations`.
 */
import { Assets } from '@vop/controls';
import { expect, it } from 'vitest';
import { generateSource } from '../../services/animation.ts';
import { loadStyleTokens } from '../../style/tokens.ts';
import { registerAssets } from '../index.ts';

loadStyleTokens();
registerAssets();

/** Frame rate, first and last frame, width and height, number of layers and of nested layers, colors to fill in. */
const outlines = {
  bell: [50, 0, 70, 360, 360, 3, 0, 2],
  bellDark: [50, 0, 70, 360, 360, 4, 0, 0],
  bellOutline: [60, 0, 84, 24, 24, 1, 5, 3],
  check: [25, 0, 25, 70, 70, 1, 0, 1],
  typingIndicator: [25, 0, 32, 116, 67, 3, 0, 0],
  emailSent: [50, 0, 125, 250, 200, 1, 17, 0],
  emailSentLong: [50, 64, 244, 250, 200, 1, 19, 0],
  outlinedHeart: [60, 0, 28, 140, 130, 5, 2, 0],
  outlinedStar: [60, 0, 28, 140, 130, 5, 2, 0],
  success: [60, 0, 180, 120, 120, 17, 0, 0],
  loaderPending: [50, 0, 120, 60, 60, 2, 0, 2],
  loaderPendingSmall: [50, 0, 85, 24, 24, 2, 0, 2],
  loaderPendingMedium: [50, 0, 100, 36, 36, 2, 0, 2],
  loaderProgress: [50, 0, 136, 60, 60, 2, 0, 2],
  loaderProgressSmall: [50, 0, 136, 24, 24, 2, 0, 2],
  loaderProgressMedium: [50, 0, 136, 36, 36, 2, 0, 2],
  progressBar: [50, 0, 20, 1200, 37, 47, 0, 0],
  progressCircle: [60, 0, 300, 140, 140, 4, 0, 1],
  progressCircleOverlap: [60, 0, 600, 140, 140, 2, 11, 2],
  checkmark: [60, 309, 400, 140, 140, 1, 0, 1],
};

it.each(Object.entries(outlines))('%s', (name, outline) => {
  const template = Assets.animations[name as keyof typeof outlines];
  const { fr, ip, op, w, h, layers, assets } = generateSource({ source: template }) as any;
  // Nested layers are stored in separate assets. `progressCircleOverlap` has two, with 7 and 4
  // layers, which gives 11.
  const inner = assets.reduce((sum: number, asset: { layers: [] }) => sum + asset.layers.length, 0);
  // Counts occurrences, not different colors: `bell` uses `[COLOR]` for its body and its clapper,
  // which gives 2.
  const colors = template.template.match(/\[COLOR\d?\]/g)?.length ?? 0;
  expect([fr, ip, op, w, h, layers.length, inner, colors]).toEqual(outline);
  // Reading the property again must return the same object, not a newly built template.
  expect(Assets.animations[name as keyof typeof outlines]).toBe(template);
});

it('uses the caller’s colors, and the template’s for missing ones', () => {
  const { loaderPending, checkmark } = Assets.animations;
  const text = (source: typeof checkmark, color?: string | (string | undefined)[]) =>
    JSON.stringify(generateSource({ source, color }));
  // Hex channels become shares of 255, followed by the opacity: ff is 1 and 00 is 0.
  expect(text(checkmark, '#ff0000')).toContain('"k":[1,0,0,1]');
  expect(text(loaderPending, [undefined, '#ff0000'])).toContain('"k":[1,0,0,1]');
  // The undefined first color falls back to the default, here 20, 25 and 42 out of 255, rounded to
  // three decimals.
  expect(text(loaderPending, [undefined, '#ff0000'])).toContain('"k":[0.078,0.098,0.165,1]');
  // Repeated calls with the same template must return the same result object, so this compares
  // identity.
  expect(generateSource({ source: checkmark })).toBe(generateSource({ source: checkmark }));
});
