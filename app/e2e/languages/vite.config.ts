import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vite';

const path = (name: string) => fileURLToPath(new URL(name, import.meta.url));

/** The checks as a script that runs in any page. */
export default defineConfig({
  root: path('.'),
  build: {
    outDir: '../../dist-checks',
    emptyOutDir: true,
    lib: { entry: 'screenFaults.ts', formats: ['iife'], name: 'screenFaults', fileName: () => 'screenFaults.js' },
  },
});
