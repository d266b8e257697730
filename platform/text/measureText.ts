/*
 * Measures a text by laying it out in an invisible element and reading back the browser's result.
 * The style and the text first get the same font conversion and line break rules that the helpers
 * provide, since both affect the width. No `await` separates adding the element from removing it,
 * so it is never painted.
 */
import type { StyleProp, TextStyle } from 'react-native';
import { hasPage } from '../base/host.ts';
import { pageLanguage } from '../device/device.ts';
import { flattenText } from './fonts.ts';
import { tieLoneLetters } from './lineBreaks.ts';

export interface TextSize {
  width: number;
  height: number;
  lineCount: number;
}

/**
 * An empty string leaves a CSS property unset, so missing values don't turn into "undefinedpx".
 */
const pixels = (value: unknown) => (typeof value === 'number' ? `${value}px` : '');

/** Measures a text, wrapped at `width` if given. */
export async function measureText(text: string, style?: StyleProp<TextStyle>, width?: number): Promise<TextSize> {
  if (!hasPage()) return { width: 0, height: 0, lineCount: 0 };
  // While fonts are still loading, the text would be measured in a fallback font.
  await document.fonts.ready;
  const {
    fontFamily,
    fontSize = 14,
    fontStyle,
    fontWeight,
    letterSpacing,
    lineHeight,
    textTransform,
  } = flattenText(style);
  const box = document.createElement('div');
  // Without `width`, only the text's own line breaks count. With 200, the box shrinks to a shorter
  // text but wraps at 200 pixels. A box with `visibility: hidden` still has a layout, which
  // `display: none` would prevent.
  Object.assign(box.style, {
    position: 'absolute',
    visibility: 'hidden',
    width: width === undefined ? 'max-content' : 'fit-content',
    maxWidth: pixels(width),
    whiteSpace: 'pre-wrap',
    overflowWrap: 'break-word',
    fontFamily: fontFamily ?? 'system-ui, sans-serif',
    fontSize: pixels(fontSize),
    fontStyle,
    fontWeight,
    letterSpacing: pixels(letterSpacing),
    lineHeight: pixels(lineHeight) || 'normal',
    textTransform,
  });
  box.textContent = tieLoneLetters(text, pageLanguage);
  document.body.append(box);
  const range = document.createRange();
  range.selectNodeContents(box);
  // One line can yield several rectangles, so distinct tops are counted. Tops of 10.2, 10.4 and
  // 30.1 round to 10, 10 and 30, which makes two lines.
  const tops = new Set(Array.from(range.getClientRects(), (line) => Math.round(line.top)));
  // Must come before `remove`, because a detached element measures zero.
  const size = box.getBoundingClientRect();
  box.remove();
  return { width: size.width, height: size.height, lineCount: tops.size };
}
