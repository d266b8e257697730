/*
 * Checks which messages get the large emoji style, and that `displayLargeEmojis: false` turns it
 * off even for those that qualify.
 */
import { StyleSheet } from 'react-native';
import { expect, test } from 'vitest';
import { getMessageStyle } from './getMessageStyle.ts';

test.each([
  ['🎂', true],
  ['👩‍🍳 🇩🇪 1️⃣', true],
  ['🎂🎂🎂🎂', false],
  ['🎂 at 7', false],
  ['7', false],
  [' ', false],
])('"%s" is large: %s', (message, isLarge) => {
  const props = { message, textColor: 'red', styleSheetStyle: { fontSize: 16, lineHeight: 24 } };
  // The original line height of 24 must be gone, as it would be too small for text of size 37.
  const large = { fontSize: 37, lineHeight: undefined, textAlign: 'center', color: 'red' };
  expect(StyleSheet.flatten(getMessageStyle(props))).toEqual(
    isLarge ? large : { ...props.styleSheetStyle, color: 'red' },
  );
  expect(StyleSheet.flatten(getMessageStyle({ ...props, displayLargeEmojis: false }))?.fontSize).toBe(16);
});
