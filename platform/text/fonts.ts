import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';

export interface FontFile {
  uri: string;
  /** The font family name to use after loading. */
  fullName: string;
  extension: string;
  timeout?: number;
}

// Tracked here, because `document.fonts.check` also returns true for unknown fonts.
const loaded = new Set<string>();

export const fonts = {
  async load({ uri, fullName, timeout }: FontFile): Promise<void> {
    if (loaded.has(fullName)) return;
    const font = new FontFace(fullName, `url(${JSON.stringify(uri)})`);
    let timer: ReturnType<typeof setTimeout> | undefined;
    const expired = new Promise<never>((_, reject) => {
      if (timeout) timer = setTimeout(() => reject(new Error(`"${fullName}" took too long to load`)), timeout);
    });
    await Promise.race([font.load(), expired]).finally(() => clearTimeout(timer));
    document.fonts.add(font);
    loaded.add(fullName);
  },
  isLoaded: async (fullName: string) => loaded.has(fullName),
};

/** Maps words in a font's name to its weight. The first match wins. */
const weights: [RegExp, TextStyle['fontWeight']][] = [
  [/ExtraBold|Heavy|Black/, '800'],
  [/Bold/, '700'],
  [/Medium/, '500'],
  [/Ultra Light|Thin/, '200'],
  [/Light/, '300'],
  [/Regular|Roman|Italic/, '400'],
];

/**
 * Flattens a text style and converts its font for browsers.
 *
 * On phones, every weight has its own font name. Browsers need a family and a weight. If the family is missing, they
 * use the app's font, and a system font for characters that it lacks.
 */
export function flattenText(styles: StyleProp<TextStyle>): TextStyle {
  const style = StyleSheet.flatten(styles) ?? {};
  const { fontFamily } = style;
  // Quotes mean that the style has already been converted.
  if (!fontFamily || fontFamily === 'System' || fontFamily.startsWith('"')) return style;
  const [, fontWeight = style.fontWeight] = weights.find(([words]) => words.test(fontFamily)) ?? [];
  return { ...style, fontFamily: `"${fontFamily}","Manrope Variable",sans-serif`, fontWeight };
}
