import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';

export interface FontFile {
  uri: string;
  /** The family name under which the font is used once it is loaded. */
  fullName: string;
  extension: string;
  timeout?: number;
}

// Kept here, since `document.fonts.check` also says yes to names that it does not know.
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

/** Words in a font's name, and the weight that they mean. The first match counts. */
const weights: [RegExp, TextStyle['fontWeight']][] = [
  [/ExtraBold|Heavy|Black/, '800'],
  [/Bold/, '700'],
  [/Medium/, '500'],
  [/Ultra Light|Thin/, '200'],
  [/Light/, '300'],
  [/Regular|Roman|Italic/, '400'],
];

/**
 * Flattens the style of a text and names its font in a way that the browser understands.
 *
 * On a phone each weight of a typeface has a font name of its own; a browser wants a family and a weight. When it lacks
 * the family, it takes the one of the app's style sheet, and for letters that this lacks, a font of the device.
 */
export function flattenText(styles: StyleProp<TextStyle>): TextStyle {
  const style = StyleSheet.flatten(styles) ?? {};
  const { fontFamily } = style;
  // A style that was flattened here before names its families in quotes.
  if (!fontFamily || fontFamily === 'System' || fontFamily.startsWith('"')) return style;
  const [, fontWeight = style.fontWeight] = weights.find(([words]) => words.test(fontFamily)) ?? [];
  return { ...style, fontFamily: `"${fontFamily}","Manrope Variable",sans-serif`, fontWeight };
}
