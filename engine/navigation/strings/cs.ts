/*
 * Holds the Czech texts, checked by the compiler against the keys of en.ts, where a missing key is
 * allowed.
 */
import type { Texts } from './en.ts';

/**
 * The texts address the user formally, in the plural form. NO_STORAGE_DESCRIPTION breaks after the
 * comma, before the clause that gives the purpose.
 */
export default {
  ERROR_SCREEN_REFRESH_CTA: 'Obnovit',
  KILL_SWITCH_TITLE: 'Je tu aktualizace',
  KILL_SWITCH_SUBTITLE: 'Nainstalujte si ji a vyzkoušejte nové funkce.',
  KILL_SWITCH_CTA: 'Jdeme na to',
  DISMISS_WARNING_MODAL_ALERT_TITLE: 'Otevřít oznámení?',
  DISMISS_WARNING_MODAL_ALERT_BODY: 'Když oznámení otevřete, opustíte tuto obrazovku a vaše změny se možná neuloží.',
  DISMISS_WARNING_MODAL_ALERT_CANCEL_BUTTON: 'Zůstat tady',
  DISMISS_WARNING_MODAL_ALERT_TITLE_ACCEPT_BUTTON: 'Zobrazit oznámení',
  NO_STORAGE_TITLE: 'Úložiště je plné',
  NO_STORAGE_DESCRIPTION: 'Smažte v zařízení stará videa nebo fotky,\nabyste mohli používat aplikaci Vop.',
  TRY_AGAIN_BUTTON_TITLE: 'Zkusit znovu',
  SCREEN_MISSING_TITLE: 'Obrazovku se nepodařilo otevřít',
  SCREEN_MISSING_BODY: 'Zkontrolujte připojení a zkuste to znovu.',
} satisfies Texts;
