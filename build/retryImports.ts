import { join } from 'node:path';
import type { Plugin } from 'vite';
import { root } from './vite.ts';

const isTable = /\/[a-z]{2}-[^/]+$/;

/**
 * Lets an `import()` that has failed succeed later. Most browsers keep a module that they failed to get, and never ask for
 * it again. So its files are fetched first, and only when all are there is the module asked for.
 */
export const retryImports: Plugin = {
  name: 'retry-imports',
  apply: 'build',
  enforce: 'pre',
  config: () => ({
    build: {
      modulePreload: {
        polyfill: false,
        // Vite leaves out a module that needs no other. A language's texts need none but those of the start.
        resolveDependencies: (file, others) => (others.length === 0 || isTable.test(file) ? [file] : others),
      },
    },
  }),
  // In the place of what Vite puts around each import, with the files that it names.
  load: (id) =>
    id === '\0vite/preload-helper.js'
      ? `export { importWhole as __vitePreload } from ${JSON.stringify(join(root, 'build/importWhole.ts'))};`
      : undefined,
};
