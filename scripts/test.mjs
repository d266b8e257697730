// Runs all tests: first logic and components in parallel, then the end-to-end tests.
// `npm test -- NAME` runs the logic and component tests whose file names contain NAME.
import { join } from 'node:path';
import { build, vite } from './build.mjs';
import { root, run } from './processes.mjs';

const filters = process.argv.slice(2);

const runTests = (command, ...args) => run(process.execPath, [join(root, 'node_modules', command), ...args]);

if (filters.length > 0) process.exit((await runTests('vitest/vitest.mjs', 'run', ...filters)) ? 0 : 1);
await Promise.all([
  build('test'),
  vite('build/tests/vite.config.ts', '--mode', 'component-tests'),
  vite('build/tests/vite.config.ts', '--mode', 'logic-tests'),
]);
process.env.BUILT_TESTS = 'yes';
// One after the other, because more browsers than processors would make them slower.
const unit = await runTests('vitest/vitest.mjs', 'run');
const endToEnd = await runTests('@playwright/test/cli.js', 'test', '--config', 'app/playwright.config.ts');
process.exit(unit && endToEnd ? 0 : 1);
