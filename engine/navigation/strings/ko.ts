/*
 * Holds the Korean texts under the keys of en.ts.
 */
import type { Texts } from './en.ts';

/**
 * Sentences use the polite "요" endings, while buttons are short noun-like phrases.
 * NO_STORAGE_DESCRIPTION breaks before the words for "old videos".
 */
export default {
  ERROR_SCREEN_REFRESH_CTA: '새로고침',
  KILL_SWITCH_TITLE: '업데이트가 있어요',
  KILL_SWITCH_SUBTITLE: '지금 설치하고 새로운 기능을 써 보세요.',
  KILL_SWITCH_CTA: '지금 업데이트',
  DISMISS_WARNING_MODAL_ALERT_TITLE: '이 알림을 열까요?',
  DISMISS_WARNING_MODAL_ALERT_BODY: '알림을 열면 이 화면에서 나가게 되고, 변경 내용이 저장되지 않을 수 있어요.',
  DISMISS_WARNING_MODAL_ALERT_CANCEL_BUTTON: '이 화면에 머물기',
  DISMISS_WARNING_MODAL_ALERT_TITLE_ACCEPT_BUTTON: '알림 보기',
  NO_STORAGE_TITLE: '저장 공간이 가득 찼어요',
  NO_STORAGE_DESCRIPTION: 'Vop 앱을 사용하려면 기기에서\n오래된 동영상이나 사진을 지워 주세요.',
  TRY_AGAIN_BUTTON_TITLE: '다시 시도',
  SCREEN_MISSING_TITLE: '이 화면을 열지 못했어요',
  SCREEN_MISSING_BODY: '연결을 확인하고 다시 시도해 주세요.',
} satisfies Texts;
