import { createI18n, type I18n, type TextKey, type TextParams } from '@vop/localization';
import { once } from 'es-toolkit';

const registry = createI18n({
  en: () => import('./en.ts'),
  es: () => import('./es.ts'),
  cs: () => import('./cs.ts'),
  da: () => import('./da.ts'),
  de: () => import('./de.ts'),
  fr: () => import('./fr.ts'),
  it: () => import('./it.ts'),
  he: () => import('./he.ts'),
  hi: () => import('./hi.ts'),
  ja: () => import('./ja.ts'),
  lt: () => import('./lt.ts'),
  ko: () => import('./ko.ts'),
  nl: () => import('./nl.ts'),
  no: () => import('./no.ts'),
  pl: () => import('./pl.ts'),
  pt: () => import('./pt.ts'),
  ru: () => import('./ru.ts'),
  sv: () => import('./sv.ts'),
  th: () => import('./th.ts'),
  tr: () => import('./tr.ts'),
  uk: () => import('./uk.ts'),
  zh: () => import('./zh.ts'),
  ar: () => import('./ar.ts'),
});

/** Settled for the process as soon as there is an engine state to ask. */
const settle = once(() => engine.state.experiments.isEnabled('specs.vhk.PlaceNameTextHighlight'));
const areNamesQuoted = () => Boolean(globalThis.engine?.state) && settle();

const NAMES = ['placename', 'placeName'];

/** Puts the names of businesses between the quotation marks of the language. */
function quoteNames(params: TextParams): TextParams {
  const quote = (name: string | number) =>
    `${registry.i18n('TEXT_QUOTATION_BEGIN_CHAR')}${name}${registry.i18n('TEXT_QUOTATION_END_CHAR')}`;
  return Object.fromEntries(
    Object.entries(params).map(([key, value]) => [key, NAMES.includes(key) && value ? quote(value) : value]),
  );
}

export const loginI18n: I18n<TextKey<typeof registry>> = {
  ...registry,
  i18n(key, params) {
    const isQuoted = areNamesQuoted() && params && !params._ignoreFix;
    return registry.i18n(key, isQuoted ? quoteNames(params) : params);
  },
};
