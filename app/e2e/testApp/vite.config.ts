/*
 * Builds the app from its usual folder, but an alias replaces its definition with the one beside
 * this config. The separate `dist-notes` folder keeps both builds apart.
 */
import { fileURLToPath } from 'node:url';
import { defineConfig, mergeConfig } from 'vite';
import { nativeConfig } from '../../../build/vite.ts';

const path = (name: string) => fileURLToPath(new URL(name, import.meta.url));

/** The app with a different definition. */
export default defineConfig(
  mergeConfig(nativeConfig, {
    root: path('../..'),
    resolve: { alias: [{ find: './definition.ts', replacement: path('definition.ts') }] },
    build: { outDir: 'dist-notes', chunkSizeWarningLimit: 1000 },
  }),
);
