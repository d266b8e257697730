// All tests, built first: logic and components side by side, then the roads through the app.
// `npm test -- NAME` runs the logic and component tests whose file names hold NAME.
import { spawn } from 'node:child_process';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { build, vite } from './build.mjs';

const root = fileURLToPath(new URL('..', import.meta.url));
const filters = process.argv.slice(2);

const run = (command, ...args) =>
  new Promise((resolve) => {
    const child = spawn(process.execPath, [join(root, 'node_modules', command), ...args], {
      cwd: root,
      stdio: 'inherit',
    });
    child.on('exit', (code) => resolve(code === 0));
  });

if (filters.length > 0) process.exit((await run('vitest/vitest.mjs', 'run', ...filters)) ? 0 : 1);
await Promise.all([
  build('test'),
  vite('build/tests.config.ts', '--mode', 'component-tests'),
  vite('build/tests.config.ts', '--mode', 'logic-tests'),
]);
process.env.BUILT_TESTS = 'yes';
// Not side by side: more browsers than processors take longer for the same.
const unit = await run('vitest/vitest.mjs', 'run');
const roads = await run('@playwright/test/cli.js', 'test', '--config', 'app/playwright.config.ts');
process.exit(unit && roads ? 0 : 1);
