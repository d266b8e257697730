/*
 * Holds the Dutch wording for the update prompt, the warning before a notification replaces the
 * current screen, the full-storage notice and the messages for a screen that fails to open.
 */
import type { Texts } from './en.ts';

/**
 * The curly apostrophes in "video’s" and "foto’s" don't end the single-quoted string; a straight
 * one would need escaping.
 */
export default {
  ERROR_SCREEN_REFRESH_CTA: 'Vernieuwen',
  KILL_SWITCH_TITLE: 'Er is een update',
  KILL_SWITCH_SUBTITLE: 'Installeer hem nu en ontdek de nieuwe functies.',
  KILL_SWITCH_CTA: 'Aan de slag',
  DISMISS_WARNING_MODAL_ALERT_TITLE: 'Deze melding openen?',
  DISMISS_WARNING_MODAL_ALERT_BODY:
    'Als je deze melding opent, verlaat je dit scherm. Je wijzigingen worden dan misschien niet opgeslagen.',
  DISMISS_WARNING_MODAL_ALERT_CANCEL_BUTTON: 'Hier blijven',
  DISMISS_WARNING_MODAL_ALERT_TITLE_ACCEPT_BUTTON: 'Melding bekijken',
  NO_STORAGE_TITLE: 'Je opslagruimte is vol',
  NO_STORAGE_DESCRIPTION: 'Verwijder oude video’s of foto’s van je\ntoestel om de Vop-app te gebruiken.',
  TRY_AGAIN_BUTTON_TITLE: 'Opnieuw proberen',
  SCREEN_MISSING_TITLE: 'Dit scherm ging niet open',
  SCREEN_MISSING_BODY: 'Controleer je verbinding en probeer het nog eens.',
} satisfies Texts;
