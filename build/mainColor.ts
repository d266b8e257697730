import type { Plugin } from 'vite';
import { PaletteColors } from '../ui-lib/style/colors.ts';

/** In data URLs, "#" is written as "%23". */
const replaceColor = (text: string) => text.replace(/(#|%23)3a4fd6/g, `$1${PaletteColors.primary.slice(1)}`);

/** Replaces #3a4fd6 with the main color in pictures, style sheets and HTML pages, which can't import it. */
export const mainColor: Plugin = {
  name: 'main-color',
  transform: {
    filter: { id: /\.(css|svg)\b/ },
    handler: (code) => ({ code: replaceColor(code), map: null }),
  },
  transformIndexHtml: replaceColor,
};
