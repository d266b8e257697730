/*
 * Maps each logo font to the path of its TTF file in an installed package. All paths are resolved
 * as soon as the module loads, so a missing package fails on import and not when a logo is drawn.
 */
import { createRequire } from 'node:module';
import type { Font } from './fonts.ts';

// Resolved through packages, because the bundled server is in another folder than its source.
const { resolve } = createRequire(import.meta.url);

export const fontFiles: Record<Font, string> = {
  modern: resolve('@expo-google-fonts/outfit/600SemiBold/Outfit_600SemiBold.ttf'),
  warm: resolve('@expo-google-fonts/fraunces/700Bold/Fraunces_700Bold.ttf'),
  elegant: resolve('@expo-google-fonts/cinzel/600SemiBold/Cinzel_600SemiBold.ttf'),
  strong: resolve('@expo-google-fonts/oswald/600SemiBold/Oswald_600SemiBold.ttf'),
  friendly: resolve('@expo-google-fonts/nunito/900Black/Nunito_900Black.ttf'),
  handwritten: resolve('@expo-google-fonts/pacifico/400Regular/Pacifico_400Regular.ttf'),
};
