export type * from './data/types.ts';
export * from './LocaleDataset.ts';
export { createLocaleDatasetI18n, localeDatasetI18n } from './localeDatasetI18n.ts';
