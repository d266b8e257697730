/*
 * Drives the picker through its dialog while the downloads are promises that the tests settle by
 * hand. This lets a test decide which download finishes first, or fails, without any network. The
 * remaining tests cover the search and the records of the font catalog.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { FontLoadService } from '../../services/FontLoadService.ts';
import { FontPicker, type FontPickerProps } from './FontPicker.tsx';
import { getList } from './fontCatalog.ts';

// Puts back the methods of `FontLoadService` that `holdDownloads` replaces.
afterEach(() => vi.restoreAllMocks());

/** Returns the pending downloads by the fonts' full names. The test completes them itself. */
function holdDownloads() {
  const downloads: Record<string, { resolve(): void; reject(error?: unknown): void }> = {};
  vi.spyOn(FontLoadService, 'isFontDownloaded').mockResolvedValue(false);
  vi.spyOn(FontLoadService, 'getFont').mockImplementation(
    (_uri, fullName = '') =>
      new Promise((resolve, reject) => {
        // The key is the full name, so Arial's download is found under `ArialMT`. A second request
        // for the same font would replace the first.
        downloads[fullName] = { resolve, reject };
      }),
  );
  return downloads;
}

/**
 * The match must be exact, because the name of the field's button, "Choose a Font, Arial", also
 * contains "Arial".
 */
const row = (name: string) => page.getByRole('button', { name, exact: true });

/**
 * Unless downloads are avoided, the picker starts loading Arial as soon as it is rendered, before
 * the dialog opens. Call `holdDownloads` first.
 */
async function open(props: Partial<FontPickerProps> = {}) {
  const onChange = vi.fn();
  const includeFonts = ['Arial', 'Georgia', 'Verdana'];
  await render(<FontPicker value="Arial" includeFonts={includeFonts} onChange={onChange} testID="fonts" {...props} />);
  await page.getByRole('button', { name: 'Choose a Font, Arial' }).click();
  return onChange;
}

test('uses the last chosen font, even if another download finishes later', async () => {
  const downloads = holdDownloads();
  const onChange = await open();
  await row('Georgia').click();
  await row('Verdana').click();
  downloads.Verdana!.resolve();
  // Verdana was chosen after Georgia, so this late success may not select Georgia or report it.
  downloads.Georgia!.resolve();
  // The initial font's download is outdated too, so its failure may not mark the new choice.
  downloads.ArialMT!.reject(new Error('Too late'));
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  expect(onChange.mock.calls).toEqual([[{ key: 'Verdana', fullName: 'Verdana' }]]);
  // The `value` prop is still "Arial"; the label comes from the selection that the picker keeps
  // itself.
  await expect.element(page.getByRole('button', { name: 'Choose a Font, Verdana' })).toBeVisible();
});

test('marks a failed download even without a message, and dismissing restores the previous font', async () => {
  const downloads = holdDownloads();
  const onChange = await open();
  // Once loaded, Arial becomes the font that dismissing goes back to.
  downloads.ArialMT!.resolve();
  await row('Georgia').click();
  await expect.element(page.getByTestId('Georgia.error')).not.toBeInTheDocument();
  // Rejects with undefined, so there is no text to show, and only the row's icon can tell of the
  // failure.
  downloads.Georgia!.reject();
  await expect.element(page.getByTestId('Georgia.error')).toBeVisible();
  await userEvent.keyboard('{Escape}');
  await expect.element(page.getByRole('button', { name: 'Choose a Font, Arial' })).toBeVisible();
  expect(onChange).not.toHaveBeenCalled();
});

test('finds fonts by name, and takes special characters literally', async () => {
  await open({ avoidDownload: true });
  const search = page.getByRole('searchbox');
  await search.fill('VER');
  await expect.element(row('Arial')).not.toBeInTheDocument();
  await expect.element(row('Verdana')).toBeVisible();
  // As a regular expression, a single "(" would be a syntax error.
  await search.fill('(');
  await expect.element(page.getByText('Nothing found with "("')).toBeVisible();
  // A blank term must not hide any fonts.
  await search.fill(' ');
  await expect.element(row('Georgia')).toBeVisible();
});

test('`getList` returns 21 fonts, eight of them downloadable, as new records each time', () => {
  const fonts = Object.values(getList());
  expect(fonts).toHaveLength(21);
  expect(fonts.filter(({ uri, fullName, extension }) => uri && fullName && extension)).toHaveLength(8);
  expect(getList().ComicSans!.uri).toMatch(/\/assets\/fonts\/Comic%20Sans%20MS\.ttf$/);
  // `toBe` compares identity, so this fails if two calls share a record.
  expect(getList().Arial).not.toBe(getList().Arial);
});
