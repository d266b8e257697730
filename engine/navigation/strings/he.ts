/*
 * Holds the Hebrew texts under the keys of en.ts; a missing key still compiles.
 */
import type { Texts } from './en.ts';

/**
 * Sentences address the user in the plural, and buttons avoid the imperative.
 * NO_STORAGE_DESCRIPTION names the purpose first, then breaks before the request.
 */
export default {
  ERROR_SCREEN_REFRESH_CTA: 'רענון',
  KILL_SWITCH_TITLE: 'יש עדכון חדש',
  KILL_SWITCH_SUBTITLE: 'כדאי להתקין עכשיו וליהנות מהחידושים.',
  KILL_SWITCH_CTA: 'לעדכון עכשיו',
  DISMISS_WARNING_MODAL_ALERT_TITLE: 'לפתוח את ההתראה?',
  DISMISS_WARNING_MODAL_ALERT_BODY: 'אם תפתחו את ההתראה, תצאו מהמסך הזה וייתכן שהשינויים לא יישמרו.',
  DISMISS_WARNING_MODAL_ALERT_CANCEL_BUTTON: 'להישאר כאן',
  DISMISS_WARNING_MODAL_ALERT_TITLE_ACCEPT_BUTTON: 'הצגת ההתראה',
  NO_STORAGE_TITLE: 'אין מקום פנוי במכשיר',
  NO_STORAGE_DESCRIPTION: 'כדי להשתמש באפליקציה של Vop,\nמחקו מהמכשיר סרטונים או תמונות ישנים.',
  TRY_AGAIN_BUTTON_TITLE: 'ניסיון נוסף',
  SCREEN_MISSING_TITLE: 'לא הצלחנו לפתוח את המסך',
  SCREEN_MISSING_BODY: 'בדקו את החיבור ונסו שוב.',
} satisfies Texts;
