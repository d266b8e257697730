/**
 * Holds the English texts and defines, through Texts, the keys that the other languages may use.
 * Renaming or removing a key here makes each table that still has it fail to compile, while a new
 * key causes no error there, because Texts is partial.
 */
const texts = {
  ERROR_SCREEN_REFRESH_CTA: 'Refresh',
  KILL_SWITCH_TITLE: 'An update is available',
  KILL_SWITCH_SUBTITLE: 'Install now to enjoy cool new features.',
  KILL_SWITCH_CTA: "Let's Go",
  DISMISS_WARNING_MODAL_ALERT_TITLE: 'Open this Notification?',
  DISMISS_WARNING_MODAL_ALERT_BODY:
    "If you open this notification, you'll leave this screen and your changes might not be saved.",
  DISMISS_WARNING_MODAL_ALERT_CANCEL_BUTTON: 'Stay here',
  DISMISS_WARNING_MODAL_ALERT_TITLE_ACCEPT_BUTTON: 'See Notification',
  NO_STORAGE_TITLE: 'Your Disk Space is Full',
  NO_STORAGE_DESCRIPTION: 'Please delete old videos or photos from your\ndevice to use the Vop app.',
  TRY_AGAIN_BUTTON_TITLE: 'Try again',
  SCREEN_MISSING_TITLE: 'This screen could not be opened',
  SCREEN_MISSING_BODY: 'Check your connection, then try again.',
};

/** A language's table. `npm test -- texts` lists missing texts. */
export type Texts = Partial<Record<keyof typeof texts, string>>;

export default texts;
