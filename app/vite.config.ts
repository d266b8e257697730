import { fileURLToPath } from 'node:url';
import react from '@vitejs/plugin-react';
import { defineConfig, mergeConfig } from 'vite';
import { services } from '../build/services.ts';
import { compileAhead } from '../build/start/compileAhead.ts';
import { paintFirst } from '../build/start/paintFirst.ts';
import { retryImports } from '../build/start/retryImports.ts';
import { nativeConfig } from '../build/vite.ts';

/** Two files for the start, which the browser compiles in parallel. */
const start = [
  { name: 'libraries', test: /node_modules/, tags: ['$initial' as const] },
  { name: 'start', tags: ['$initial' as const] },
];

/** One file for all of a locale's tables that the start needs. */
const texts = {
  debugName: 'texts',
  test: /^(?!.*\/modules\/login\/).*\/strings\/[a-z]{2}\.ts$/,
  name: (file: string) => file.slice(-5, -3),
};

/**
 * One file for what most screens share, and one for what the sign-in's screens share. Many small files would take longer,
 * because browsers only load six at once.
 */
const shared = [
  { name: 'screens', test: /asVopScreen|WebView/, minShareCount: 2 },
  { name: 'signIn', test: /\/modules\/(auth|sign-in-kit)\//, minShareCount: 2 },
];

export default defineConfig(({ command, mode }) =>
  mergeConfig(nativeConfig, {
    root: fileURLToPath(new URL('.', import.meta.url)),
    appType: 'mpa',
    plugins: command === 'serve' ? [react(), services()] : [paintFirst, retryImports, compileAhead],
    server: { port: 4300, host: '127.0.0.1' },
    build: {
      outDir: mode === 'production' ? 'dist' : `dist-${mode}`,
      emptyOutDir: true,
      manifest: 'files.json',
      rolldownOptions: { output: { codeSplitting: { groups: [...start, texts, ...shared] } } },
    },
  }),
);
