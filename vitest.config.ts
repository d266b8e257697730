import { playwright } from '@vitest/browser-playwright';
import { mergeConfig } from 'vite';
import { defineConfig } from 'vitest/config';
import { browserArgs, browserPath } from './build/tests/browser.ts';
import { nativeConfig } from './build/vite.ts';

// Generous, for busy machines. Tests that pass don't wait for them.
const timeouts = {
  testTimeout: 30_000,
  hookTimeout: 60_000,
  expect: { poll: { timeout: 10_000 } },
  setupFiles: ['./build/tests/waitForTimeout.ts'],
};
const excluded = ['**/node_modules/**', '**/dist*/**', '**/e2e/**'];
// `scripts/test.mjs` bundles the tests before a full run.
const built = Boolean(process.env.BUILT_TESTS);
const componentTests = built ? ['.cache/component-tests/**/*.test.js'] : ['**/*.test.tsx', '**/*.browser.test.ts'];
const logicTests = built ? ['.cache/logic-tests/**/*.test.js', '**/*.unbundled.test.ts'] : ['**/*.test.ts'];

/**
 * The libraries that component tests import. Vite normally discovers them before it starts, but gives up at the first
 * import that it can't resolve. It would then discover them one by one, and reload the page in the middle of a test.
 */
const browserLibraries = [
  '@react-native-async-storage/async-storage',
  'axe-core',
  'es-toolkit',
  'es-toolkit/compat',
  'idb',
  'intl-messageformat',
  'libphonenumber-js/max',
  'lottie-web/build/player/lottie_light',
  'react',
  'react-dom',
  'react-dom/client',
  'react-native-web',
  'react-native-web/asset-registry',
  'react/jsx-dev-runtime',
  'vitest-browser-react',
];

export default defineConfig({
  test: {
    projects: [
      mergeConfig(nativeConfig, {
        test: {
          ...timeouts,
          name: 'logic',
          environment: 'node',
          // Node.js 20 sometimes crashes when a thread ends.
          pool: 'vmForks',
          include: logicTests,
          exclude: [...excluded, '**/*.browser.test.ts'],
          server: {
            deps: { inline: [/react-native-web/, /async-storage/], external: [/\.cache\/logic-tests\/assets/] },
          },
        },
      }),
      mergeConfig(nativeConfig, {
        // Under "test", react-native-web turns animations into jumps and drops their callbacks.
        define: { 'process.env.NODE_ENV': '"development"' },
        optimizeDeps: { include: browserLibraries },
        test: {
          ...timeouts,
          name: 'components',
          setupFiles: [...timeouts.setupFiles, './build/tests/emptyBrowser.ts'],
          include: componentTests,
          exclude: excluded,
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            provider: playwright({ launchOptions: { executablePath: browserPath(), args: browserArgs } }),
            instances: [{ browser: 'chromium', viewport: { width: 390, height: 844 } }],
          },
        },
      }),
    ],
  },
});
