import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { join } from 'node:path';

/** The built page of the editor, with its assets. */
export const editorDir = join(
  createRequire(import.meta.url).resolve('@vop/local-server/package.json'),
  '../dist/editor',
);

/** For the page of an app that opens with the editor: its files are fetched together with its page, not after it. */
export async function linksToEditor(): Promise<string> {
  const page = await readFile(join(editorDir, 'index.html'), 'utf8');
  return Array.from(
    page.matchAll(/(?:src|href)="(\/.+?\.(js|css))"/g),
    ([, address, type]) =>
      `<link rel="preload" as="${type === 'js' ? 'script' : 'style'}" crossorigin href="${address}">`,
  ).join('\n');
}
