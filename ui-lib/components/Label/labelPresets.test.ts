/*
 * Checks how custom label colors are matched to a preset, replaced and reported.
 */
import { Colors } from '@vop/controls';
import { expect, test } from 'vitest';
import { loadStyleTokens } from '../../style/tokens.ts';
import { getColors, inferPreset, presetWarning } from './labelPresets.ts';

// The tokens are loaded before any color is read. green70 is the second shade of `success`, so
// `getColors` answers with green80. grey70 is a background of `general`, but grey30 is none of its
// texts, so that pair stays as it is.
test('recognizes the colors of a preset, but no others', () => {
  loadStyleTokens();
  const success = { backgroundColor: Colors.green70, color: Colors.green20 };
  expect(inferPreset(success)).toBe('success');
  expect(getColors('success', success)).toEqual({ backgroundColor: Colors.green80, color: Colors.green10 });
  expect(presetWarning('success', success.backgroundColor)).toContain("green70 use 'preset={Label.presets.SUCCESS}'");
  const ofListItems = { backgroundColor: Colors.grey70, color: Colors.grey30 };
  expect(inferPreset(ofListItems)).toBeUndefined();
  expect(getColors(undefined, ofListItems)).toEqual(ofListItems);
});
