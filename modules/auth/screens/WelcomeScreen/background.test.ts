/*
 * Checks how configured backgrounds are sorted into render options, and which color `readableOn`
 * picks for a surface.
 */
import { Colors, setupUiLibrary } from '@vop/ui-lib';
import { expect, test } from 'vitest';
import { readableOn, resolveWelcomeBackground } from './background.ts';

// Runs before the table below is built, which already reads `Colors.grey10`.
setupUiLibrary();

const gradient = { start: { x: 0, y: 0 }, end: { x: 0, y: 1 }, colors: ['#000000', '#ffffff'] };

test('distinguishes colors from gradients, and full-screen images from anchored ones', () => {
  expect(resolveWelcomeBackground({ backgroundColor: 'black', backgroundImage: 7 })).toEqual({
    containerColor: 'black',
    fullScreenImageSource: 7,
    backgroundImageOverlayOpacity: 0.6,
  });
  // The explicit opacity 0 must survive; only a missing value becomes 0.6, as in the case above.
  // The missing vertical alignment becomes `flex-end`.
  const anchored = resolveWelcomeBackground({
    backgroundColor: gradient,
    backgroundImage: { source: 7, resizeConfig: { height: '80%' }, anchoring: { horizontalAlignment: 'center' } },
    backgroundImageOverlayOpacity: 0,
  });
  expect(anchored).toMatchObject({
    containerColor: undefined,
    gradientConfig: gradient,
    fullScreenImageSource: undefined,
    anchorImageConfig: {
      backgroundImageSource: 7,
      style: { container: { justifyContent: 'flex-end' }, image: { height: '80%', alignSelf: 'center' } },
    },
    backgroundImageOverlayOpacity: 0,
  });
});

// Covers a color that is kept, the fallback to grey, a darker shade of the same color, and a
// gradient, which is never compared.
test.each([
  ['white on a dark surface', '#ffffff', '#1b4d3e', '#ffffff'],
  ['white on a pale surface', '#ffffff', '#5DB57D', Colors.grey10],
  ['a pale color on white', '#5DB57D', '#ffffff', '#306945'],
  ['anything on a gradient', '#ffffff', gradient, '#ffffff'],
])('%s is readable', (_, color, surface, expected) => {
  expect(readableOn(surface, color)).toBe(expected);
});
