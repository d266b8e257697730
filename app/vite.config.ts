import { fileURLToPath } from 'node:url';
import { defineConfig, mergeConfig, type Plugin } from 'vite';
import { services } from '../build/services.ts';
import { nativeConfig } from '../build/vite.ts';

/** Else the browser asks for it only when the first text is drawn. */
const preloadTypeface: Plugin = {
  name: 'preload-typeface',
  transformIndexHtml: (_html, { bundle = {} }) =>
    Object.keys(bundle)
      .filter((file) => file.includes('manrope-latin-wght'))
      .map((file) => ({
        tag: 'link',
        attrs: { rel: 'preload', as: 'font', type: 'font/woff2', crossorigin: true, href: `/${file}` },
      })),
};

/** In two files, which the browser parses side by side. */
const start = [
  { name: 'libraries', test: /node_modules/, tags: ['$initial' as const] },
  { name: 'start', tags: ['$initial' as const] },
];

/** All packages' tables of a locale are fetched together. */
const texts = {
  debugName: 'texts',
  test: /(ui-lib|engine|modules)\/.*\/strings\/[a-z]+\.ts$/,
  name: (file: string) => (file.endsWith('index.ts') ? null : file.slice(-5, -3)),
};

export default defineConfig(({ command, mode }) =>
  mergeConfig(nativeConfig, {
    root: fileURLToPath(new URL('.', import.meta.url)),
    appType: 'mpa',
    plugins: [command === 'serve' ? services() : preloadTypeface],
    server: { port: 4300, host: '127.0.0.1' },
    build: {
      outDir: mode === 'production' ? 'dist' : `dist-${mode}`,
      emptyOutDir: true,
      // `npm run bench` watches the size of the start.
      chunkSizeWarningLimit: 700,
      rolldownOptions: { output: { codeSplitting: { groups: [...start, texts] } } },
    },
  }),
);
