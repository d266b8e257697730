import { createI18n, Formatters } from '@vop/localization';
import { afterEach, expect, test } from 'vitest';
import { getList } from './currencyList.ts';

afterEach(() => Formatters.setLocale('en'));

// In a browser, because Node.js has more names than Chromium.
test.each(createI18n().whiteListedLocalesArray)('every currency has a name in %s', (locale) => {
  Formatters.setLocale(locale);
  const nameless = Object.values(getList()).filter(({ label, value }) => label === value);
  expect(nameless.map(({ value }) => value)).toEqual([]);
});
