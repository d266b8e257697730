/*
 * Holds the Turkish wording for the update prompt, the warning before a notification replaces the
 * current screen, the full-storage notice and the messages for a screen that fails to open.
 */
import type { Texts } from './en.ts';

/**
 * Full sentences address the reader formally, while button labels such as "Burada kal" use the
 * short form.
 */
export default {
  ERROR_SCREEN_REFRESH_CTA: 'Yenile',
  KILL_SWITCH_TITLE: 'Yeni bir güncelleme var',
  KILL_SWITCH_SUBTITLE: 'Şimdi yükleyin ve yeni özellikleri keşfedin.',
  KILL_SWITCH_CTA: 'Şimdi güncelle',
  DISMISS_WARNING_MODAL_ALERT_TITLE: 'Bildirim açılsın mı?',
  DISMISS_WARNING_MODAL_ALERT_BODY:
    'Bildirimi açarsanız bu ekrandan çıkarsınız ve değişiklikleriniz kaydedilmeyebilir.',
  DISMISS_WARNING_MODAL_ALERT_CANCEL_BUTTON: 'Burada kal',
  DISMISS_WARNING_MODAL_ALERT_TITLE_ACCEPT_BUTTON: 'Bildirimi gör',
  NO_STORAGE_TITLE: 'Depolama alanınız dolu',
  NO_STORAGE_DESCRIPTION: 'Vop uygulamasını kullanmak için\ncihazınızdaki eski video veya fotoğrafları silin.',
  TRY_AGAIN_BUTTON_TITLE: 'Tekrar dene',
  SCREEN_MISSING_TITLE: 'Bu ekran açılamadı',
  SCREEN_MISSING_BODY: 'Bağlantınızı kontrol edip tekrar deneyin.',
} satisfies Texts;
