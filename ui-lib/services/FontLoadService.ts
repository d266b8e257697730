import { fonts } from '@vop/platform';
import { uiI18n } from '../strings/index.ts';

export const FontLoadService = {
  /** Completes once the font can be used under `fullName`; fails with a text that can be shown. */
  async getFont(uri?: string, fullName?: string, extension = '', timeout?: number): Promise<void> {
    // A font without a file is the device's own.
    if (!uri || !fullName) return;
    try {
      await fonts.load({ uri, fullName, extension, timeout });
    } catch (cause) {
      throw new Error(uiI18n.i18n('FontPicker.ERROR.DOWNLOADING_THE_FONT_FAILED'), { cause });
    }
  },
  isFontDownloaded: async (fullName?: string, _extension?: string): Promise<boolean> =>
    !fullName || fonts.isLoaded(fullName),
};
