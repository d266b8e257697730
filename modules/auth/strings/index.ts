import { createI18n, tablesIn } from '@vop/localization';

export const authI18n = createI18n(tablesIn(import.meta.glob<typeof import('./en.ts')>('./??.ts')));
