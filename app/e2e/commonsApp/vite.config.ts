/*
 * Builds the test app with another definition, into a directory of its own.
 */
import { fileURLToPath } from 'node:url';
import { mergeConfig } from 'vite';
import testApp from '../testApp/vite.config.ts';

const replacement = fileURLToPath(new URL('definition.ts', import.meta.url));

/**
 * The alias doesn't match '../../definition.ts', so the replacement can still import the app's own
 * definition.
 */
export default mergeConfig(testApp, {
  resolve: { alias: [{ find: './definition.ts', replacement }] },
  build: { outDir: 'dist-commons' },
});
