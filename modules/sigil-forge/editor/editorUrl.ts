import { getHosts } from '@vop/engine';
import type { Maybe } from './Maybe.ts';

const EDITOR_PATH = '/sigil/forge/esh';

/** Path below the editor's address to the page's name in the analytics. */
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
  const address = stripQuery(url);
  const path = address.slice(editorAddress().length);
  return address.startsWith(editorAddress()) && Object.hasOwn(SCREEN_NAMES, path) ? SCREEN_NAMES[path] : undefined;
}

/** The editor, for the business when its title and token are there. */
export function editorUrl(business: Maybe<{ companyName: string; instance: string }>): string {
  const url = appendUrlParams(editorAddress(), {
    referralInfo: 'sigilForgeApp',
    referralAdditionalInfo: 'sigilForgeApp',
  });
  return business.map(({ companyName, instance }) => appendUrlParams(url, { companyName, instance })).orElse(url);
}

export const isFirstPage = (url: string): boolean => /esh\/?$/.test(stripQuery(url));

export const isLogoFile = (url: string): boolean => FILE_SUFFIXES.some((suffix) => url.endsWith(suffix));
