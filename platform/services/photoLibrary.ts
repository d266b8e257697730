import { files } from './files.ts';

/** All browsers can decode these types, so a failure means that the file is damaged. */
const decodableTypes = ['image/png', 'image/jpeg'];

export const photoLibrary = {
  /** Downloads a picture. Rejects other files and damaged pictures, like a phone's photo library. */
  async save(url: string): Promise<void> {
    const file = await files.load(url);
    if (!file.type.startsWith('image/')) throw new Error('Only pictures can be saved as photos');
    if (decodableTypes.includes(file.type)) (await createImageBitmap(file)).close();
    files.save(file);
  },
};
