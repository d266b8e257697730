import { fileURLToPath } from 'node:url';
import { defineConfig, mergeConfig, type Plugin } from 'vite';
import { nativeConfig } from '../build/vite.ts';

const at = (path: string) => fileURLToPath(new URL(path, import.meta.url));

/**
 * Makes the Noto fonts a part of the app's typeface, which lacks the letters of some languages. The machine may lack
 * them, too, and every width would be that of an empty box.
 */
const moreLetters: Plugin = {
  name: 'more-letters',
  enforce: 'pre',
  transform: (code, id) =>
    /noto-sans[\w-]*\/index\.css/.test(id)
      ? code
          .replace(/(?<=font-family: )[^;]+/g, '"Manrope Variable"')
          // Faces complete each other only if they state the same weights.
          .replace(/(?<=font-weight: )[^;]+/g, '200 800')
      : undefined,
};

/** A new example file is in the gallery at once. Vite would watch only the folder of the gallery itself. */
const newExamples: Plugin = {
  name: 'new-examples',
  configureServer: ({ watcher }) => void watcher.add([at('../controls'), at('../ui-lib')]),
};

export default defineConfig(
  mergeConfig(nativeConfig, {
    root: at('.'),
    plugins: [moreLetters, newExamples],
    appType: 'mpa',
    server: { port: 4400, host: '127.0.0.1' },
    build: { outDir: 'dist-test', rolldownOptions: { input: [at('index.html'), at('phone.html')] } },
  }),
);
