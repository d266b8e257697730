// Builds what has changed since the last build: `node scripts/build.mjs [mode]`.
import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = fileURLToPath(new URL('..', import.meta.url));
const skipped = /^(node_modules|dist.*|\..*|gallery|test-results)$|\.(test|example|e2e)\.tsx?$/;

function hashFolder(hash, folder) {
  for (const entry of readdirSync(folder, { withFileTypes: true }).sort((a, b) => (a.name < b.name ? -1 : 1))) {
    if (skipped.test(entry.name)) continue;
    const path = join(folder, entry.name);
    if (entry.isDirectory()) hashFolder(hash, path);
    else if (entry.isFile()) {
      const { mtimeMs, size } = statSync(path);
      hash.update(`${path} ${mtimeMs} ${size}\n`);
    }
  }
  return hash;
}

export const vite = (config, ...args) =>
  new Promise((resolve, reject) => {
    const command = join(root, 'node_modules', 'vite', 'bin', 'vite.js');
    const child = spawn(process.execPath, [command, 'build', '--logLevel', 'warn', '--config', config, ...args], {
      cwd: root,
      stdio: 'inherit',
    });
    child.on('exit', (code) => (code === 0 ? resolve() : reject(new Error(`The build of ${config} failed`))));
  });

/** What a few roads alone go through. */
const forRoads = () => [
  vite('app/vite.config.ts', '--mode', 'production', '--outDir', 'dist-production'),
  vite('app/e2e/testApp/vite.config.ts', '--mode', 'test'),
  vite('app/e2e/commonsApp/vite.config.ts', '--mode', 'test'),
  vite('app/e2e/queuePage/vite.config.ts', '--mode', 'test'),
  vite('app/e2e/languages/vite.config.ts'),
];

/** The app for this mode, and the local server that serves it, with its logo editor. */
export async function build(mode = 'production') {
  const state = hashFolder(createHash('sha256'), root).digest('hex');
  const mark = join(root, '.cache', `built-${mode}`);
  try {
    if (readFileSync(mark, 'utf8') === state) return;
  } catch {}
  console.log('Building …');
  await Promise.all([
    vite('app/vite.config.ts', '--mode', mode),
    vite('app/drawing.config.ts', '--mode', mode),
    vite('local-server/vite.config.ts'),
    vite('local-server/editor/vite.config.ts'),
    ...(mode === 'test' ? forRoads() : []),
  ]);
  mkdirSync(join(root, '.cache'), { recursive: true });
  writeFileSync(mark, state);
}

if (process.argv[1] === fileURLToPath(import.meta.url)) await build(process.argv[2]);
