import { fileURLToPath } from 'node:url';
import { defineConfig, type Plugin, type Rolldown, runnerImport } from 'vite';
import { mainColor } from '../../build/mainColor.ts';
import { paintFirst } from '../../build/start/paintFirst.ts';

const base = '/sigil/forge/';
const at = (path: string) => fileURLToPath(new URL(path, import.meta.url));

/** Adds the page in each language, with the first question prerendered. */
const prerenderedPages: Plugin = {
  name: 'prerendered-pages',
  apply: 'build',
  enforce: 'post',
  async generateBundle(_options, bundle) {
    const { module } = await runnerImport<typeof import('./page/firstQuestionHtml.tsx')>(
      at('page/firstQuestionHtml.tsx'),
    );
    const page = String((bundle['index.html'] as Rolldown.OutputAsset).source);
    for (const { language, tag, table, direction, title, markup } of module.questions) {
      // English is part of the page's script.
      const texts = Object.values(bundle).find((file) => file.type === 'chunk' && file.name === table);
      const link = texts ? `<link data-rel="modulepreload" crossorigin href="${base}${texts.fileName}">` : '';
      const source = page
        .replace('<html lang="en">', `<html lang="${tag}" dir="${direction}">`)
        .replace(/<title>.*<\/title>/, () => title + link)
        .replace('<!-- first question -->', () => `<template>${markup}</template><script>${module.script}</script>`);
      this.emitFile({ type: 'asset', fileName: `${language}.html`, source });
    }
  },
};

export default defineConfig({
  root: at('page'),
  base,
  plugins: [mainColor, paintFirst, prerenderedPages],
  build: {
    outDir: at('../dist/editor'),
    emptyOutDir: true,
    target: 'es2023',
    assetsInlineLimit: 0,
    // Don't warn about slow plugins.
    rolldownOptions: { checks: { bundlerTimings: false } },
  },
});
