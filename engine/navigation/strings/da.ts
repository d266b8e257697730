/*
 * Holds the Danish texts for the keys that en.ts defines; the type import is erased, so English
 * isn't loaded with them.
 */
import type { Texts } from './en.ts';

/**
 * The texts address the user with the informal "du". NO_STORAGE_DESCRIPTION breaks in mid-phrase,
 * before "enhed", as the English text does before "device".
 */
export default {
  ERROR_SCREEN_REFRESH_CTA: 'Opdater',
  KILL_SWITCH_TITLE: 'Der er en opdatering',
  KILL_SWITCH_SUBTITLE: 'Installer den nu, og få nye funktioner.',
  KILL_SWITCH_CTA: 'Kom i gang',
  DISMISS_WARNING_MODAL_ALERT_TITLE: 'Vil du åbne notifikationen?',
  DISMISS_WARNING_MODAL_ALERT_BODY:
    'Hvis du åbner notifikationen, forlader du skærmen, og dine ændringer bliver måske ikke gemt.',
  DISMISS_WARNING_MODAL_ALERT_CANCEL_BUTTON: 'Bliv her',
  DISMISS_WARNING_MODAL_ALERT_TITLE_ACCEPT_BUTTON: 'Se notifikation',
  NO_STORAGE_TITLE: 'Din lagerplads er fuld',
  NO_STORAGE_DESCRIPTION: 'Slet gamle videoer eller billeder fra din\nenhed for at bruge Vop-appen.',
  TRY_AGAIN_BUTTON_TITLE: 'Prøv igen',
  SCREEN_MISSING_TITLE: 'Skærmen kunne ikke åbnes',
  SCREEN_MISSING_BODY: 'Tjek din forbindelse, og prøv igen.',
} satisfies Texts;
