/*
 * Passes real picture data through `photoLibrary.save`, with a spy in place of the final download.
 */
import { expect, test, vi } from 'vitest';
import { files } from './files.ts';
import { photoLibrary } from './photoLibrary.ts';

const urlOf = (content: Blob) => URL.createObjectURL(content);

test('saves pictures, and rejects empty and damaged ones', async () => {
  const save = vi.spyOn(files, 'save').mockImplementation(() => {});
  const canvas = new OffscreenCanvas(50, 50);
  // Without a context, `convertToBlob` would reject.
  canvas.getContext('2d');
  const picture = await canvas.convertToBlob();
  // Length 0 fails as an empty file. Without its last 12 bytes, the PNG is incomplete and fails to
  // decode.
  for (const length of [0, picture.size - 12]) {
    await expect(photoLibrary.save(urlOf(picture.slice(0, length, picture.type)))).rejects.toThrow();
  }
  expect(save).not.toHaveBeenCalled();
  await photoLibrary.save(urlOf(picture));
  expect(save).toHaveBeenCalledOnce();
});
