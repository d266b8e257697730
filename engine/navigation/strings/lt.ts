/*
 * Holds the Lithuanian wording for the update prompt, the warning before a notification replaces
 * the current screen, the full-storage notice and the messages for a screen that fails to open.
 */
import type { Texts } from './en.ts';

/**
 * The \n in the storage text is a line break that the reader sees, so move it when rewording.
 */
export default {
  ERROR_SCREEN_REFRESH_CTA: 'Atnaujinti',
  KILL_SWITCH_TITLE: 'Yra naujinys',
  KILL_SWITCH_SUBTITLE: 'Įdiekite jį dabar ir išbandykite naujas funkcijas.',
  KILL_SWITCH_CTA: 'Pirmyn',
  DISMISS_WARNING_MODAL_ALERT_TITLE: 'Atidaryti pranešimą?',
  DISMISS_WARNING_MODAL_ALERT_BODY:
    'Jei atidarysite pranešimą, išeisite iš šio ekrano, o pakeitimai gali būti neišsaugoti.',
  DISMISS_WARNING_MODAL_ALERT_CANCEL_BUTTON: 'Likti čia',
  DISMISS_WARNING_MODAL_ALERT_TITLE_ACCEPT_BUTTON: 'Žiūrėti pranešimą',
  NO_STORAGE_TITLE: 'Nebėra vietos',
  NO_STORAGE_DESCRIPTION: 'Ištrinkite iš įrenginio senus vaizdo įrašus\nar nuotraukas, kad galėtumėte naudoti „Vop“.',
  TRY_AGAIN_BUTTON_TITLE: 'Bandyti dar kartą',
  SCREEN_MISSING_TITLE: 'Nepavyko atidaryti šio ekrano',
  SCREEN_MISSING_BODY: 'Patikrinkite ryšį ir bandykite dar kartą.',
} satisfies Texts;
