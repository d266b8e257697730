import { fileURLToPath } from 'node:url';
import { defineConfig, mergeConfig, type Plugin } from 'vite';
import { services } from '../build/services.ts';
import { nativeConfig } from '../build/vite.ts';

/** Without this the browser asks for the typeface only when it draws the first text. */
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

/** Lets the browser compile a whole script while it arrives, in place of each function when it is first called. */
const compileAhead: Plugin = {
  name: 'compile-ahead',
  generateBundle: {
    order: 'post',
    handler(_options, bundle) {
      for (const file of Object.values(bundle)) {
        if (file.type === 'chunk') file.code = `//# allFunctionsCalledOnLoad\n${file.code}`;
      }
    },
  },
};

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
    plugins: command === 'serve' ? [services()] : [preloadTypeface, compileAhead],
    server: { port: 4300, host: '127.0.0.1' },
    build: {
      outDir: mode === 'production' ? 'dist' : `dist-${mode}`,
      emptyOutDir: true,
      // `npm run bench` shows the size of the start.
      chunkSizeWarningLimit: 700,
      // Every browser that runs the app knows the links with which scripts are fetched ahead.
      modulePreload: { polyfill: false },
      rolldownOptions: { output: { codeSplitting: { groups: [...start, texts] } } },
    },
  }),
);
