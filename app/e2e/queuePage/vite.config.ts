/*
 * Builds the queue's test page with the shared native settings into a folder of its own.
 */
import { fileURLToPath } from 'node:url';
import { defineConfig, mergeConfig } from 'vite';
import { nativeConfig } from '../../../build/vite.ts';

export default defineConfig(
  mergeConfig(nativeConfig, {
    root: fileURLToPath(new URL('.', import.meta.url)),
    build: { outDir: '../../dist-queue', emptyOutDir: true },
  }),
);
