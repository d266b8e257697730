/*
 * Builds a picture and an HTML page in memory with the shared build settings, and searches the
 * joined output for the placeholder color and its replacement.
 */
import { join } from 'node:path';
import { build, type Rolldown } from 'vite';
import { expect, it, vi } from 'vitest';
import { nativeConfig, root } from './vite.ts';

// A main color unlike the placeholder proves that the replacement took place.
vi.mock('../ui-lib/style/colors.ts', () => ({ PaletteColors: { primary: '#ff0000' } }));

it.each(['ui-lib/assets/pictures/alert.svg', 'local-server/editor/page/index.html'])(
  '%s has the main color',
  async (file) => {
    const { output } = (await build({
      ...nativeConfig,
      configFile: false,
      root,
      logLevel: 'error',
      build: { write: false, minify: false, rolldownOptions: { input: join(root, file) } },
    })) as Rolldown.RolldownOutput;
    const text = output.map((item) => (item.type === 'chunk' ? item.code : item.source)).join();
    expect(text).not.toContain('3a4fd6');
    expect(text).toContain('ff0000');
  },
);
