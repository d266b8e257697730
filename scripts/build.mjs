// Builds the app, unless nothing has changed since the last build: `node scripts/build.mjs [mode]`.
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { root, run } from './processes.mjs';

/**
 * The first part matches whole names, such as `dist-test` or `.cache`, and the second matches
 * endings, such as `.test.ts`. Build output has to be left out, or writing it would change the
 * hash that it is compared with.
 */
const skipped = /^(node_modules|dist.*|\..*|test-results)$|\.(test|example|e2e)\.tsx?$/;

function hashFolder(hash, folder) {
  // The hash depends on the order of its input, so entries are sorted by name instead of relying
  // on the order in which the folder is read.
  for (const entry of readdirSync(folder, { withFileTypes: true }).sort((a, b) => (a.name < b.name ? -1 : 1))) {
    if (skipped.test(entry.name)) continue;
    const path = join(folder, entry.name);
    if (entry.isDirectory()) hashFolder(hash, path);
    else if (entry.isFile()) {
      const { mtimeMs, size } = statSync(path);
      // Contents aren't read, so saving a file without changes also leads to a new build.
      hash.update(`${path} ${mtimeMs} ${size}\n`);
    }
  }
  return hash;
}

export async function vite(config, ...args) {
  const command = join(root, 'node_modules', 'vite', 'bin', 'vite.js');
  // `run` resolves with false when the command fails, so only this error keeps `build` from
  // marking the folder as built.
  const isBuilt = await run(process.execPath, [command, 'build', '--logLevel', 'warn', '--config', config, ...args]);
  if (!isBuilt) throw new Error(`The build of ${config} failed`);
}

/** The folders that each mode builds, with Vite's arguments. */
const builds = {
  production: {
    'app/dist': ['app/vite.config.ts'],
    'app/dist-prerender': ['app/prerender.config.ts'],
    'local-server/dist/server': ['local-server/vite.config.ts'],
    'local-server/dist/editor': ['local-server/editor/vite.config.ts'],
  },
  test: {
    'app/dist-test': ['app/vite.config.ts', '--mode', 'test'],
    'app/dist-test-prerender': ['app/prerender.config.ts', '--mode', 'test'],
    'local-server/dist/server': ['local-server/vite.config.ts'],
    'local-server/dist/editor': ['local-server/editor/vite.config.ts'],
    // Only for a few end-to-end tests.
    'app/dist-production': ['app/vite.config.ts', '--outDir', 'dist-production'],
    'app/dist-notes': ['app/e2e/testApp/vite.config.ts', '--mode', 'test'],
    'app/dist-commons': ['app/e2e/commonsApp/vite.config.ts', '--mode', 'test'],
    'app/dist-queue': ['app/e2e/queuePage/vite.config.ts', '--mode', 'test'],
    'app/dist-checks': ['app/e2e/languages/vite.config.ts'],
  },
};

/** Builds the app for this mode, and the local server with its logo editor. */
export async function build(mode = 'production') {
  // Taken before the build starts. If a file is edited meanwhile, the marker holds the older
  // state, and the next call builds again.
  const state = hashFolder(createHash('sha256'), root).digest('hex');
  // Inside the folder, so that both are deleted together.
  const markerOf = (folder) => join(root, folder, 'built-from');
  const isBuilt = (folder) => existsSync(markerOf(folder)) && readFileSync(markerOf(folder), 'utf8') === state;
  // Compares each folder separately, so one outdated folder doesn't rebuild the others.
  const outdated = Object.entries(builds[mode]).filter(([folder]) => !isBuilt(folder));
  if (outdated.length === 0) return;
  console.log('Building …');
  await Promise.all(
    outdated.map(async ([folder, args]) => {
      await vite(...args);
      // Written last: a failed build leaves no marker with the new state, so the next call tries
      // again.
      writeFileSync(markerOf(folder), state);
    }),
  );
}

// Other scripts import `build` and `vite`, which must not start a build by itself.
if (process.argv[1] === fileURLToPath(import.meta.url)) await build(process.argv[2]);
