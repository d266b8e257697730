// Brings a fresh clone to where the other commands can run. Uses nothing but Node.js itself.
import { execFileSync, spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const root = new URL('..', import.meta.url).pathname;
const at = (...parts) => join(root, ...parts);
const run = (command, args) =>
  spawnSync(command, args, { cwd: root, stdio: 'inherit', shell: process.platform === 'win32' }).status === 0;
const stop = (sentence) => {
  console.error(sentence);
  process.exit(1);
};

function install() {
  const lock = createHash('sha256')
    .update(readFileSync(at('package-lock.json')))
    .digest('hex');
  const mark = at('node_modules', '.installed-lock');
  if (existsSync(mark) && readFileSync(mark, 'utf8') === lock) return;
  console.log('Installing packages …');
  if (!run('npm', ['ci', '--no-audit', '--no-fund']))
    stop('The packages could not be installed: check the network and run this again.');
  writeFileSync(mark, lock);
}

function onPath() {
  for (const name of ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome']) {
    for (const folder of (process.env.PATH ?? '').split(delimiter)) {
      if (folder && existsSync(join(folder, name))) return join(folder, name);
    }
  }
}

/** What Playwright installed for itself, if it did. */
function playwrightBrowser() {
  const script = "import('playwright-core').then((p) => console.log(p.chromium.executablePath()))";
  try {
    const path = execFileSync(process.execPath, ['-e', script], { cwd: root, encoding: 'utf8' }).trim();
    return existsSync(path) ? path : undefined;
  } catch {
    return undefined;
  }
}

function installFromDebian() {
  if (process.getuid?.() !== 0 || !existsSync('/usr/bin/apt-get')) return undefined;
  run('apt-get', ['update', '-qq']);
  run('apt-get', ['install', '-y', '-qq', 'chromium']);
  return onPath();
}

function findBrowser() {
  const chosen = process.env.CHROMIUM_PATH;
  if (chosen) return existsSync(chosen) ? chosen : stop(`CHROMIUM_PATH names no file: ${chosen}`);
  const found = onPath() ?? playwrightBrowser();
  if (found) return found;
  console.log('Installing a browser for the tests …');
  run('npx', ['playwright', 'install', 'chromium']);
  return (
    playwrightBrowser() ??
    installFromDebian() ??
    stop('The tests need a browser: install Chromium or Chrome, or name one in CHROMIUM_PATH.')
  );
}

install();
if (process.argv.includes('--browser')) {
  mkdirSync(at('.cache'), { recursive: true });
  writeFileSync(at('.cache', 'browser'), findBrowser());
}
