/*
 * Holds the Thai wording for the update prompt, the warning before a notification replaces the
 * current screen, the full-storage notice and the messages for a screen that fails to open.
 */
import type { Texts } from './en.ts';

/**
 * Thai puts no spaces between words, so the \n marks a chosen phrase boundary.
 */
export default {
  ERROR_SCREEN_REFRESH_CTA: 'รีเฟรช',
  KILL_SWITCH_TITLE: 'มีอัปเดตใหม่',
  KILL_SWITCH_SUBTITLE: 'ติดตั้งตอนนี้แล้วลองใช้ฟีเจอร์ใหม่ๆ',
  KILL_SWITCH_CTA: 'อัปเดตเลย',
  DISMISS_WARNING_MODAL_ALERT_TITLE: 'เปิดการแจ้งเตือนนี้ไหม',
  DISMISS_WARNING_MODAL_ALERT_BODY: 'หากเปิดการแจ้งเตือนนี้ คุณจะออกจากหน้านี้และการเปลี่ยนแปลงอาจไม่ถูกบันทึก',
  DISMISS_WARNING_MODAL_ALERT_CANCEL_BUTTON: 'อยู่หน้านี้ต่อ',
  DISMISS_WARNING_MODAL_ALERT_TITLE_ACCEPT_BUTTON: 'ดูการแจ้งเตือน',
  NO_STORAGE_TITLE: 'พื้นที่จัดเก็บเต็ม',
  NO_STORAGE_DESCRIPTION: 'ลบวิดีโอหรือรูปเก่าออกจากอุปกรณ์\nเพื่อใช้งานแอป Vop',
  TRY_AGAIN_BUTTON_TITLE: 'ลองอีกครั้ง',
  SCREEN_MISSING_TITLE: 'เปิดหน้านี้ไม่สำเร็จ',
  SCREEN_MISSING_BODY: 'ตรวจสอบการเชื่อมต่อแล้วลองอีกครั้ง',
} satisfies Texts;
