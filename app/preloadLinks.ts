import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { createI18n } from '@vop/localization';
import type { Manifest } from 'vite';

/**
 * Preload links for the scripts of these source files, of a locale's texts, and of everything that they import. Without
 * them, each script would only load after the one that imports it. They use `as="fetch"`, because
 * `build/start/downloadAndImport.ts` fetches the scripts before it imports them.
 */
export function preloadLinks(appDir: string, sources: string[], locale: string): string {
  const manifest: Manifest = JSON.parse(readFileSync(join(appDir, 'files.json'), 'utf8'));
  const loadedByPage = ['index.html', ...(manifest['index.html']?.imports ?? [])];
  const files = new Set<string>();
  const add = (key: string) => {
    const { file, imports = [] } = manifest[key]!;
    if (files.has(file) || loadedByPage.includes(key)) return;
    files.add(file);
    imports.forEach(add);
  };
  const keys = Object.keys(manifest);
  const table = createI18n().getTransformedLocale(locale);
  // In the order in which the app needs them, because browsers only load a few files at once.
  keys.filter((key) => key.startsWith('_') && manifest[key]!.name === table).forEach(add);
  for (const source of sources) keys.filter((key) => key.endsWith(source)).forEach(add);
  return [...files].map((file) => `<link data-rel="preload" as="fetch" crossorigin href="/${file}">`).join('\n');
}
