/*
 * Builds the routes that serve the editor's page, its assets, lettering, fonts and finished logo
 * files, next to those for saved logos. The page route asks for a session, while the asset,
 * lettering, font and file routes here don't. A file's URL carries the whole design: it is
 * decoded, its name is lettered again, and the result is drawn as a picture or an archive, so
 * these files don't depend on a saved logo.
 */
import { join } from 'node:path';
import { Hono } from 'hono';
import { compress } from 'hono/compress';
import { decodeBase64Url } from 'hono/utils/encode';
import { requireSession } from '../services/access.ts';
import { sendFile } from '../services/files.ts';
import type { ServerState } from '../services/state.ts';
import { isLanguage, isName, parseDesign } from './design.ts';
import { editorDir, editorPage, type ReadEditorPage } from './editorPage.ts';
import { asDownload, logoPng, logoZip } from './files.ts';
import { fontFiles } from './fontFiles.ts';
import { icons } from './icons.ts';
import type { LogoParts } from './logo.ts';
import { savedLogoRoutes } from './savedLogos.ts';
import { editorPath, steps } from './steps.ts';

const base = '/sigil/forge';

const fileTypes: Record<string, { type: string; draw(parts: LogoParts): Uint8Array<ArrayBuffer> }> = {
  '.png': { type: 'image/png', draw: logoPng },
  '.zip': { type: 'application/zip', draw: logoZip },
};

/** Loads the lettering with the first name, because its large libraries would slow down the server's start. */
const drawName = async (name: string, language: string) =>
  (await import('./lettering/lettering.ts')).letterName(name, language);

/** URLs contain a design as base64url-encoded JSON. */
function readDesign(text: string) {
  // Broken base64, malformed JSON and an error thrown by `parseDesign` all end as undefined, which
  // the file route answers with 404.
  try {
    return parseDesign(JSON.parse(new TextDecoder().decode(decodeBase64Url(text))));
  } catch {
    return undefined;
  }
}

/** The logo editor's page, its API, and the finished files. */
export const editorRoutes = (state: ServerState, readPage?: ReadEditorPage) =>
  new Hono()
    .route('/', savedLogoRoutes(state))

    .on(
      'GET',
      [`${editorPath}/`, ...steps.map((step) => editorPath + step)],
      compress(),
      requireSession(state),
      async (c) => {
        // The URL contains the token of a business.
        c.header('Referrer-Policy', 'no-referrer');
        const page = await editorPage(c, state, c.var.account, readPage);
        return page ? c.html(page) : c.json({}, 403);
      },
    )

    .get(`${base}/assets/:name{[\\w.-]+}`, (c) => sendFile(c, join(editorDir, 'assets', c.req.param('name'))))

    .get(`${base}/lettering`, compress(), async (c) => {
      const { name, language } = c.req.query();
      if (!isName(name) || !isLanguage(language)) return c.notFound();
      const lettering = await drawName(name, language);
      // The body is sent with either status, so a caller can read `missing` from a 422 too.
      return c.json(lettering, 'missing' in lettering ? 422 : 200);
    })

    .get(`${base}/fonts/:font{\\w+\\.ttf}`, (c) => {
      const font = c.req.param('font').replace('.ttf', '');
      // The route's pattern also lets through names like "constructor", which a plain lookup would
      // find on the object's prototype.
      return Object.hasOwn(fontFiles, font) ? sendFile(c, fontFiles[font as keyof typeof fontFiles]) : c.notFound();
    })

    .get(`${base}/files/:design/:file{logo\\.(?:png|zip)}`, async (c) => {
      const design = readDesign(c.req.param('design'));
      if (!design) return c.notFound();
      const lettering = await drawName(design.name, design.language);
      if ('missing' in lettering) return c.notFound();
      // The app first shows a preview, which is always a PNG, even for the archive.
      const isShown = c.req.header('Accept')?.startsWith('image/');
      // For "logo.zip", the slice leaves ".zip", unless the Accept header starts with "image/".
      // The route's pattern admits just the two endings that `fileTypes` has, so the lookup below
      // finds an entry.
      const suffix = isShown ? '.png' : c.req.param('file').slice('logo'.length);
      const { type, draw } = fileTypes[suffix]!;
      return c.body(draw({ design, lettering, icon: design.icon ? icons[design.icon] : [] }), 200, {
        'Content-Type': type,
        'Content-Disposition': asDownload(design, suffix),
      });
    });
