import type { Plugin } from 'vite';
import { PaletteColors } from '../ui-lib/style/colors.ts';

/** In data URLs, "#" is written as "%23". */
const replaceColor = (text: string) => text.replace(/(#|%23)3a4fd6/g, `$1${PaletteColors.primary.slice(1)}`);

/** Pictures, style sheets and HTML pages can't import the main color. They contain #3a4fd6, which this replaces with it. */
export const mainColor: Plugin = {
  name: 'main-color',
  transform: {
    filter: { id: /\.(css|svg)\b/ },
    handler: (code) => ({ code: replaceColor(code), map: null }),
  },
  transformIndexHtml: replaceColor,
};
