/*
 * Holds the Chinese wording, in traditional characters, for the update prompt, the notification
 * warning, the full-storage notice and the messages for a screen that fails to open.
 */
import type { Texts } from './en.ts';

/**
 * Punctuation is full-width, as in the rest of the Chinese text.
 */
export default {
  ERROR_SCREEN_REFRESH_CTA: '重新整理',
  KILL_SWITCH_TITLE: '有新版本可以更新',
  KILL_SWITCH_SUBTITLE: '立即安裝，體驗全新功能。',
  KILL_SWITCH_CTA: '立即更新',
  DISMISS_WARNING_MODAL_ALERT_TITLE: '要開啟這則通知嗎？',
  DISMISS_WARNING_MODAL_ALERT_BODY: '開啟通知後會離開這個畫面，你的變更可能不會儲存。',
  DISMISS_WARNING_MODAL_ALERT_CANCEL_BUTTON: '留在這裡',
  DISMISS_WARNING_MODAL_ALERT_TITLE_ACCEPT_BUTTON: '查看通知',
  NO_STORAGE_TITLE: '儲存空間已滿',
  NO_STORAGE_DESCRIPTION: '請刪除裝置上的舊影片或相片，\n才能使用 Vop 應用程式。',
  TRY_AGAIN_BUTTON_TITLE: '再試一次',
  SCREEN_MISSING_TITLE: '無法開啟這個畫面',
  SCREEN_MISSING_BODY: '請檢查連線，然後再試一次。',
} satisfies Texts;
