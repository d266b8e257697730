/*
 * Holds the Swedish wording for the update prompt, the warning before a notification replaces the
 * current screen, the full-storage notice and the messages for a screen that fails to open.
 */
import type { Texts } from './en.ts';

/**
 * The compiler checks the object against Texts, so a misspelled key is reported here and not at
 * runtime.
 */
export default {
  ERROR_SCREEN_REFRESH_CTA: 'Uppdatera',
  KILL_SWITCH_TITLE: 'Det finns en uppdatering',
  KILL_SWITCH_SUBTITLE: 'Installera den nu och upptäck nya funktioner.',
  KILL_SWITCH_CTA: 'Kör igång',
  DISMISS_WARNING_MODAL_ALERT_TITLE: 'Vill du öppna notisen?',
  DISMISS_WARNING_MODAL_ALERT_BODY:
    'Om du öppnar notisen lämnar du den här skärmen, och dina ändringar kanske inte sparas.',
  DISMISS_WARNING_MODAL_ALERT_CANCEL_BUTTON: 'Stanna kvar',
  DISMISS_WARNING_MODAL_ALERT_TITLE_ACCEPT_BUTTON: 'Visa notis',
  NO_STORAGE_TITLE: 'Lagringsutrymmet är fullt',
  NO_STORAGE_DESCRIPTION: 'Ta bort gamla videor eller bilder från din\nenhet för att använda Vop-appen.',
  TRY_AGAIN_BUTTON_TITLE: 'Försök igen',
  SCREEN_MISSING_TITLE: 'Skärmen kunde inte öppnas',
  SCREEN_MISSING_BODY: 'Kontrollera anslutningen och försök igen.',
} satisfies Texts;
