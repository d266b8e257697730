/*
 * Holds the library's own texts, with English imported on demand.
 */
import { createI18n } from '@vop/localization';

export const uiI18n = createI18n({
  en: () => import('./en.ts'),
});
