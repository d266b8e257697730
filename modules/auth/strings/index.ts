import { createI18n } from '@vop/localization';

export const authI18n = createI18n({
  en: () => import('./en.ts'),
});
