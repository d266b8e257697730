import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { defineConfig, mergeConfig } from 'vite';
import { nativeConfig, root } from '../vite.ts';

/** Other builds rewrite these folders at the same time. */
const generated = /^(node_modules|dist.*|\..*)$/;

const findTests = (folder: string): string[] =>
  readdirSync(join(root, folder), { withFileTypes: true }).flatMap((entry) => {
    const path = join(folder, entry.name);
    if (entry.isDirectory()) return generated.test(entry.name) ? [] : findTests(path);
    return /\.test\.tsx?$/.test(entry.name) ? [path] : [];
  });

const files = findTests('');

const componentTests = files.filter((file) => /\.test\.tsx$|\.browser\.test\.ts$/.test(file));
/** Tests called "unbundled" reset modules or read files next to themselves, which a bundle can't do. */
const logicTests = files.filter((file) => !componentTests.includes(file) && !file.endsWith('.unbundled.test.ts'));

/**
 * Bundles all tests of one kind, named by the mode. Otherwise every test file loads and compiles its thousand modules
 * one by one.
 */
export default defineConfig(({ mode }) => {
  const areForNode = mode === 'logic-tests';
  const outDir = `.cache/${mode}`;
  const tests = areForNode ? logicTests : componentTests;
  return mergeConfig(nativeConfig, {
    root,
    // Under "test", react-native-web turns animations into jumps and drops their callbacks.
    define: areForNode ? {} : { 'process.env.NODE_ENV': '"development"' },
    base: `/${outDir}/`,
    // These packages read files from their own folders.
    ssr: { noExternal: true, external: ['harfbuzzjs', '@resvg/resvg-js', 'libsql'] },
    build: {
      ssr: areForNode,
      outDir,
      emptyOutDir: true,
      minify: false,
      sourcemap: true,
      modulePreload: false,
      chunkSizeWarningLimit: 10_000,
      rolldownOptions: {
        input: Object.fromEntries(tests.map((file) => [file.replace(/\.tsx?$/, ''), join(root, file)])),
        external: /^vitest(\/|$)/,
        output: {
          entryFileNames: '[name].js',
          // Pictures can share a name, so each gets a folder of its own. HTML pages link to each other by name.
          assetFileNames: ({ names }: { names: string[] }) =>
            `assets/${names[0]?.endsWith('.html') ? '' : '[hash]/'}[name][extname]`,
        },
      },
    },
  });
});
