/*
 * Holds the Russian wording for the update prompt, the warning before a notification replaces the
 * current screen, the full-storage notice and the messages for a screen that fails to open.
 */
import type { Texts } from './en.ts';

/**
 * Refreshing after an error and installing the update share one word, yet each keeps its own key.
 */
export default {
  ERROR_SCREEN_REFRESH_CTA: 'Обновить',
  KILL_SWITCH_TITLE: 'Вышло обновление',
  KILL_SWITCH_SUBTITLE: 'Установите его и попробуйте новые функции.',
  KILL_SWITCH_CTA: 'Обновить',
  DISMISS_WARNING_MODAL_ALERT_TITLE: 'Открыть уведомление?',
  DISMISS_WARNING_MODAL_ALERT_BODY:
    'Если открыть уведомление, вы уйдёте с этого экрана, и изменения могут не сохраниться.',
  DISMISS_WARNING_MODAL_ALERT_CANCEL_BUTTON: 'Остаться',
  DISMISS_WARNING_MODAL_ALERT_TITLE_ACCEPT_BUTTON: 'Открыть',
  NO_STORAGE_TITLE: 'Память заполнена',
  NO_STORAGE_DESCRIPTION: 'Удалите с устройства старые видео или фото,\nчтобы пользоваться приложением Vop.',
  TRY_AGAIN_BUTTON_TITLE: 'Повторить',
  SCREEN_MISSING_TITLE: 'Не удалось открыть этот экран',
  SCREEN_MISSING_BODY: 'Проверьте соединение и попробуйте ещё раз.',
} satisfies Texts;
