const english = {
  back: 'Back',
  cancel: 'Cancel',
  close: 'Close',
  copyLink: 'Copy link',
  saveFile: 'Save file',
  share: 'Share',
};

export type SystemTextKey = keyof typeof english;

let translate = (key: SystemTextKey): string => english[key];

/** Returns a text for the phone's own buttons and dialogs. */
export const systemText = (key: SystemTextKey) => translate(key);

/** Sets the translation. The translated texts are in packages that this one can't import. */
export function translateSystemTexts(translation: typeof translate) {
  translate = translation;
}
