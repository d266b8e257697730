/*
 * Sets up the module's translations, with English loaded by dynamic import.
 */
import { createI18n } from '@vop/localization';

export const sigilForgeI18n = createI18n({
  en: () => import('./en.ts'),
});
