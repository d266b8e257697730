/*
 * Passes props to `resolveModifiers` and compares the sorted result, first directly, then with a
 * theme preset and with a token loaded at run time. Tokens and presets are shared module state, so
 * what one test sets can reach the next.
 */
import { expect, test } from 'vitest';
import { resolveModifiers } from './modifiers.ts';
import { ThemeManager } from './ThemeManager.ts';
import { Colors, loadTokens, Typography } from './tokens.ts';

// A modifier that is false sets nothing, but is still kept out of `rest`. In "ms--4" the first
// hyphen is the separator and the second the minus sign, which gives -4.
test.each<[object, object]>([
  [{ grey10: true, grey30: true }, { color: Colors.grey30 }],
  [{ bodySmall: true, grey10: false }, { typography: Typography.bodySmall }],
  [
    { 'bg-white': true, 'mt-s5': true, 'px-12': true },
    { background: '#ffffff', margins: { marginTop: 20 }, paddings: { paddingHorizontal: 12 } },
  ],
  [{ 'ms--4': true }, { margins: { marginStart: -4 } }],
  [{ flex: true, center: true }, { layout: { flex: 1, justifyContent: 'center', alignItems: 'center' } }],
  [{ centerV: true }, { layout: { justifyContent: 'center' } }],
  [{ row: true, centerV: true }, { layout: { flexDirection: 'row', alignItems: 'center' } }],
  [
    { row: true, bottom: true, spread: true },
    { layout: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between' } },
  ],
  [{ disabled: true, testID: 'a' }, { rest: { disabled: true, testID: 'a' } }],
])('%o', (props, expected) => {
  expect(resolveModifiers(props)).toEqual({ margins: {}, paddings: {}, layout: {}, rest: {}, ...expected });
});

test('the caller’s modifiers override a preset’s', () => {
  ThemeManager.setDefaults('Control', { grey10: true, white: true });
  // The last color wins, so key order matters: simply spreading the caller's props over the preset
  // would leave grey10 before white, and white would win.
  const themed = ThemeManager.themeProps('Control', { grey10: true }, {});
  expect(resolveModifiers(themed).color).toBe(Colors.grey10);
  ThemeManager.reset();
});

test('a name that is also a normal prop is a modifier only if it is true', () => {
  const title = { fontSize: 30 };
  // Until this call, `title` is no token, and even `title: true` would end up in `rest`.
  loadTokens({ typography: { title } as object });
  expect(resolveModifiers({ title: 'Welcome' })).toMatchObject({ rest: { title: 'Welcome' } });
  expect(resolveModifiers({ title: true })).toMatchObject({ typography: title, rest: {} });
  expect(Object.keys(Colors)).not.toContain('getColorTint');
});
