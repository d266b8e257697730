/*
 * Starts a server through npm, reads its address from the output, then kills npm and waits until
 * that address stops answering.
 */
import { spawn } from 'node:child_process';
import { createInterface } from 'node:readline';
import { expect, test } from 'vitest';
import { root } from '../build/vite.ts';

test('the development server ends when npm is killed', async () => {
  const npm = spawn('npm', ['run', 'gallery'], { cwd: root, env: { ...process.env, NO_COLOR: '1' } });
  const address = await new Promise<string>((resolve) => {
    createInterface(npm.stdout).on('line', (line) => {
      const [url] = /http:\S+/.exec(line) ?? [];
      if (url) resolve(url);
    });
  });
  // This signals npm alone, so the server has to notice by itself.
  npm.kill();
  const isServed = () =>
    fetch(address).then(
      () => true,
      () => false,
    );
  await expect.poll(isServed).toBe(false);
});
