/*
 * Checks how counts are shortened, and when the plus sign is dropped.
 */
import { expect, test } from 'vitest';
import { formatLastItemLabel } from './formatLastItemLabel.ts';

// "150k" has four characters, so a limit of 3 drops its plus.
test.each<[number | string, string, string]>([
  [5, '+5', '+5'],
  [1999, '+1k', '+1k'],
  [150_000, '+150k', '150k'],
  [999_999.6, '+1000k', '1000k'],
  [1_000_000, '+1m', '+1m'],
  [1_250_000, '+1.2m', '1.2m'],
  [123_456_789, '+123m', '123m'],
  ['+7', '+7', '+7'],
])('%s', (value, always, within3) => {
  expect([formatLastItemLabel(value), formatLastItemLabel(value, { maxPlusLimit: 3 })]).toEqual([always, within3]);
});
