// Prepares a fresh clone for the other commands. It can't import packages, because it installs them.
import { execFileSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { endWithNpm, root, run as runCommand } from './processes.mjs';

const at = (...parts) => join(root, ...parts);
const isWindows = process.platform === 'win32';
const stop = (sentence) => {
  console.error(sentence);
  process.exit(1);
};

let isInterrupted = false;
// On Ctrl+C, waits for the running command, so that npm can clean up.
process.on('SIGINT', () => {
  isInterrupted = true;
});

async function run(command, args) {
  const hasSucceeded = await runCommand(command, args, { shell: isWindows });
  return isInterrupted ? stop('Interrupted.') : hasSucceeded;
}

/**
 * A temporary lock file, which npm prefers to package-lock.json. It must not stay, or npm would write later changes to
 * it.
 */
const temporaryLock = at('npm-shrinkwrap.json');
const removeTemporaryLock = () => rmSync(temporaryLock, { force: true });
process.on('exit', removeTemporaryLock);

async function install() {
  // Left over from an installation that was killed.
  removeTemporaryLock();
  const lock = createHash('sha256')
    .update(readFileSync(at('package-lock.json')))
    .digest('hex');
  const mark = at('node_modules', '.installed-lock');
  if (existsSync(mark) && readFileSync(mark, 'utf8') === lock) return;
  console.log('Installing packages …');
  if (!(await installWithUrls()) && !(await installPackages()))
    stop('The packages could not be installed: check the network and run this again.');
  writeFileSync(mark, lock);
}

/**
 * The `overrides` in package.json prevent a second version of React, and two hundred packages that react-native only
 * needs for building phone apps. This project only uses its types.
 */
const installPackages = () => run('npm', ['ci', '--no-audit', '--no-fund']);

/**
 * The lock file has no download URLs, because they depend on the registry. Without them, npm first requests the
 * metadata of every package, which takes as long as the packages themselves. So this adds the URLs temporarily. If the
 * registry uses other URLs, the installation falls back to the slow way.
 */
async function installWithUrls() {
  const lock = JSON.parse(readFileSync(at('package-lock.json'), 'utf8'));
  const setting = execFileSync('npm', ['config', 'get', 'registry'], { cwd: root, encoding: 'utf8', shell: isWindows });
  const registry = setting.trim().replace(/\/?$/, '/');
  for (const [path, item] of Object.entries(lock.packages)) {
    const [, installedAs] = /.*node_modules\/(.+)$/.exec(path) ?? [];
    if (!installedAs || item.link) continue;
    const name = item.name ?? installedAs;
    item.resolved = new URL(`${name}/-/${name.replace(/.*\//, '')}-${item.version}.tgz`, registry).href;
  }
  writeFileSync(temporaryLock, JSON.stringify(lock));
  const isInstalled = await installPackages();
  removeTemporaryLock();
  return isInstalled;
}

/** These don't render windows, which makes the tests a quarter faster. */
const headlessBrowsers = ['chromium-headless-shell', 'chrome-headless-shell'];
const browsers = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

function onPath(names) {
  for (const name of names) {
    for (const folder of (process.env.PATH ?? '').split(delimiter)) {
      if (folder && existsSync(join(folder, name))) return join(folder, name);
    }
  }
}

/** The browser that Playwright has installed, if any. */
function playwrightBrowser() {
  const script = "import('playwright-core').then((p) => console.log(p.chromium.executablePath()))";
  try {
    const path = execFileSync(process.execPath, ['-e', script], { cwd: root, encoding: 'utf8' }).trim();
    return existsSync(path) ? path : undefined;
  } catch {
    return undefined;
  }
}

async function installFromDebian() {
  if (process.getuid?.() !== 0 || !existsSync('/usr/bin/apt-get')) return;
  console.log('Installing a browser for the tests …');
  // The package lists may be missing or outdated. Without a network, both commands have no effect.
  await run('apt-get', ['update', '-qq']);
  await run('apt-get', ['install', '-y', '-qq', '--no-remove', headlessBrowsers[0]]);
}

async function findBrowser() {
  await installFromDebian();
  const found = onPath([...headlessBrowsers, ...browsers]) ?? playwrightBrowser();
  if (found) return found;
  console.log('Installing a browser for the tests …');
  await run('npx', ['playwright', 'install', 'chromium']);
  return (
    playwrightBrowser() ?? stop('The tests need a browser: install Chromium or Chrome, or name one in CHROMIUM_PATH.')
  );
}

/** Searches for a browser once, and again if it has been removed. */
async function prepareBrowser() {
  const chosen = process.env.CHROMIUM_PATH;
  if (chosen) return existsSync(chosen) || stop(`CHROMIUM_PATH is not a file: ${chosen}`);
  const mark = at('.cache', 'browser');
  if (existsSync(mark) && existsSync(readFileSync(mark, 'utf8'))) return;
  mkdirSync(at('.cache'), { recursive: true });
  writeFileSync(mark, await findBrowser());
}

endWithNpm();
await install();
if (process.argv.includes('--browser')) await prepareBrowser();
