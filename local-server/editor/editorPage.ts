import { existsSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import type { Context } from 'hono';
import { browserLanguage } from '../services/language.ts';
import { editorPath } from './steps.ts';

/** The folder of the built editor page. */
export const editorDir = join(
  createRequire(import.meta.url).resolve('@vop/local-server/package.json'),
  '../dist/editor',
);

/** Returns the HTML file to send. For a new logo, it includes the first question in the browser's language. */
export function editorPage(c: Context): string {
  const fileOf = (name: string) => join(editorDir, `${name}.html`);
  const isNew = c.req.path.replace(/\/$/, '') === editorPath && !c.req.query('companyName') && !c.req.query('instance');
  const withQuestion = isNew && [browserLanguage(c), 'en'].map(fileOf).find(existsSync);
  return withQuestion || fileOf('index');
}

/** Preload links for the app's page, so that the editor's files load together with it. */
export async function linksToEditor(): Promise<string> {
  const page = await readFile(join(editorDir, 'index.html'), 'utf8');
  return Array.from(
    page.matchAll(/href="(\/.+?\.(js|woff2))"/g),
    ([, url, type]) => `<link rel="preload" as="${type === 'js' ? 'script' : 'font'}" crossorigin href="${url}">`,
  ).join('\n');
}
