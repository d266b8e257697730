/*
 * Checks that names, hex, `rgba()` and `hsl()` become six-digit codes, without alpha and with
 * black for unknown names.
 */
import { expect, test } from 'vitest';
import { toHex } from './anyColor.ts';

test.each([
  ['tomato', '#ff6347'],
  [' Tomato ', '#ff6347'],
  ['#FFF', '#ffffff'],
  ['rgba(255, 99, 71, 0.5)', '#ff6347'],
  ['hsl(0, 100%, 50%)', '#ff0000'],
  ['unknown', '#000000'],
])('the code of "%s" is %s', (color, code) => {
  expect(toHex(color)).toBe(code);
});
