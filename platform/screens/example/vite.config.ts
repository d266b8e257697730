/*
 * Serves this folder as a Vite root on local port 4410, on top of the shared native configuration.
 */
import { fileURLToPath } from 'node:url';
import { defineConfig, mergeConfig } from 'vite';
import { nativeConfig } from '../../../build/vite.ts';

export default defineConfig(
  mergeConfig(nativeConfig, {
    root: fileURLToPath(new URL('.', import.meta.url)),
    server: { port: 4410, host: '127.0.0.1' },
  }),
);
