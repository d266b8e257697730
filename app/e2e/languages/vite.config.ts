import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vite';

/** Builds the checks as a script that runs in any page. */
export default defineConfig({
  root: fileURLToPath(new URL('.', import.meta.url)),
  build: {
    outDir: '../../dist-checks',
    emptyOutDir: true,
    lib: { entry: 'screenFaults.ts', formats: ['iife'], name: 'screenFaults', fileName: () => 'screenFaults.js' },
  },
});
