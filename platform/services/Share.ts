/*
 * Shares through the browser's own share function or, where that can't take the content, through a
 * dialog that saves the file or copies the URL. A `blob:` URL is loaded first and shared as a
 * file, without the message. Both ways resolve to the same two results, and real failures reject.
 */
import type * as RN from 'react-native';
import type { ShareAction } from 'react-native';
import { systemText } from '../device/systemTexts.ts';
import { showDialog } from './dialog.ts';
import { files } from './files.ts';

const dismissed: ShareAction = { action: 'dismissedAction' };
const shared: ShareAction = { action: 'sharedAction' };

async function copy(text: string) {
  try {
    return await navigator.clipboard.writeText(text);
  } catch {
    // The clipboard needs a secure connection and permission. Copying selected text always works.
  }
  const field = document.createElement('textarea');
  field.value = text;
  document.body.append(field);
  field.select();
  // `execCommand` reports failure by returning false, so the field is removed before the error is
  // thrown.
  const copied = document.execCommand('copy');
  field.remove();
  if (!copied) throw new Error("The URL couldn't be copied");
}

const shareByDialog = (url: string, file?: File) =>
  new Promise<ShareAction>((resolve, reject) => {
    // Both `run` functions are async, so an error thrown while saving also ends up in `reject`.
    const work = file
      ? { text: systemText('saveFile'), run: async () => files.save(file) }
      : { text: systemText('copyLink'), run: () => copy(url) };
    showDialog(systemText('share'), file?.name ?? url, [
      { text: work.text, onPress: () => work.run().then(() => resolve(shared), reject) },
      { text: systemText('close'), style: 'cancel', onPress: () => resolve(dismissed) },
    ]);
  });

export const Share: Pick<typeof RN.Share, 'share'> = {
  async share({ url, message, title }) {
    const file = url?.startsWith('blob:') ? await files.load(url) : undefined;
    const content = file ? { files: [file], title } : { url, text: message, title };
    // Some browsers can't share anything, and others refuse some types of files, such as ZIP.
    if (!navigator.canShare?.(content)) return shareByDialog(url ?? message ?? '', file);
    try {
      await navigator.share(content);
      return shared;
    } catch (error) {
      // Browsers reject with AbortError when the user closes the share sheet, which is an answer
      // and not a failure.
      if (error instanceof DOMException && error.name === 'AbortError') return dismissed;
      throw error;
    }
  },
};
