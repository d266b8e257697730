/*
 * Builds the translator from the tables whose file names have two characters, like `en.ts`.
 */
import { createI18n, tablesIn } from '@vop/localization';
import { withCommonTexts } from '@vop/sign-in-kit';

export const authI18n = createI18n(tablesIn(withCommonTexts(import.meta.glob<typeof import('./en.ts')>('./??.ts'))));
