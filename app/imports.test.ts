/*
 * Searches the packages' source text for relative imports that lead into another package.
 */
import { posix } from 'node:path';
import { expect, test } from 'vitest';

const sources = import.meta.glob<string>(
  ['../*/**/*.{ts,tsx}', '!../{build,gallery}/**', '!**/e2e/**', '!**/*.{config,example,test}.*'],
  { eager: true, query: '?raw', import: 'default' },
);
/** Undefined for the app's own files, whose paths start with "./". */
const packageOf = (file: string) => /^\.\.\/(modules\/)?[^/]+/.exec(file)?.[0];

test('packages import each other by name', () => {
  // In `../modules/a/x.ts`, the import `'../b/y.ts'` resolves to `../modules/b/y.ts`, another
  // package, and is listed; `'./z.ts'` is not.
  const pathsToOthers = Object.entries(sources).flatMap(([file, source]) =>
    [...source.matchAll(/(?:from |import |import\()'(\..+?)'/g)]
      .filter(([, path = '']) => packageOf(posix.join(file, '..', path)) !== packageOf(file))
      .map(([, path]) => `${file}: ${path}`),
  );
  expect(pathsToOthers).toEqual([]);
});
