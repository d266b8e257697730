import { fileURLToPath } from 'node:url';
import { defineConfig, mergeConfig } from 'vite';
import { nativeConfig } from '../build/vite.ts';

/** The app once more, for the server: it draws the first screen before the browser has any code. */
export default defineConfig(({ mode }) =>
  mergeConfig(nativeConfig, {
    root: fileURLToPath(new URL('.', import.meta.url)),
    // Otherwise styles get other names than in the page.
    define: { 'process.env.NODE_ENV': '"production"' },
    ssr: { noExternal: true },
    build: {
      ssr: 'draw.ts',
      outDir: mode === 'production' ? 'dist-drawing' : `dist-${mode}-drawing`,
      emptyOutDir: true,
      target: 'node20',
      chunkSizeWarningLimit: 10_000,
      // The texts of all languages at once: each thread reads one file.
      rolldownOptions: { output: { codeSplitting: false } },
    },
  }),
);
