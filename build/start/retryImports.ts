import { join } from 'node:path';
import type { Plugin } from 'vite';
import { root } from '../vite.ts';

const helper = join(root, 'build/start/downloadAndImport.ts');
const isTable = /\/[a-z]{2}-[^/]+$/;

/**
 * Makes it possible to retry a failed `import()`. Most browsers remember that a module failed to load and never request
 * it again, so this downloads all its files first and only then imports it.
 */
export const retryImports: Plugin = {
  name: 'retry-imports',
  apply: 'build',
  enforce: 'pre',
  config: () => ({
    build: {
      modulePreload: {
        polyfill: false,
        // Vite passes no files for a module without dependencies. Language tables only depend on files that are already
        // loaded.
        resolveDependencies: (file, files) => (files.length === 0 || isTable.test(file) ? [file] : files),
      },
    },
  }),
  // Replaces the helper that Vite wraps around each `import()`. It gets the same list of files.
  load: (id) =>
    id === '\0vite/preload-helper.js'
      ? `export { downloadAndImport as __vitePreload } from ${JSON.stringify(helper)};`
      : undefined,
};
