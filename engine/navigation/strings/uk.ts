/*
 * Holds the Ukrainian wording for the update prompt, the warning before a notification replaces
 * the current screen, the full-storage notice and the messages for a screen that fails to open.
 */
import type { Texts } from './en.ts';

/**
 * The storage title is in double quotes because it contains a straight apostrophe.
 */
export default {
  ERROR_SCREEN_REFRESH_CTA: 'Оновити',
  KILL_SWITCH_TITLE: 'Є оновлення',
  KILL_SWITCH_SUBTITLE: 'Установіть його й спробуйте нові функції.',
  KILL_SWITCH_CTA: 'Оновити',
  DISMISS_WARNING_MODAL_ALERT_TITLE: 'Відкрити сповіщення?',
  DISMISS_WARNING_MODAL_ALERT_BODY:
    'Якщо відкрити сповіщення, ви вийдете з цього екрана, і зміни можуть не зберегтися.',
  DISMISS_WARNING_MODAL_ALERT_CANCEL_BUTTON: 'Залишитися',
  DISMISS_WARNING_MODAL_ALERT_TITLE_ACCEPT_BUTTON: 'Відкрити',
  NO_STORAGE_TITLE: "Пам'ять заповнена",
  NO_STORAGE_DESCRIPTION: 'Видаліть із пристрою старі відео або фото,\nщоб користуватися застосунком Vop.',
  TRY_AGAIN_BUTTON_TITLE: 'Повторити',
  SCREEN_MISSING_TITLE: 'Не вдалося відкрити цей екран',
  SCREEN_MISSING_BODY: 'Перевірте з’єднання і спробуйте ще раз.',
} satisfies Texts;
