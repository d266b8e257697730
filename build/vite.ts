import { createReadStream, readdirSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { fileURLToPath } from 'node:url';
import type { Plugin, UserConfig } from 'vite';
import { mainColor } from './mainColor.ts';

export const root = fileURLToPath(new URL('..', import.meta.url));

const pictureFile = /\.(svg|png)$/;

/** Reads width and height from the file's header. */
function pictureSize(path: string): [number, number] {
  const bytes = readFileSync(path);
  if (path.endsWith('.png')) {
    // "name@3x.png" has three pixels per point.
    const scale = Number(/@(\d)x\.png$/.exec(path)?.[1] ?? 1);
    return [bytes.readUInt32BE(16) / scale, bytes.readUInt32BE(20) / scale];
  }
  const tag = /<svg[^>]*>/.exec(bytes.toString('utf8'))?.[0] ?? '';
  const side = (name: string) => Number(new RegExp(`\\s${name}="([\\d.]+)`).exec(tag)?.[1]);
  const box = /viewBox="[\d.-]+[ ,]+[\d.-]+[ ,]+([\d.]+)[ ,]+([\d.]+)/.exec(tag);
  return [side('width') || Number(box?.[1]) || 24, side('height') || Number(box?.[2]) || 24];
}

/**
 * Importing a picture returns a number, as it does in React Native. Pictures are inlined into the script: they are
 * small, and that way they also work offline.
 */
export function pictures(): Plugin {
  const platform = createRequire(import.meta.url)
    .resolve('@vop/platform/package.json')
    .replace('package.json', '');
  return {
    name: 'pictures',
    enforce: 'pre',
    load(id) {
      if (!pictureFile.test(id)) return null;
      const [width, height] = pictureSize(id);
      // Most pictures are 24 x 24 icons. Leaving out their size makes the startup script smaller.
      const size = width === 24 && height === 24 ? '' : `, ${width}, ${height}`;
      return [
        `import url from ${JSON.stringify(`${id}?url&inline`)};`,
        `import { registerPicture } from ${JSON.stringify(`${platform}views/pictures.ts`)};`,
        `export default registerPicture(url${size});`,
      ].join('\n');
    },
  };
}

/** Serves each country flag at a URL like `/flags/de.svg`, so that the app doesn't have to import them all. */
function flags(): Plugin {
  const folder = createRequire(import.meta.url)
    .resolve('flag-icons/package.json')
    .replace('package.json', 'flags/4x3/');
  return {
    name: 'flags',
    configureServer({ middlewares }) {
      middlewares.use('/flags', (request, response, next) => {
        const [name] = /[a-z-]+\.svg$/.exec(request.url ?? '') ?? [];
        if (!name) return next();
        response.setHeader('Content-Type', 'image/svg+xml');
        createReadStream(folder + name)
          .on('error', next)
          .pipe(response);
      });
    },
    generateBundle() {
      if (this.environment.config.build.ssr) return;
      for (const name of readdirSync(folder)) {
        this.emitFile({ type: 'asset', fileName: `flags/${name}`, source: readFileSync(folder + name) });
      }
    },
  };
}

/** Replaces modules inside react-native-web. An alias would not apply to libraries that the dev server pre-bundles. */
const withoutAnimatedLists: Plugin = {
  name: 'without-animated-lists',
  enforce: 'pre',
  resolveId: (source) =>
    /^\.\/components\/Animated(Flat|Section)List\.js$/.test(source) ? `${root}build/noAnimatedList.ts` : undefined,
};

const sources = [
  'controls',
  'engine',
  'local-server',
  'locale-dataset',
  'localization',
  'modules',
  'platform',
  'ui-lib',
];

/**
 * Makes new examples and new tables of texts appear immediately, and notices files that Git has replaced. By default,
 * Vite only watches its root folder and the files that it has loaded.
 */
const changedFiles: Plugin = {
  name: 'changed-files',
  configureServer: ({ watcher }) => void watcher.add(sources.map((folder) => root + folder)),
};

/** Shared by all builds with React Native components. */
export const nativeConfig = {
  resolve: {
    alias: [{ find: /^react-native$/, replacement: 'react-native-web' }],
  },
  plugins: [pictures(), mainColor, flags(), withoutAnimatedLists, changedFiles],
  optimizeDeps: { rolldownOptions: { plugins: [withoutAnimatedLists as never] } },
  // react-native-web calls `global.cancelAnimationFrame`.
  define: { global: 'globalThis' },
  // Don't warn about slow plugins, nor that react-native-web's "use client" directives have no effect in a bundle.
  build: { rolldownOptions: { checks: { bundlerTimings: false, moduleLevelDirective: false } as never } },
} satisfies UserConfig;
