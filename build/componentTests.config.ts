import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { defineConfig, mergeConfig } from 'vite';
import { nativeConfig, root } from './vite.ts';

const { workspaces } = JSON.parse(readFileSync(join(root, 'package.json'), 'utf8')) as { workspaces: string[] };

const tests = workspaces
  .flatMap((folder) => readdirSync(join(root, folder), { recursive: true }).map((file) => join(folder, String(file))))
  .filter((file) => /(\.test\.tsx|\.browser\.test\.ts)$/.test(file) && !/node_modules|dist/.test(file));

/** All component tests with what they import, in few files. Otherwise the browser fetches a thousand for each test. */
export default defineConfig(
  mergeConfig(nativeConfig, {
    root,
    // Under "test", react-native-web turns animations into jumps and drops their callbacks.
    define: { 'process.env.NODE_ENV': '"development"' },
    base: '/.cache/component-tests/',
    build: {
      outDir: '.cache/component-tests',
      emptyOutDir: true,
      minify: false,
      sourcemap: true,
      modulePreload: false,
      chunkSizeWarningLimit: 10_000,
      rolldownOptions: {
        input: Object.fromEntries(tests.map((file) => [file.replace(/\.tsx?$/, ''), file])),
        external: /^vitest(\/|$)/,
        output: { entryFileNames: '[name].js', assetFileNames: 'assets/[name][extname]' },
      },
    },
  }),
);
