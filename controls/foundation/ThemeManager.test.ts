/*
 * Checks the order in which a control's props are layered, from weakest to strongest: the
 * control's own defaults, default presets, the caller's props and forced presets. Each case
 * registers its presets under one name and compares the merged result.
 */
import { beforeEach, expect, test } from 'vitest';
import { type Preset, ThemeManager } from './ThemeManager.ts';

// The presets live in module-wide maps, so one case would otherwise affect the next.
beforeEach(() => ThemeManager.reset());

const scope = { themeId: 'b1' };

// Each row holds the test's name, the layers to merge and the expected props.
test.each<[string, { base?: object; defaults?: Preset; forced?: Preset; props: object }, object]>([
  ['the caller wins over defaults', { defaults: { a: 1, b: 1 }, props: { a: 2 } }, { a: 2, b: 1 }],
  ['defaults win over the control', { base: { a: 0, b: 0 }, defaults: { a: 1 }, props: {} }, { a: 1, b: 0 }],
  ['a forced preset wins over the caller', { forced: { a: 3 }, props: { a: 2, b: 2 } }, { a: 3, b: 2 }],
  [
    'undefined overrides nothing',
    { defaults: { a: 1 }, forced: { b: undefined }, props: { a: undefined, b: 2 } },
    { a: 1, b: 2 },
  ],
  ['null overrides a value', { defaults: { a: 1 }, props: { a: null } }, { a: null }],
  [
    'a forced preset gets the props with defaults',
    { defaults: { a: 1 }, forced: ({ a }: { a: number }) => ({ b: a + 1 }), props: {} },
    { a: 1, b: 2 },
  ],
  [
    'presets get the scope',
    { defaults: (_: object, { themeId }: typeof scope) => ({ themeId }), props: {} },
    { themeId: 'b1' },
  ],
  [
    'a preset may return undefined or null',
    { defaults: () => undefined, forced: () => null, props: { a: 1 } },
    { a: 1 },
  ],
])('%s', (_name, { base, defaults, forced, props }, expected) => {
  if (defaults) ThemeManager.setDefaults('Control', defaults);
  if (forced) ThemeManager.setForced('Control', forced);
  // `toEqual` ignores keys whose value is undefined, so only the effective values are compared.
  expect(ThemeManager.themeProps('Control', props, scope, base)).toEqual(expected);
});
