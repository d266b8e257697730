import { build } from './build.mjs';

await build();
await import('../local-server/dist/server/main.js');
