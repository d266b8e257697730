import { fileURLToPath } from 'node:url';
import { defineConfig, mergeConfig } from 'vite';
import { nativeConfig } from '../build/vite.ts';

const at = (path: string) => fileURLToPath(new URL(path, import.meta.url));

export default defineConfig(
  mergeConfig(nativeConfig, {
    root: at('.'),
    appType: 'mpa',
    server: { port: 4400, host: '127.0.0.1' },
    build: { outDir: 'dist-test', rolldownOptions: { input: [at('index.html'), at('phone.html')] } },
  }),
);
