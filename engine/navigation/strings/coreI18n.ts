/*
 * Sets up the core texts, with English loaded through a dynamic import.
 */
import { createI18n } from '@vop/localization';

export const coreI18n = createI18n({
  en: () => import('./en.ts'),
});
