/*
 * Compares the ids written in the modules' source text with what the configured modules return at
 * run time. The first test looks for declared ids without an offer, the second for tabs and deep
 * links whose target is unknown. Both use the same instances, created once while the tests load.
 */
import { expect, test } from 'vitest';
import '../ui-lib/preview.ts';
import { appDefinition } from './definition.ts';

const sources = import.meta.glob<string>(['../modules/**/*.{ts,tsx}', '!**/strings/*'], {
  eager: true,
  query: '?raw',
  import: 'default',
});

/** The ids that modules have added to `ScreenProps` or `EngineMethods`. */
const declaredIn = (name: string) =>
  Object.values(sources).flatMap((source) =>
    [...source.matchAll(new RegExp(`^  interface ${name} {\\n(.*?)\\n  }`, 'gms'))].flatMap(([, members = '']) =>
      [...members.matchAll(/^ {4}'(.+?)'/gm)].map(([, id]) => id),
    ),
  );

const { moduleGenerators } = appDefinition({ branchHosts: {} });
const modules = Object.values(moduleGenerators).map((getClass) => new (getClass())());

test.each([
  { name: 'ScreenProps', offers: modules.flatMap((module) => module.components?.() ?? []) },
  { name: 'EngineMethods', offers: modules.flatMap((module) => module.methods?.() ?? []) },
])('a module offers every id in $name', ({ name, offers }) => {
  const declared = declaredIn(name);
  // If the patterns stopped matching, for example after a change of indentation, the list would be
  // empty and the next check would pass without comparing anything.
  expect(declared).not.toEqual([]);
  expect(declared.filter((declaredId) => !offers.some(({ id }) => id === declaredId))).toEqual([]);
});

test('tabs and links only use screens, modes and tabs that a module offers', () => {
  const tabs = modules.flatMap((module) => module.getTabs?.() ?? module.tabs?.() ?? []);
  // Links that name `apps` are left out of the check.
  const links = modules.flatMap((module) => module.deepLinks?.() ?? []).filter(({ apps }) => !apps);
  const modes = Object.assign({}, ...modules.map((module) => module.modes?.()));
  const offered = [...modules.flatMap((module) => module.components?.() ?? []), ...tabs].map(({ id }) => id);
  // Accepted as a target without a module having to offer it.
  offered.push('CURRENT_TAB');
  const used = [
    ...tabs.map(({ screen }) => screen),
    ...links.flatMap(({ screenId, mode }) => [screenId, mode && (modes[mode]?.tabId ?? mode)]),
  ];
  expect(used.filter((id) => id && !offered.includes(id))).toEqual([]);
});
