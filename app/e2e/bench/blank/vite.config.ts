import { fileURLToPath } from 'node:url';
import { defineConfig, mergeConfig } from 'vite';
import { compileAhead } from '../../../../build/start/compileAhead.ts';
import { nativeConfig } from '../../../../build/vite.ts';

/** Uses the same settings as the app. */
export default defineConfig(
  mergeConfig(nativeConfig, {
    root: fileURLToPath(new URL('.', import.meta.url)),
    plugins: [compileAhead],
    build: { modulePreload: { polyfill: false }, outDir: '../../../dist-blank', emptyOutDir: true },
  }),
);
