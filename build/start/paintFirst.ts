import { join } from 'node:path';
import { type Plugin, runnerImport } from 'vite';
import { root } from '../vite.ts';

/**
 * Lets the browser paint the markup that the page already contains before it runs the page's script: inlines the
 * styles, and delays the script until after the first frame. Hidden pages don't paint, so they start at once.
 */
export const paintFirst: Plugin = {
  name: 'paint-first',
  apply: 'build',
  transformIndexHtml: {
    order: 'post',
    async handler(html, { bundle = {} }) {
      const { module } = await runnerImport<typeof import('./loadEntry.ts')>(join(root, 'build/start/loadEntry.ts'));
      const inlineStyles = (_link: string, file: string) => {
        const { source } = bundle[file] as { source: string };
        // Otherwise the browser requests the font only when it first renders text.
        const [typeface] = /[^(]+manrope-latin-wght[^)]+/.exec(source)!;
        return `<link rel="preload" as="font" type="font/woff2" crossorigin href="${typeface}"><style>${source}</style>`;
      };
      return html
        .replace(/<link rel="stylesheet" crossorigin href=".*\/(assets\/.+)">/, inlineStyles)
        .replaceAll('rel="modulepreload"', 'data-rel="modulepreload"')
        .replace(/<script type="module" crossorigin src="(.+)"><\/script>(.*)(?=<\/body>)/s, (_script, entry, rest) =>
          [
            `<link data-rel="modulepreload" crossorigin href="${entry}">${rest.trimEnd()}`,
            `    <script>${module.inlineScript(entry)}</script>\n  `,
          ].join('\n'),
        );
    },
  },
};
