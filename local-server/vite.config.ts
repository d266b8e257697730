/*
 * Bundles main.ts for Node 20 as server code, with paths resolved from this directory.
 */
import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vite';

export default defineConfig({
  root: fileURLToPath(new URL('.', import.meta.url)),
  build: { ssr: 'main.ts', target: 'node20', outDir: 'dist/server' },
});
