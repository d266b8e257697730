import { getHosts } from '@vop/engine';
import type { Maybe } from './Maybe.ts';

const EDITOR_PATH = '/sigil/forge/esh';

/** Path below the editor's address to the page's name in the analytics, which know one of them misspelt. */
const SCREEN_NAMES: Record<string, string> = {
  '': 'companyNameScreen',
  '/industry': 'industryScreen',
  '/tags': 'tagsScreen',
  '/filter': 'logoComparisonScren',
  '/purpose': 'logoPurposeScreen',
  '/lumo-templates': 'chooseTemplateScreen',
  '/lumo-editor': 'logoEditorScreen',
  '/prepremium': 'prePremiumScreen',
  '/premium': 'premiumScreen',
};

const FILE_SUFFIXES = ['.jpg', '.png', '.tif', '.jpeg', '.zip'];

const editorAddress = () => getHosts().web + EDITOR_PATH;

export function appendUrlParams(url: string, params: Record<string, string>): string {
  const address = new URL(url);
  for (const [name, value] of Object.entries(params)) address.searchParams.append(name, value);
  return address.toString();
}

export const stripQuery = (url: string): string => url.split('?', 1)[0]!;

export function urlToScreenName(url: string): string | undefined {
  const path = editorPath(url);
  return path !== undefined && Object.hasOwn(SCREEN_NAMES, path) ? SCREEN_NAMES[path] : undefined;
}

/** The path below the editor's own address; nothing for other pages. */
export function editorPath(url: string): string | undefined {
  const address = stripQuery(url);
  return address.startsWith(editorAddress()) ? address.slice(editorAddress().length) : undefined;
}

/** Letters of a business's name that the editor can use: more would only make the address too long for a server. */
const LONGEST_NAME = 40;

/** The editor, for the business when its title and token are there. */
export function editorUrl(business: Maybe<{ companyName: string; instance: string }>, path = ''): string {
  const url = appendUrlParams(editorAddress() + path, {
    referralInfo: 'sigilForgeApp',
    referralAdditionalInfo: 'sigilForgeApp',
  });
  return business
    .map(({ companyName, instance }) => {
      const name = [...companyName].slice(0, LONGEST_NAME).join('');
      return appendUrlParams(url, { companyName: name, instance });
    })
    .orElse(url);
}

export const isFirstPage = (url: string): boolean => /esh\/?$/.test(stripQuery(url));

export const isLogoFile = (url: string): boolean =>
  /^https?:/i.test(url) && FILE_SUFFIXES.some((suffix) => url.endsWith(suffix));
