import { fileURLToPath } from 'node:url';
import { defineConfig, mergeConfig } from 'vite';
import { compileAhead } from '../build/compileAhead.ts';
import { paintFirst } from '../build/paintFirst.ts';
import { services } from '../build/services.ts';
import { nativeConfig } from '../build/vite.ts';

/** The code of the start, in two files that the browser compiles side by side. */
const start = [
  { name: 'libraries', test: /node_modules/, tags: ['$initial' as const] },
  { name: 'start', tags: ['$initial' as const] },
];

/** All tables of a locale that the start needs are fetched together. */
const texts = {
  debugName: 'texts',
  test: /^(?!.*\/modules\/login\/).*\/strings\/[a-z]{2}\.ts$/,
  name: (file: string) => file.slice(-5, -3),
};

export default defineConfig(({ command, mode }) =>
  mergeConfig(nativeConfig, {
    root: fileURLToPath(new URL('.', import.meta.url)),
    appType: 'mpa',
    plugins: command === 'serve' ? [services()] : [paintFirst, compileAhead],
    server: { port: 4300, host: '127.0.0.1' },
    build: {
      outDir: mode === 'production' ? 'dist' : `dist-${mode}`,
      emptyOutDir: true,
      manifest: 'files.json',
      // `npm run bench` shows the size of the start.
      chunkSizeWarningLimit: 700,
      modulePreload: {
        // Every browser that runs the app knows the links with which scripts are fetched ahead.
        polyfill: false,
        // A language's texts need nothing that the start has not fetched, so its script need not name their files twice.
        resolveDependencies: (file: string, needed: string[]) => (/\/[a-z]{2}-[^/]+$/.test(file) ? [] : needed),
      },
      rolldownOptions: { output: { codeSplitting: { groups: [...start, texts] } } },
    },
  }),
);
