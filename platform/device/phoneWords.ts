const english = {
  back: 'Back',
  cancel: 'Cancel',
  close: 'Close',
  copyLink: 'Copy link',
  saveFile: 'Save file',
  share: 'Share',
};

export type PhoneWord = keyof typeof english;

let translate = (word: PhoneWord): string => english[word];

/** Texts of the phone's own buttons and dialogs. */
export const phoneWord = (word: PhoneWord) => translate(word);

/** Sets the translation. The strings are in packages above this one. */
export function translatePhone(translation: typeof translate) {
  translate = translation;
}
