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

/** What the phone's own buttons and dialogs say. */
export const phoneWord = (word: PhoneWord) => translate(word);

/** Teaches the phone the selected language, which the packages above know. */
export function translatePhone(translation: typeof translate) {
  translate = translation;
}
