/*
 * Builds what is outdated, then runs the local server in this process.
 */
import { build } from './build.mjs';
import { endWithNpm } from './processes.mjs';

endWithNpm();
await build();
await import('../local-server/dist/server/main.js');
