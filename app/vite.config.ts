import { fileURLToPath } from 'node:url';
import { defineConfig, mergeConfig } from 'vite';
import { compileAhead } from '../build/compileAhead.ts';
import { paintFirst } from '../build/paintFirst.ts';
import { retryImports } from '../build/retryImports.ts';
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
    plugins: command === 'serve' ? [services()] : [paintFirst, retryImports, compileAhead],
    server: { port: 4300, host: '127.0.0.1' },
    build: {
      outDir: mode === 'production' ? 'dist' : `dist-${mode}`,
      emptyOutDir: true,
      manifest: 'files.json',
      // `npm run bench` shows the size of the start.
      chunkSizeWarningLimit: 700,
      rolldownOptions: { output: { codeSplitting: { groups: [...start, texts] } } },
    },
  }),
);
