import { files } from './files.ts';

export const photoLibrary = {
  /** Hands a picture to the browser as a download. Anything but a picture is refused, as a phone's library does. */
  async save(url: string): Promise<void> {
    const file = await files.load(url);
    if (!file.type.startsWith('image/')) throw new Error('Only pictures can be saved as photos');
    files.save(file);
  },
};
