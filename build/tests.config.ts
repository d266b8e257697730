import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { defineConfig, mergeConfig } from 'vite';
import { nativeConfig, root } from './vite.ts';

/** Other builds replace their output meanwhile, so nobody may look in there. */
const generated = /^(node_modules|dist.*|\..*)$/;

const findTests = (folder: string): string[] =>
  readdirSync(join(root, folder), { withFileTypes: true }).flatMap((entry) => {
    const path = join(folder, entry.name);
    if (entry.isDirectory()) return generated.test(entry.name) ? [] : findTests(path);
    return /\.test\.tsx?$/.test(entry.name) ? [path] : [];
  });

const files = findTests('');

const componentTests = files.filter((file) => /\.test\.tsx$|\.browser\.test\.ts$/.test(file));
/** Those called "unbundled" load their modules anew, or files by where they lie themselves. */
const logicTests = files.filter((file) => !componentTests.includes(file) && !file.endsWith('.unbundled.test.ts'));

/**
 * All tests with what they import, in few files, for each mode those of its name. Otherwise each test file has its
 * thousand modules brought and compiled one by one.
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
    // These look for files beside them.
    ssr: { noExternal: true, external: ['harfbuzzjs', '@resvg/resvg-js'] },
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
          // Several pictures may have the same name. Pages find each other by theirs.
          assetFileNames: ({ names }: { names: string[] }) =>
            `assets/${names[0]?.endsWith('.html') ? '' : '[hash]/'}[name][extname]`,
        },
      },
    },
  });
});
