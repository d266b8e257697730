/*
 * Shows one of a fixed set of alerts and resolves with the answer behind the pressed button. A
 * table gives each preset its title, its buttons and whether the title needs an item's name. The
 * arguments are checked before anything is shown; then the translated texts go to the platform's
 * alert, and each button's press handler resolves the promise with that button's result.
 */
import type { TextKey } from '@vop/localization';
import { Alert } from '@vop/platform';
import { memoize } from 'es-toolkit';
import { uiI18n } from '../../strings/index.ts';

export const AlertPresets = {
  ARCHIVE: 'ARCHIVE',
  CANCEL_ITEM: 'CANCEL_ITEM',
  DELETE_ITEM: 'DELETE_ITEM',
  DISCARD_CHANGES: 'DISCARD_CHANGES',
  LEAVE: 'LEAVE',
  MOVE_TO_TRASH: 'MOVE_TO_TRASH',
  SAVE_CHANGES: 'SAVE_CHANGES',
  REVERT_TO_DRAFT: 'REVERT_TO_DRAFT',
} as const;
export type AlertPreset = keyof typeof AlertPresets;

export const AlertButtonStyle = { DEFAULT: 'default', CANCEL: 'cancel', DESTRUCTIVE: 'destructive' } as const;

/**
 * 'no' occurs just in SAVE_CHANGES, where discarding the changes and going back are different
 * answers. The other presets have 'yes' and 'cancel'.
 */
export const AlertValidResultType = { YES: 'yes', NO: 'no', CANCEL: 'cancel' } as const;
export type AlertValidResultType = (typeof AlertValidResultType)[keyof typeof AlertValidResultType];

/**
 * These texts are themselves the rejection values, so a caller can compare what it catches with
 * them directly.
 */
export const AlertErrorResultType = {
  NO_PRESET_SELECTED: 'A preset must be selected',
  NO_TITLE_INPUT: 'Data requires an input for the title',
  UNNECESSARY_TITLE_INPUT: 'Data does not require an input for the title, but one was provided',
  NO_SUBTITLE: 'Data must have a subtitle (message)',
} as const;

/** The keys of the alerts' texts without their prefix. */
type AlertTextKey<Key = TextKey<typeof uiI18n>> = Key extends `AlertPreset.${infer Rest}` ? Rest : never;

/**
 * The style doesn't determine the result: 'destructive' goes with 'yes' in most presets, but with
 * 'no' in SAVE_CHANGES.
 */
type Button = [
  textKey: AlertTextKey,
  style: (typeof AlertButtonStyle)[keyof typeof AlertButtonStyle],
  result: AlertValidResultType,
];

const cancel: Button = ['BUTTON_CANCEL', 'cancel', 'cancel'];

/**
 * Buttons are passed to the platform in the order given here. Leaving out `isTitleInputRequired`
 * doesn't make the title input optional: such a preset rejects one. A new preset must get an
 * entry, or the `Record` type fails to compile.
 */
const presets: Record<AlertPreset, { title: AlertTextKey; isTitleInputRequired?: boolean; buttons: Button[] }> = {
  ARCHIVE: {
    title: 'ARCHIVE_TITLE',
    isTitleInputRequired: true,
    buttons: [cancel, ['ARCHIVE_BUTTON', 'destructive', 'yes']],
  },
  CANCEL_ITEM: {
    title: 'CANCEL_ITEM_TITLE',
    isTitleInputRequired: true,
    buttons: [
      ['CANCEL_ITEM_BUTTON_NO', 'cancel', 'cancel'],
      ['CANCEL_ITEM_BUTTON_YES', 'destructive', 'yes'],
    ],
  },
  DELETE_ITEM: {
    title: 'DELETE_ITEM_TITLE',
    isTitleInputRequired: true,
    buttons: [cancel, ['DELETE_ITEM_BUTTON', 'destructive', 'yes']],
  },
  DISCARD_CHANGES: { title: 'DISCARD_TITLE', buttons: [cancel, ['DISCARD_BUTTON', 'destructive', 'yes']] },
  LEAVE: { title: 'LEAVE_TITLE', buttons: [cancel, ['LEAVE_BUTTON', 'destructive', 'yes']] },
  MOVE_TO_TRASH: { title: 'MOVE_TO_TRASH_TITLE', buttons: [cancel, ['MOVE_TO_TRASH_BUTTON', 'destructive', 'yes']] },
  SAVE_CHANGES: {
    title: 'SAVE_CHANGED_TITLE',
    buttons: [['SAVE_CHANGED_BUTTON', 'default', 'yes'], ['DISCARD_BUTTON', 'destructive', 'no'], cancel],
  },
  REVERT_TO_DRAFT: { title: 'REVERT_TO_DRAFT_TITLE', buttons: [cancel, ['REVERT_BUTTON', 'destructive', 'yes']] },
};

/**
 * Each text is looked up once and then kept by its key. That works because button texts take no
 * parameters; titles can contain an item's name and are looked up for every alert.
 */
const buttonText = memoize((key: AlertTextKey) => uiI18n.i18n(`AlertPreset.${key}`));

export interface AlertData {
  /** The message. */
  subtitle: string;
  /** The item's name, for the presets ARCHIVE, CANCEL_ITEM and DELETE_ITEM. */
  titleInput?: string;
}

/**
 * Returns the first error found, or undefined. The title is checked before the message, so ARCHIVE
 * without any data reports the missing title input. Thanks to the default `{}`, undefined data
 * leads to such an error and not to an exception.
 */
function findDataError(isTitleInputRequired: boolean, { subtitle, titleInput }: Partial<AlertData> = {}) {
  const { NO_TITLE_INPUT, UNNECESSARY_TITLE_INPUT, NO_SUBTITLE } = AlertErrorResultType;
  if (isTitleInputRequired && !titleInput) return NO_TITLE_INPUT;
  if (!isTitleInputRequired && titleInput) return UNNECESSARY_TITLE_INPUT;
  return subtitle ? undefined : NO_SUBTITLE;
}

/** Shows a preset alert and resolves with the user's answer. Wrong arguments reject with an `AlertErrorResultType`. */
export function showAlert(preset: AlertPreset, data: AlertData): Promise<{ result: AlertValidResultType }> {
  // `hasOwn` ignores inherited properties, so a name like 'toString' is refused as well.
  if (!Object.hasOwn(presets, preset)) return Promise.reject(AlertErrorResultType.NO_PRESET_SELECTED);
  const { title, isTitleInputRequired = false, buttons } = presets[preset];
  const dataError = findDataError(isTitleInputRequired, data);
  if (dataError) return Promise.reject(dataError);

  // Apart from the error below, just a press on a button settles this promise, so it stays pending
  // while the alert waits for an answer.
  return new Promise((resolve, reject) => {
    try {
      Alert.alert(
        uiI18n.i18n(`AlertPreset.${title}`, { item: data.titleInput ?? '' }),
        data.subtitle,
        buttons.map(([key, style, result]) => ({ text: buttonText(key), style, onPress: () => resolve({ result }) })),
      );
    } catch (error) {
      // An exception here would reject the promise anyway, but with the raw error. This way the
      // caller gets a string, as with the other rejections.
      reject(`Error creating an alert: ${error instanceof Error ? error.message : error}`);
    }
  });
}
