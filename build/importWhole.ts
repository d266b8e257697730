/** Before the app puts its own in this place, which counts and repeats requests to services. */
const { fetch } = window;

/** What has been fetched or is on its way, by address. This file comes with those of the start. */
const files = new Map(
  Array.from(document.querySelectorAll<HTMLLinkElement>('link[rel=modulepreload]'), ({ href }) => [
    href,
    Promise.resolve(),
  ]),
);

/** Milliseconds after which a server counts as silent. Else the next try would wait for the same answer. */
const patience = 30_000;

async function fetchWhole(address: string) {
  const response = await fetch(address, { signal: AbortSignal.timeout(patience) });
  if (!response.ok) throw new Error(`Failed to fetch ${address}`);
  await response.arrayBuffer();
}

function fetchOnce(address: string) {
  const file = files.get(address) ?? fetchWhole(address);
  files.set(address, file);
  file.catch(() => files.delete(address));
  return file;
}

/** Has the browser take all modules out of its cache at once. By itself it finds those that a module needs only in that. */
function preload(href: string) {
  if (document.querySelector(`link[rel=modulepreload][href="${href}"]`)) return;
  document.head.append(Object.assign(document.createElement('link'), { rel: 'modulepreload', crossOrigin: '', href }));
}

/** Fetches a module's files, named from the root, before the module itself. */
export async function importWhole<Module>(load: () => Promise<Module>, names: string[] = []): Promise<Module> {
  await Promise.all(names.map((name) => fetchOnce(`${location.origin}/${name}`)));
  for (const name of names) preload(`/${name}`);
  return load();
}
