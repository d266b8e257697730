import { spawn } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

const running = new Set();
// Otherwise, these commands would continue, and write to the same folders as the next start.
process.on('exit', () => {
  for (const child of running) child.kill('SIGKILL');
});

/** Runs a command in the project's folder. Resolves with whether it succeeded. */
export const run = (command, args, options) =>
  new Promise((resolve) => {
    const child = spawn(command, args, { cwd: root, stdio: 'inherit', ...options });
    running.add(child);
    child.on('exit', (code) => {
      running.delete(child);
      resolve(code === 0);
    });
  });

/** The id of the parent process. If npm started this one through a shell, also npm's own id, but only on Linux. */
function parents() {
  const { ppid } = process;
  try {
    const [, npm] = /^\d+ \(\w*sh\) \w (\d+)/.exec(readFileSync(`/proc/${ppid}/stat`, 'utf8')) ?? [];
    return `${ppid} ${npm}`;
  } catch {
    return `${ppid}`;
  }
}

/** Ends this process and its children when npm is killed. */
export function endWithNpm() {
  const end = () => process.exit(1);
  process.once('SIGTERM', end);
  // npm may use a shell, which doesn't forward signals: it exits alone, or keeps running without npm.
  const before = parents();
  if (process.env.npm_lifecycle_event) setInterval(() => parents() === before || end(), 500).unref();
}
