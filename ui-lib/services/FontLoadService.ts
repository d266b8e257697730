import { fonts } from '@vop/platform';
import { uiI18n } from '../strings/index.ts';

export const FontLoadService = {
  /** Resolves once the font can be used as `fullName`. Rejects with a message for the user. */
  async getFont(uri?: string, fullName?: string, extension = '', timeout?: number): Promise<void> {
    // Fonts without a file are already on the device.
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
