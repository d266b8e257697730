// Brings a fresh clone to where the other commands can run. Uses nothing but Node.js itself.
import { execFileSync, spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = fileURLToPath(new URL('..', import.meta.url));
const at = (...parts) => join(root, ...parts);
const isWindows = process.platform === 'win32';
const run = (command, args) => spawnSync(command, args, { cwd: root, stdio: 'inherit', shell: isWindows }).status === 0;
const stop = (sentence) => {
  console.error(sentence);
  process.exit(1);
};

/** The lock file for the time of an installation. npm prefers it to the other one, and would write later changes there. */
const withAddresses = at('npm-shrinkwrap.json');

function install() {
  // One that was killed has left it behind.
  rmSync(withAddresses, { force: true });
  const lock = createHash('sha256')
    .update(readFileSync(at('package-lock.json')))
    .digest('hex');
  const mark = at('node_modules', '.installed-lock');
  if (existsSync(mark) && readFileSync(mark, 'utf8') === lock) return;
  console.log('Installing packages …');
  if (!installFromAddresses() && !installPackages())
    stop('The packages could not be installed: check the network and run this again.');
  writeFileSync(mark, lock);
}

/**
 * The `overrides` in package.json keep two things out: a second React beside the pinned one, and two hundred packages with
 * which react-native builds for phones, since only its types are used here.
 */
const installPackages = () => run('npm', ['ci', '--no-audit', '--no-fund']);

/**
 * The lock file tells no addresses, since each registry has its own. Without them npm asks for the description of every
 * package first, and that takes as long as the packages do. So they are written down for the time of the installation,
 * where npm looks before it reads the lock file. A registry with other addresses leaves it to the slow way.
 */
function installFromAddresses() {
  const lock = JSON.parse(readFileSync(at('package-lock.json'), 'utf8'));
  const setting = execFileSync('npm', ['config', 'get', 'registry'], { cwd: root, encoding: 'utf8', shell: isWindows });
  const registry = setting.trim().replace(/\/?$/, '/');
  for (const [path, item] of Object.entries(lock.packages)) {
    const [, installedAs] = /.*node_modules\/(.+)$/.exec(path) ?? [];
    if (!installedAs || item.link) continue;
    const name = item.name ?? installedAs;
    item.resolved = new URL(`${name}/-/${name.replace(/.*\//, '')}-${item.version}.tgz`, registry).href;
  }
  // Ctrl+C ends npm. Unheard, it would end this script, too, and leave the file behind.
  process.once('SIGINT', () => {});
  try {
    writeFileSync(withAddresses, JSON.stringify(lock));
    return installPackages();
  } finally {
    rmSync(withAddresses);
  }
}

/** It has no windows to draw, and runs the tests in three quarters of the time. */
const headlessBrowsers = ['chromium-headless-shell', 'chrome-headless-shell'];
const browsers = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

function onPath(names) {
  for (const name of names) {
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
  if (process.getuid?.() !== 0 || !existsSync('/usr/bin/apt-get')) return;
  console.log('Installing a browser for the tests …');
  // The lists of packages may be missing or old. Without a network, they and the browser stay as they are.
  run('apt-get', ['update', '-qq']);
  run('apt-get', ['install', '-y', '-qq', '--no-remove', headlessBrowsers[0]]);
}

function findBrowser() {
  installFromDebian();
  const found = onPath([...headlessBrowsers, ...browsers]) ?? playwrightBrowser();
  if (found) return found;
  console.log('Installing a browser for the tests …');
  run('npx', ['playwright', 'install', 'chromium']);
  return (
    playwrightBrowser() ?? stop('The tests need a browser: install Chromium or Chrome, or name one in CHROMIUM_PATH.')
  );
}

/** Looks for a browser once, and again when it has gone. */
function prepareBrowser() {
  const chosen = process.env.CHROMIUM_PATH;
  if (chosen) return existsSync(chosen) || stop(`CHROMIUM_PATH names no file: ${chosen}`);
  const mark = at('.cache', 'browser');
  if (existsSync(mark) && existsSync(readFileSync(mark, 'utf8'))) return;
  mkdirSync(at('.cache'), { recursive: true });
  writeFileSync(mark, findBrowser());
}

install();
if (process.argv.includes('--browser')) prepareBrowser();
