import { createRequire } from 'node:module';
import type { Font } from './fonts.ts';

// Asked of the packages, since the bundle of this server lies elsewhere than its source.
const { resolve } = createRequire(import.meta.url);

/** Where a font lacks a letter the first of these that has it steps in, so the one with the most scripts leads. */
export const fontFiles: Record<Font | 'spare', string> = {
  spare: resolve('@expo-google-fonts/rubik/600SemiBold/Rubik_600SemiBold.ttf'),
  modern: resolve('@expo-google-fonts/outfit/600SemiBold/Outfit_600SemiBold.ttf'),
  warm: resolve('@expo-google-fonts/fraunces/700Bold/Fraunces_700Bold.ttf'),
  elegant: resolve('@expo-google-fonts/cinzel/600SemiBold/Cinzel_600SemiBold.ttf'),
  strong: resolve('@expo-google-fonts/oswald/600SemiBold/Oswald_600SemiBold.ttf'),
  friendly: resolve('@expo-google-fonts/nunito/900Black/Nunito_900Black.ttf'),
  handwritten: resolve('@expo-google-fonts/pacifico/400Regular/Pacifico_400Regular.ttf'),
};
