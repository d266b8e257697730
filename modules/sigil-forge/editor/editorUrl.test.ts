/*
 * Checks how editor addresses are built from a business, and how pages and logo files are told
 * apart by address alone. The hosts are set once before the tests, which is early enough because
 * the code under test asks for the host on each call.
 */
import { type Hosts, setHosts } from '@vop/engine';
import { editorSteps } from '@vop/local-server';
import { beforeAll, expect, it } from 'vitest';
import { editorUrl, isFirstPage, isLogoFile, urlToScreenName } from './editorUrl.ts';
import { Maybe } from './Maybe.ts';

const EDITOR = 'https://www.vop.test/sigil/forge/esh';

beforeAll(() => setHosts({ web: 'https://www.vop.test' } as Hosts));

it('only includes the business name together with its token', () => {
  const url = `${EDITOR}?referralInfo=sigilForgeApp&referralAdditionalInfo=sigilForgeApp`;
  const companyName = Maybe.fromValue('Salt & Pepper');
  expect(editorUrl(Maybe.compose({ companyName, instance: Maybe.Nothing }))).toBe(url);
  expect(editorUrl(Maybe.compose({ companyName, instance: Maybe.fromValue('a.b') }))).toBe(
    `${url}&companyName=Salt+%26+Pepper&instance=a.b`,
  );
});

// The query is cut off before the comparison. "/constructor" guards against a plain property
// lookup, which would find the member that every object inherits.
it.each([
  ['', 'companyNameScreen'],
  ['/industry?instance=1', 'industryScreen'],
  ['/constructor', undefined],
  ['/files/logo.png', undefined],
])('the page %o has the name %o', (path, name) => {
  expect(urlToScreenName(EDITOR + path)).toBe(name);
});

it('every step of the editor has a name in analytics', () => {
  // Comparing lists instead of counts makes a failure print the steps without a name.
  expect(editorSteps.filter((step) => !urlToScreenName(EDITOR + step))).toEqual([]);
});

// The suffix must end the whole address in lower case, so a query after it also rules it out.
it.each([
  [`${EDITOR}/logo.png`, true],
  [`${EDITOR}/logo.zip`, true],
  [`${EDITOR}/logo.PNG`, false],
  [`${EDITOR}/logo.png?size=2`, false],
  ['mailto:studio@logo.png', false],
  ['logo.png', false],
])('%s is a finished logo: %s', (url, expected) => {
  expect(isLogoFile(url)).toBe(expected);
});

it.each([
  ['?instance=1', true],
  ['/', true],
  ['/tags', false],
])('%o is the first page: %s', (path, expected) => {
  expect(isFirstPage(EDITOR + path)).toBe(expected);
});
