import { fileURLToPath } from 'node:url';
import { defineConfig, mergeConfig, type Plugin } from 'vite';
import { compileAhead } from '../build/compileAhead.ts';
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

/**
 * Lets the browser draw what the page brings along before it runs the app, and without waiting for a file of styles: the
 * first screen, or a page within it that takes a first answer by itself. A hidden page draws nothing.
 */
const paintFirst: Plugin = {
  name: 'paint-first',
  transformIndexHtml: {
    order: 'post',
    handler(html, { bundle = {} }) {
      const inlineStyles = (_link: string, file: string) =>
        `<style>${(bundle[file] as { source: string }).source}</style>`;
      return html
        .replace(/<link rel="stylesheet" crossorigin href="\/(.+)">/, inlineStyles)
        .replaceAll('rel="modulepreload"', 'data-rel="modulepreload"')
        .replace(/<script type="module" crossorigin src="(.+)"><\/script>(.*)(?=<\/body>)/s, (_script, entry, rest) =>
          [
            `<link data-rel="modulepreload" crossorigin href="${entry}">${rest.trimEnd()}`,
            '    <script>',
            '      const start = () => setTimeout(() => {',
            '        for (const link of document.querySelectorAll("[data-rel]")) link.rel = link.dataset.rel;',
            `        import('${entry}');`,
            '      });',
            '      const frame = document.querySelector("#first-screen:not([hidden]) iframe");',
            // Elsewhere a frame loads anew when it moves to its place in the app.
            '      if (frame && !frame.moveBefore) frame.remove();',
            '      const isSeen = () => !frame?.isConnected || frame.dataset.loaded || performance.now() > 3000;',
            '      const look = () => (isSeen() ? start() : requestAnimationFrame(look));',
            '      document.hidden ? start() : requestAnimationFrame(look);',
            '    </script>\n  ',
          ].join('\n'),
        );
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
    plugins: command === 'serve' ? [services()] : [preloadTypeface, paintFirst, compileAhead],
    server: { port: 4300, host: '127.0.0.1' },
    build: {
      outDir: mode === 'production' ? 'dist' : `dist-${mode}`,
      emptyOutDir: true,
      manifest: 'files.json',
      // `npm run bench` shows the size of the start.
      chunkSizeWarningLimit: 700,
      // Every browser that runs the app knows the links with which scripts are fetched ahead.
      modulePreload: { polyfill: false },
      rolldownOptions: { output: { codeSplitting: { groups: [...start, texts] } } },
    },
  }),
);
