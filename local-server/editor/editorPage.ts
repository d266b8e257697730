import { existsSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import type { Context } from 'hono';
import { html } from 'hono/html';
import { browserLanguage } from '../services/language.ts';
import type { Account, ServerState } from '../services/state.ts';
import { readToken } from '../services/tokens.ts';
import { findBusiness, logoUrl, type NewestLogo, newestLogo } from './savedLogos.ts';
import { editorPath } from './steps.ts';

/** The folder of the built editor page. */
export const editorDir = join(
  createRequire(import.meta.url).resolve('@vop/local-server/package.json'),
  '../dist/editor',
);

/** Returns the page's HTML. With a language, it includes the first question of a new logo. */
export type ReadEditorPage = (language?: string) => Promise<string>;

const readBuiltPage: ReadEditorPage = (language) => {
  const fileOf = (name: string) => join(editorDir, `${name}.html`);
  const withQuestion = language && [language, 'en'].map(fileOf).find(existsSync);
  return readFile(withQuestion || fileOf('index'), 'utf8');
};

/** What the page needs to know when it opens. */
export interface Opening extends NewestLogo {
  logoUrl: string;
  /** The color of the business. */
  color?: string;
}

/**
 * The page's HTML, with the saved logo. For a user's first logo without a business, it includes the first question in
 * the browser's language. Undefined if the token of the business is invalid, for example because it has expired.
 */
export async function editorPage(
  c: Context,
  state: ServerState,
  account: Account,
  readPage: ReadEditorPage = readBuiltPage,
): Promise<string | undefined> {
  const { companyName, instance } = c.req.query();
  const token = await readToken(state, 'instance', instance);
  const business = token && findBusiness(state, account, token.businessId);
  if (instance && !business) return undefined;
  const opening: Opening = {
    ...newestLogo(business ?? account),
    logoUrl: logoUrl(account, business),
    color: business?.record.primaryColor,
  };

  const isNew = c.req.path.replace(/\/$/, '') === editorPath && !companyName && !instance && !account.logo;
  const page = await readPage(isNew ? browserLanguage(c) : undefined);
  return page.replace('</head>', (end) => html`<meta name="opening" content="${JSON.stringify(opening)}" />` + end);
}

/** Preload links for the app's page, so that the editor's files load together with it. */
export async function linksToEditor(): Promise<string> {
  const page = await readFile(join(editorDir, 'index.html'), 'utf8');
  return Array.from(
    page.matchAll(/href="(\/.+?\.(js|woff2))"/g),
    ([, url, type]) => `<link rel="preload" as="${type === 'js' ? 'script' : 'font'}" crossorigin href="${url}">`,
  ).join('\n');
}
