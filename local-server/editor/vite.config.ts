import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vite';

const at = (path: string) => fileURLToPath(new URL(path, import.meta.url));

export default defineConfig({
  root: at('page'),
  base: '/sigil/forge/',
  build: { outDir: at('../dist/editor'), emptyOutDir: true, target: 'es2023' },
});
