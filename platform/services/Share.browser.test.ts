/*
 * Checks that a file goes to a dialog with a save button when `canShare` returns false, and that
 * saving counts as shared.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { files } from './files.ts';
import { Share } from './Share.ts';

test('offers to save a file that the browser refuses to share', async () => {
  const save = vi.spyOn(files, 'save').mockImplementation(() => {});
  const share = vi.fn().mockRejectedValue(new DOMException('Permission denied', 'NotAllowedError'));
  // `share` rejects here, so the test would fail if it were called in spite of what `canShare`
  // says.
  vi.stubGlobal('navigator', { share, canShare: () => false });
  const shared = Share.share({ url: URL.createObjectURL(new Blob(['logo'], { type: 'application/zip' })) });
  await page.getByRole('button', { name: 'Save file' }).click();
  expect(await shared).toEqual({ action: 'sharedAction' });
  expect(save).toHaveBeenCalledOnce();
  vi.unstubAllGlobals();
});
