import { fileURLToPath } from 'node:url';
import { defineConfig, mergeConfig } from 'vite';
import { services } from '../build/services.ts';
import { nativeConfig } from '../build/vite.ts';

export default defineConfig(({ command, mode }) =>
  mergeConfig(nativeConfig, {
    root: fileURLToPath(new URL('.', import.meta.url)),
    appType: 'mpa',
    plugins: command === 'serve' ? [services()] : [],
    server: { port: 4300, host: '127.0.0.1' },
    build: { outDir: mode === 'production' ? 'dist' : `dist-${mode}`, emptyOutDir: true },
  }),
);
