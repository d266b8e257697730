import { spawn } from 'node:child_process';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

const running = new Set();
// Left alone, they would go on writing where the next start writes, too.
process.on('exit', () => {
  for (const child of running) child.kill('SIGKILL');
});

/** Runs a command in the project's folder, and tells whether it succeeded. */
export const run = (command, args, options) =>
  new Promise((resolve) => {
    const child = spawn(command, args, { cwd: root, stdio: 'inherit', ...options });
    running.add(child);
    child.on('exit', (code) => {
      running.delete(child);
      resolve(code === 0);
    });
  });

/** Ends this process, and what it runs, after a plain `kill` of npm. */
export function endWithNpm() {
  const end = () => process.exit(1);
  process.once('SIGTERM', end);
  // Most shells stand between npm and this process, and end without handing the signal on.
  const parent = process.ppid;
  if (process.env.npm_lifecycle_event) setInterval(() => process.ppid === parent || end(), 500).unref();
}
