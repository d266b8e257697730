import { join } from 'node:path';
import { type Plugin, runnerImport } from 'vite';
import { root } from './vite.ts';

/**
 * Lets the browser draw what the page brings along before it runs the page's script, and without waiting for a file of
 * styles: the first screen, or a page within it that takes a first answer by itself. A hidden page draws nothing.
 */
export const paintFirst: Plugin = {
  name: 'paint-first',
  apply: 'build',
  transformIndexHtml: {
    order: 'post',
    async handler(html, { bundle = {} }) {
      const { module } = await runnerImport<typeof import('./startPage.ts')>(join(root, 'build/startPage.ts'));
      const inlineStyles = (_link: string, file: string) => {
        const { source } = bundle[file] as { source: string };
        // Otherwise the browser asks for the typeface only when it draws the first text.
        const [typeface] = /[^(]+manrope-latin-wght[^)]+/.exec(source)!;
        return `<link rel="preload" as="font" type="font/woff2" crossorigin href="${typeface}"><style>${source}</style>`;
      };
      return html
        .replace(/<link rel="stylesheet" crossorigin href=".*\/(assets\/.+)">/, inlineStyles)
        .replaceAll('rel="modulepreload"', 'data-rel="modulepreload"')
        .replace(/<script type="module" crossorigin src="(.+)"><\/script>(.*)(?=<\/body>)/s, (_script, entry, rest) =>
          [
            `<link data-rel="modulepreload" crossorigin href="${entry}">${rest.trimEnd()}`,
            `    <script>${module.scriptFor(entry)}</script>\n  `,
          ].join('\n'),
        );
    },
  },
};
