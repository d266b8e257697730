import { browserFetch } from '../device/networking.ts';
import { followLink } from './links.ts';

const loadTimeout = 30_000;

/** Returns the file name from the response's headers. */
function suggestedName({ headers }: Response): string | undefined {
  const [, name] = /filename\*=UTF-8''([^;]+)/i.exec(headers.get('Content-Disposition') ?? '') ?? [];
  return name && decodeURIComponent(name);
}

async function load(url: string): Promise<File> {
  const response = await browserFetch(url, { signal: AbortSignal.timeout(loadTimeout) });
  if (!response.ok) throw new Error(`The file could not be loaded (${response.status})`);
  const content = await response.blob();
  if (!content.size) throw new Error('The file is empty');
  const { hash, pathname } = new URL(url, document.baseURI);
  const name = suggestedName(response) ?? (decodeURIComponent(hash.slice(1)) || pathname.split('/').pop() || 'file');
  return new File([content], name, { type: content.type });
}

/** Saves a file as a download. */
function save(file: File) {
  const href = URL.createObjectURL(file);
  followLink({ href, download: file.name });
  // The browser reads the file some time after the click.
  setTimeout(() => URL.revokeObjectURL(href), 60_000);
}

export const files = {
  load,
  save,
  /** Downloads the file and returns a local URL. Sharing that URL shares the file itself instead of a link. */
  async copyToDevice(url: string): Promise<string> {
    const file = await load(url);
    return `${URL.createObjectURL(file)}#${encodeURIComponent(file.name)}`;
  },
};
