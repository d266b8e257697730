// The browser's own `fetch`: the app replaces it with one that logs and retries requests to our services.
const { fetch } = window;

/** Finished and running downloads by URL. Initially the preloaded files, which include this one. */
const files = new Map(
  Array.from(document.querySelectorAll<HTMLLinkElement>('link[rel=modulepreload]'), ({ href }) => [
    href,
    Promise.resolve(),
  ]),
);

/** How long to wait for the server, in milliseconds. Without a timeout, a retry would join the request that hangs. */
const timeout = 30_000;

async function download(url: string) {
  const response = await fetch(url, { signal: AbortSignal.timeout(timeout) });
  if (!response.ok) throw new Error(`Failed to fetch ${url}`);
  await response.arrayBuffer();
}

function fetchOnce(url: string) {
  const file = files.get(url) ?? download(url);
  files.set(url, file);
  file.catch(() => files.delete(url));
  return file;
}

/** Loads all modules from the cache in parallel. Otherwise the browser discovers each level of imports one by one. */
function preload(href: string) {
  if (document.querySelector(`link[rel=modulepreload][href="${href}"]`)) return;
  document.head.append(Object.assign(document.createElement('link'), { rel: 'modulepreload', crossOrigin: '', href }));
}

/** Downloads all files that a module needs, given as paths from the root, before it imports the module. */
export async function downloadAndImport<Module>(load: () => Promise<Module>, names: string[] = []): Promise<Module> {
  await Promise.all(names.map((name) => fetchOnce(`${location.origin}/${name}`)));
  for (const name of names) preload(`/${name}`);
  return load();
}
