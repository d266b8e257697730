/*
 * Holds the Japanese texts under the keys of en.ts.
 */
import type { Texts } from './en.ts';

/**
 * Sentences are in the polite style with full-width punctuation. NO_STORAGE_DESCRIPTION sets its
 * line break by hand, after the words for "from the device".
 */
export default {
  ERROR_SCREEN_REFRESH_CTA: '更新',
  KILL_SWITCH_TITLE: 'アップデートがあります',
  KILL_SWITCH_SUBTITLE: '今すぐインストールして、新しい機能をお試しください。',
  KILL_SWITCH_CTA: 'アップデートする',
  DISMISS_WARNING_MODAL_ALERT_TITLE: 'この通知を開きますか？',
  DISMISS_WARNING_MODAL_ALERT_BODY: '通知を開くとこの画面を離れるため、変更内容が保存されないことがあります。',
  DISMISS_WARNING_MODAL_ALERT_CANCEL_BUTTON: 'ここにとどまる',
  DISMISS_WARNING_MODAL_ALERT_TITLE_ACCEPT_BUTTON: '通知を見る',
  NO_STORAGE_TITLE: '空き容量がありません',
  NO_STORAGE_DESCRIPTION: 'Vop アプリを使うには、端末から\n古い動画や写真を削除してください。',
  TRY_AGAIN_BUTTON_TITLE: 'もう一度試す',
  SCREEN_MISSING_TITLE: 'この画面を開けませんでした',
  SCREEN_MISSING_BODY: '接続を確認して、もう一度お試しください。',
} satisfies Texts;
