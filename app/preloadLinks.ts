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
  const table = createI18n().getTransformedLocale(locale);
  for (const [key, { name }] of Object.entries(manifest)) {
    if (sources.some((source) => key.endsWith(source)) || (key.startsWith('_') && name === table)) add(key);
  }
  return [...files].map((file) => `<link data-rel="preload" as="fetch" crossorigin href="/${file}">`).join('\n');
}
