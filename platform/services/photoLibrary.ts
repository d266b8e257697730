import { browserFetch } from '../device/networking.ts';
import { followLink } from './links.ts';

export const photoLibrary = {
  /** Hands a picture to the browser as a download. Anything but a picture is refused, as a phone's library does. */
  async save(url: string): Promise<void> {
    const response = await browserFetch(url);
    if (!response.ok) throw new Error(`The picture could not be loaded (${response.status})`);
    const file = await response.blob();
    if (!file.type.startsWith('image/')) throw new Error('Only pictures can be saved as photos');
    const href = URL.createObjectURL(file);
    followLink({ href, download: new URL(url, document.baseURI).pathname.split('/').pop() || 'picture' });
    // Not at once, since the browser reads the file only after the click.
    setTimeout(() => URL.revokeObjectURL(href), 60_000);
  },
};
