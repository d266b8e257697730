import { fileURLToPath } from 'node:url';
import { defineConfig, mergeConfig } from 'vite';
import { nativeConfig } from '../build/vite.ts';

/** Builds the app for the server, which prerenders its first screens. */
export default defineConfig(({ mode }) =>
  mergeConfig(nativeConfig, {
    root: fileURLToPath(new URL('.', import.meta.url)),
    // Must match the page's build, otherwise style names differ.
    define: { 'process.env.NODE_ENV': '"production"' },
    ssr: { noExternal: true },
    build: {
      ssr: 'prerender.ts',
      outDir: mode === 'production' ? 'dist-prerender' : `dist-${mode}-prerender`,
      emptyOutDir: true,
      target: 'node20',
      chunkSizeWarningLimit: 10_000,
      // A single file with the texts of all languages, because each thread loads one file.
      rolldownOptions: { output: { codeSplitting: false } },
    },
  }),
);
