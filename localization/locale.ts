/*
 * Keeps the app's one selected locale and loads the string tables for it. Registries add their
 * loaders here, and `initLocale` must be called before `setLocale` is allowed. Both load the
 * tables first and call `select` last, so `selected` doesn't change while texts are still loading.
 * `select` also applies the page language and the layout direction.
 */
import { deviceStorage, I18nManager, NativeModules, setPageLanguage } from '@vop/platform';
import { isLocale, isRightToLeft, type Locale, languages, languageTagOf, tableKeyOf } from './languages.ts';

export const LOCALES = Object.keys(languages) as Locale[];

const STORAGE_KEY = 'vop_18n_locale_storage_key';

let initialized = false;
/**
 * Stands in for `selected` until the first load ends, so `getLocale` can return it before its
 * tables are there.
 */
let deviceDefault: Locale = 'en';
let selected: Locale | undefined;

/**
 * The promise constructor runs its callback at once, so this is assigned before `initLocale` can
 * call it.
 */
let resolveReady: (locale: Locale) => void;
const ready = new Promise<Locale>((resolve) => {
  resolveReady = resolve;
});

export const getLocale = (): Locale => selected ?? deviceDefault;
export const getSelectedLocale = (): Locale | undefined => selected;
export const getLocaleWhenReady = (): Promise<Locale> => ready;

type TableLoader = (tableKey: string) => Promise<void>;
const registries: TableLoader[] = [];

export function addRegistry(load: TableLoader): void {
  registries.push(load);
}

/**
 * Loads a locale's tables, by default the current one's, for all registries that exist by now. Code that is loaded
 * after the start and has its own registry must wait for this before it shows texts.
 */
export async function loadStrings(locale: Locale = getLocale()): Promise<void> {
  await Promise.all(registries.map((load) => load(tableKeyOf(locale))));
}

function select(locale: Locale): void {
  selected = locale;
  setPageLanguage(languageTagOf(locale));
  const isRTL = isRightToLeft(locale);
  I18nManager.allowRTL(isRTL);
  I18nManager.forceRTL(isRTL);
  NativeModules.VopRTLModule?.saveRTL(isRTL);
}

async function readStoredLocale(): Promise<Locale | undefined> {
  try {
    const stored = await deviceStorage.getItem(STORAGE_KEY);
    // A stored code that isn't in the list of languages is ignored, as if nothing were stored.
    return stored && isLocale(stored) ? stored : undefined;
  } catch (error) {
    console.error('Cannot read locale from device storage,', error);
    return undefined;
  }
}

/** Picks the stored locale, else the device's if it is supported, else English. */
export async function initLocale(deviceLocale?: string): Promise<Locale> {
  const language = deviceLocale ? deviceLocale.slice(0, 2) : deviceDefault;
  if (isLocale(language)) {
    deviceDefault = language;
  } else {
    console.warn(
      `device locale ${deviceLocale} is not supported, supported locales are ${LOCALES.join(',')} fall back to en`,
    );
    deviceDefault = 'en';
  }
  initialized = true;

  const locale = (await readStoredLocale()) ?? deviceDefault;
  await loadStrings(locale);
  select(locale);
  console.log(`Selected locale is:${locale}`);
  resolveReady(locale);
  return ready;
}

export async function setLocale(locale: string): Promise<void> {
  if (!locale) throw new Error('Trying to set undefined locale, please use, i.e en, en-US');
  const code = locale.toLowerCase().slice(0, 2);
  if (!isLocale(code)) throw new Error(`Trying to set unsupported locale: ${code}`);
  if (!initialized) throw new Error('Trying to set locale before calling init');
  // If loading or storing fails, the error reaches the caller and the old locale stays selected.
  await loadStrings(code);
  await deviceStorage.setItem(STORAGE_KEY, code);
  select(code);
}
