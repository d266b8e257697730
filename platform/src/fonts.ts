import { hasPage } from './host.ts';

export interface FontFile {
  uri: string;
  /** The family name under which the font is used once it is loaded. */
  fullName: string;
  extension: string;
  timeout?: number;
}

// The browser answers "yes" for names that it has never heard of.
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
  isLoaded: async (fullName: string) => hasPage() && loaded.has(fullName),
};
