/*
 * Checks the string registry end to end: how the start locale is picked, when tables are fetched,
 * how a change of locale takes effect, and how texts are looked up and filled. Each test calls
 * `load` for fresh modules, then usually `__init` or `loadStrings` before it reads texts, because
 * a lookup returns the key until a table has loaded. The stub tables note their code when fetched,
 * so a test can compare the fetches with the locale.
 */
import { beforeEach, expect, test, vi } from 'vitest';
// The first import is slow. This way it doesn't count towards a test's timeout.
import './index.ts';

/** The selected locale is global, so each test reloads the modules. */
const load = async () => {
  // Both imports must come after the reset, so that the storage and layout objects a test spies on
  // are the instances that the freshly loaded localization modules use.
  vi.resetModules();
  const { deviceStorage, I18nManager } = await import('@vop/platform');
  const { createI18n, loadStrings } = await import('./index.ts');
  const fetched: string[] = [];
  const table = (code: string, strings: Record<string, string>) => async () => {
    fetched.push(code);
    return { default: strings };
  };
  // `no` is the table key of the locale `nb`, and `fi` has a table without being a supported
  // locale. The tests below rely on both.
  const registry = createI18n({
    en: table('en', { HELLO: 'Hello', ITEM: 'Archive {{item}} and {{item}}?', EMPTY: '' }),
    de: table('de', { HELLO: 'Hallo' }),
    no: table('no', { HELLO: 'Hei' }),
    fi: table('fi', { HELLO: 'Hei' }),
  });
  return { deviceStorage, I18nManager, createI18n, loadStrings, registry, fetched };
};

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});

// Only the first two characters of the device locale count, and their case matters: "DE-de" gives
// "DE", which is unsupported, so English starts. "no" is a table key and not a locale, so it falls
// back too. A supported language without a table, such as `uk`, keeps its locale but fetches the
// English table.
test.each([
  { device: 'de-AT', locale: 'de', text: 'Hallo', fetched: ['de'] },
  { device: 'nb-NO', locale: 'nb', text: 'Hei', fetched: ['no'] },
  { device: 'uk-UA', locale: 'uk', text: 'Hello', fetched: ['en'] },
  { device: 'no-NO', locale: 'en', text: 'Hello', fetched: ['en'] },
  { device: 'la-VA', locale: 'en', text: 'Hello', fetched: ['en'] },
  { device: 'DE-de', locale: 'en', text: 'Hello', fetched: ['en'] },
  { device: 'de-DE', stored: 'uk', locale: 'uk', text: 'Hello', fetched: ['en'] },
  { device: 'de-DE', stored: 'xx', locale: 'de', text: 'Hallo', fetched: ['de'] },
])(
  'a device in $device with the stored locale $stored starts in $locale',
  async ({ device, stored, locale, text, fetched }) => {
    const start = await load();
    if (stored) await start.deviceStorage.setItem('vop_18n_locale_storage_key', stored);
    expect(await start.registry.__init(device)).toBe(locale);
    expect(await start.registry.getLocaleWhenReady()).toBe(locale);
    expect(start.registry.getLocale()).toBe(locale);
    expect(start.registry.i18n('HELLO')).toBe(text);
    expect(start.fetched).toEqual(fetched);
  },
);

test('uses the device’s language if the stored locale can’t be read', async () => {
  const { deviceStorage, registry } = await load();
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(deviceStorage, 'getItem').mockRejectedValueOnce(new Error('broken'));
  expect(await registry.__init('de-DE')).toBe('de');
});

test('the layout follows the direction of the selected locale', async () => {
  const { deviceStorage, I18nManager, registry } = await load();
  await registry.__init('he-IL');
  expect(I18nManager.isRTL).toBe(true);
  // `__setLocale` lowercases before it cuts, so "EN-gb" is stored and selected as `en`.
  await registry.__setLocale('EN-gb');
  expect(I18nManager.isRTL).toBe(false);
  expect(await deviceStorage.getItem('vop_18n_locale_storage_key')).toBe('en');
});

test('selects a new locale only after its texts have loaded and it has been stored', async () => {
  const { deviceStorage, registry } = await load();
  await expect(registry.__setLocale('de')).rejects.toThrow('Trying to set locale before calling init');
  await registry.__init('en-US');
  await expect(registry.__setLocale('')).rejects.toThrow('Trying to set undefined locale');
  await expect(registry.__setLocale('fi')).rejects.toThrow('Trying to set unsupported locale: fi');

  // Not awaited yet, so the lookup in between still sees English.
  const change = registry.__setLocale('de');
  expect(registry.i18n('HELLO')).toBe('Hello');
  await change;
  expect(registry.i18n('HELLO')).toBe('Hallo');

  // The `no` table loads before the write fails, but selection comes last, so `de` stays.
  vi.spyOn(deviceStorage, 'setItem').mockRejectedValueOnce(new Error('full'));
  await expect(registry.__setLocale('nb')).rejects.toThrow('full');
  expect(registry.getLocale()).toBe('de');
});

test('`loadStrings` loads the texts of a registry that is created later', async () => {
  const { createI18n, loadStrings, registry } = await load();
  await registry.__init('de-DE');
  const later = createI18n({ en: async () => ({ default: { LATE: 'Late' } }) });
  // The registry missed the load during `__init`, so its first lookup can only return the key.
  expect(later.i18n('LATE')).toBe('LATE');
  await loadStrings();
  expect(later.i18n('LATE')).toBe('Late');
});

test('looks up texts and fills in their parameters', async () => {
  const { createI18n, loadStrings } = await load();
  const { i18n, icui18n, getLocalized, hash } = createI18n<string>({
    en: {
      ITEM: 'Archive {{item}} and {{item}}?',
      CHAIN: '{{first}} {{second}}',
      EMPTY: '',
      COUNT: '{count, plural, one {# site} other {# sites}}',
      z4hxyl: 'Found by its hash',
    },
  });
  await loadStrings();
  expect(hash('HASHED')).toBe('z4hxyl');
  expect(i18n('ITEM')).toBe('Archive {{item}} and {{item}}?');
  expect(i18n('ITEM', { item: '$&' })).toBe('Archive $& and $&?');
  // Parameters are filled in one after the other over the whole text: `first` yields "{{second}}
  // {{second}}", then `second` replaces both.
  expect(i18n('CHAIN', { first: '{{second}}', second: 2 })).toBe('2 2');
  // An empty text counts as missing and falls back to the key.
  expect(i18n('EMPTY')).toBe('EMPTY');
  // Names that objects inherit must not be mistaken for texts.
  expect(i18n('constructor')).toBe('constructor');
  expect(i18n('HASHED')).toBe('Found by its hash');
  expect(i18n('COUNT', { count: 2 })).toBe('2 sites');
  expect(icui18n('ITEM', { item: 'Post' })).toBe('Archive Post and Post?');
  expect(getLocalized({ en: 'Hi {{name}}', default: 'x' }, { name: 'Ann' })).toBe('Hi Ann');
  expect(getLocalized({ default: 'x' })).toBe('x');
});

test('lists the languages with their native names', async () => {
  const { createI18n } = await load();
  const { getLanguagesList, getLanguagesListItemLabel, whiteListedLocalesArray } = createI18n();
  expect(Object.keys(getLanguagesList())).toEqual(whiteListedLocalesArray);
  expect(getLanguagesListItemLabel(getLanguagesList().de)).toBe('German - (Deutsch)');
});
