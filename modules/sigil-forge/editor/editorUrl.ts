import { getHosts } from '@vop/engine';
import type { Maybe } from './Maybe.ts';

const EDITOR_PATH = '/sigil/forge/esh';

/** The pages' names in analytics, by path. "Scren" is misspelled there, too. */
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

const editorBaseUrl = () => getHosts().web + EDITOR_PATH;

export function appendUrlParams(url: string, params: Record<string, string>): string {
  const address = new URL(url);
  for (const [name, value] of Object.entries(params)) address.searchParams.append(name, value);
  return address.toString();
}

export const stripQuery = (url: string): string => url.split('?', 1)[0]!;

export function urlToScreenName(url: string): string | undefined {
  const address = stripQuery(url);
  return Object.entries(SCREEN_NAMES).find(([path]) => address === editorBaseUrl() + path)?.[1];
}

/** The longest name that the editor accepts. Longer ones could also make the URL too long for a server. */
const MAX_NAME_LENGTH = 40;

/** Returns the editor's URL, with the business if its title and token are available. */
export function editorUrl(business: Maybe<{ companyName: string; instance: string }>): string {
  const url = appendUrlParams(editorBaseUrl(), {
    referralInfo: 'sigilForgeApp',
    referralAdditionalInfo: 'sigilForgeApp',
  });
  return business
    .map(({ companyName, instance }) => {
      const name = [...companyName].slice(0, MAX_NAME_LENGTH).join('');
      return appendUrlParams(url, { companyName: name, instance });
    })
    .orElse(url);
}

export const isFirstPage = (url: string): boolean => /esh\/?$/.test(stripQuery(url));

export const isLogoFile = (url: string): boolean =>
  /^https?:/i.test(url) && FILE_SUFFIXES.some((suffix) => url.endsWith(suffix));
