/*
 * Loads the language tables and exports the module's text lookup, which can put quotation marks
 * around business names. quoteNames reads the marks straight from the registry, so a lookup can't
 * end up calling itself.
 */
import { createI18n, type I18n, type TextKey, type TextParams, tablesIn } from '@vop/localization';
import { withCommonTexts } from '@vop/sign-in-kit';
import { once } from 'es-toolkit';

const registry = createI18n(tablesIn(withCommonTexts(import.meta.glob<typeof import('./en.ts')>('./??.ts'))));

/** Stays the same for the whole process, even if the experiment changes. */
const isExperimentOn = once(() => engine.state.experiments.isEnabled('specs.vhk.PlaceNameTextHighlight'));
/**
 * The engine check comes first because isExperimentOn evaluates once and needs engine.state.
 */
const areNamesQuoted = () => Boolean(globalThis.engine?.state) && isExperimentOn();

const NAMES = ['placename', 'placeName'];

/** Adds the language's quotation marks to names of businesses. */
function quoteNames(params: TextParams): TextParams {
  const quote = (name: string | number) =>
    `${registry.i18n('TEXT_QUOTATION_BEGIN_CHAR')}${name}${registry.i18n('TEXT_QUOTATION_END_CHAR')}`;
  // With placename 'Cafe', English gives “Cafe”. clubName isn't in NAMES and stays plain, as does
  // an empty name.
  return Object.fromEntries(
    Object.entries(params).map(([key, value]) => [key, NAMES.includes(key) && value ? quote(value) : value]),
  );
}

export const loginI18n: I18n<TextKey<typeof registry>> = {
  ...registry,
  // Refers to registry instead of this, because callers destructure i18n.
  i18n(key, params, isICU) {
    const isQuoted = areNamesQuoted() && params && !params._ignoreFix;
    return registry.i18n(key, isQuoted ? quoteNames(params) : params, isICU);
  },
  icui18n: (key, params) => loginI18n.i18n(key, params, true),
};
