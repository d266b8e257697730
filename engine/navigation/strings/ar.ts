/*
 * Holds the Arabic texts under the keys of en.ts; a key unknown there fails to compile.
 */
import type { Texts } from './en.ts';

/**
 * The line break in NO_STORAGE_DESCRIPTION comes before the words for the purpose. "Vop" stays in
 * Latin letters within the right-to-left text.
 */
export default {
  ERROR_SCREEN_REFRESH_CTA: 'تحديث',
  KILL_SWITCH_TITLE: 'يتوفر تحديث جديد',
  KILL_SWITCH_SUBTITLE: 'ثبّته الآن واستمتع بالميزات الجديدة.',
  KILL_SWITCH_CTA: 'التحديث الآن',
  DISMISS_WARNING_MODAL_ALERT_TITLE: 'هل تريد فتح الإشعار؟',
  DISMISS_WARNING_MODAL_ALERT_BODY: 'إذا فتحت الإشعار فستغادر هذه الشاشة، وقد لا تُحفظ تغييراتك.',
  DISMISS_WARNING_MODAL_ALERT_CANCEL_BUTTON: 'البقاء هنا',
  DISMISS_WARNING_MODAL_ALERT_TITLE_ACCEPT_BUTTON: 'عرض الإشعار',
  NO_STORAGE_TITLE: 'مساحة التخزين ممتلئة',
  NO_STORAGE_DESCRIPTION: 'احذف من جهازك مقاطع فيديو أو صورًا قديمة\nلتتمكن من استخدام تطبيق Vop.',
  TRY_AGAIN_BUTTON_TITLE: 'إعادة المحاولة',
  SCREEN_MISSING_TITLE: 'تعذّر فتح هذه الشاشة',
  SCREEN_MISSING_BODY: 'تحقق من اتصالك ثم حاول مرة أخرى.',
} satisfies Texts;
