/*
 * Turns the interface's languages into picker records under upper-case codes, so "en" becomes
 * "EN". The records are rebuilt on each call.
 */
import { keyBy } from 'es-toolkit';
import { uiI18n } from '../../../strings/index.ts';

export const getList = () => {
  const languages = Object.entries(uiI18n.getLanguagesList());
  return keyBy(
    languages.map(([language, names]) => ({ ...names, value: language.toUpperCase() })),
    (item) => item.value,
  );
};

export const getItemLabel = (item: { label: string; source: string }) => uiI18n.getLanguagesListItemLabel(item);
