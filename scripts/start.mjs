import { build } from './build.mjs';

// npm hands a plain `kill` to the shell between them, and that ends without a word to this process.
const shell = process.ppid;
if (process.env.npm_lifecycle_event === 'start')
  setInterval(() => process.ppid === shell || process.exit(), 500).unref();

await build();
await import('../local-server/dist/server/main.js');
