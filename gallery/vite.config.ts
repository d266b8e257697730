import { fileURLToPath } from 'node:url';
import { defineConfig, mergeConfig, type Plugin } from 'vite';
import { nativeConfig } from '../build/vite.ts';

const at = (path: string) => fileURLToPath(new URL(path, import.meta.url));

/**
 * Adds the Noto fonts to the app's font, which lacks the characters of some languages. Otherwise, machines without
 * such fonts would show boxes, which have other widths than the text.
 */
const notoFonts: Plugin = {
  name: 'noto-fonts',
  enforce: 'pre',
  transform: (code, id) =>
    /noto-sans[\w-]*\/index\.css/.test(id)
      ? code
          .replace(/(?<=font-family: )[^;]+/g, '"Manrope Variable"')
          // Font files only complement each other if they declare the same weights.
          .replace(/(?<=font-weight: )[^;]+/g, '200 800')
      : undefined,
};

export default defineConfig(
  mergeConfig(nativeConfig, {
    root: at('.'),
    plugins: [notoFonts],
    appType: 'mpa',
    server: { port: 4400, host: '127.0.0.1' },
    build: { outDir: 'dist-test', rolldownOptions: { input: [at('index.html'), at('phone.html')] } },
  }),
);
