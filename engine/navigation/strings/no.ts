/*
 * Holds the Norwegian wording for the update prompt, the warning before a notification replaces
 * the current screen, the full-storage notice and the messages for a screen that fails to open.
 */
import type { Texts } from './en.ts';

/**
 * Keys stay in English because callers look texts up by them; only the values are translated.
 */
export default {
  ERROR_SCREEN_REFRESH_CTA: 'Oppdater',
  KILL_SWITCH_TITLE: 'Det finnes en oppdatering',
  KILL_SWITCH_SUBTITLE: 'Installer den nå, og få nye funksjoner.',
  KILL_SWITCH_CTA: 'Kom i gang',
  DISMISS_WARNING_MODAL_ALERT_TITLE: 'Vil du åpne varselet?',
  DISMISS_WARNING_MODAL_ALERT_BODY:
    'Hvis du åpner varselet, forlater du denne skjermen, og endringene dine blir kanskje ikke lagret.',
  DISMISS_WARNING_MODAL_ALERT_CANCEL_BUTTON: 'Bli her',
  DISMISS_WARNING_MODAL_ALERT_TITLE_ACCEPT_BUTTON: 'Se varsel',
  NO_STORAGE_TITLE: 'Lagringsplassen er full',
  NO_STORAGE_DESCRIPTION: 'Slett gamle videoer eller bilder fra\nenheten for å bruke Vop-appen.',
  TRY_AGAIN_BUTTON_TITLE: 'Prøv igjen',
  SCREEN_MISSING_TITLE: 'Skjermen kunne ikke åpnes',
  SCREEN_MISSING_BODY: 'Sjekk forbindelsen og prøv igjen.',
} satisfies Texts;
