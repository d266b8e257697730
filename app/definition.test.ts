import { expect, test } from 'vitest';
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
  expect(declared).not.toEqual([]);
  expect(declared.filter((declaredId) => !offers.some(({ id }) => id === declaredId))).toEqual([]);
});
