/*
 * Holds the German texts under the keys of en.ts, which the compiler checks for unknown names but
 * not for gaps.
 */
import type { Texts } from './en.ts';

/**
 * The texts use the informal "du", so new ones should too. The typographic apostrophe in "geht’s"
 * needs no escape in a single-quoted string, unlike a straight one.
 */
export default {
  ERROR_SCREEN_REFRESH_CTA: 'Aktualisieren',
  KILL_SWITCH_TITLE: 'Ein Update ist da',
  KILL_SWITCH_SUBTITLE: 'Installiere es jetzt und freu dich auf neue Funktionen.',
  KILL_SWITCH_CTA: 'Los geht’s',
  DISMISS_WARNING_MODAL_ALERT_TITLE: 'Mitteilung öffnen?',
  DISMISS_WARNING_MODAL_ALERT_BODY:
    'Wenn du die Mitteilung öffnest, verlässt du diese Seite. Deine Änderungen werden dann vielleicht nicht gespeichert.',
  DISMISS_WARNING_MODAL_ALERT_CANCEL_BUTTON: 'Hierbleiben',
  DISMISS_WARNING_MODAL_ALERT_TITLE_ACCEPT_BUTTON: 'Mitteilung ansehen',
  NO_STORAGE_TITLE: 'Dein Speicher ist voll',
  NO_STORAGE_DESCRIPTION: 'Lösche alte Videos oder Fotos von deinem\nGerät, um die Vop-App zu nutzen.',
  TRY_AGAIN_BUTTON_TITLE: 'Erneut versuchen',
  SCREEN_MISSING_TITLE: 'Diese Seite ließ sich nicht öffnen',
  SCREEN_MISSING_BODY: 'Prüfe deine Verbindung und versuch es noch einmal.',
} satisfies Texts;
