/*
 * Holds the Italian texts, with keys limited to those of en.ts.
 */
import type { Texts } from './en.ts';

/**
 * The texts use the informal "tu". "Aggiorna" serves both the refresh and the update button, so a
 * change to one of them needn't apply to the other.
 */
export default {
  ERROR_SCREEN_REFRESH_CTA: 'Aggiorna',
  KILL_SWITCH_TITLE: 'È disponibile un aggiornamento',
  KILL_SWITCH_SUBTITLE: 'Installalo subito e scopri le novità.',
  KILL_SWITCH_CTA: 'Aggiorna',
  DISMISS_WARNING_MODAL_ALERT_TITLE: 'Aprire la notifica?',
  DISMISS_WARNING_MODAL_ALERT_BODY:
    'Se la apri, uscirai da questa schermata e potresti perdere le modifiche non salvate.',
  DISMISS_WARNING_MODAL_ALERT_CANCEL_BUTTON: 'Resta qui',
  DISMISS_WARNING_MODAL_ALERT_TITLE_ACCEPT_BUTTON: 'Vedi notifica',
  NO_STORAGE_TITLE: 'Spazio esaurito',
  NO_STORAGE_DESCRIPTION: 'Elimina qualche foto o video\nper usare l’app di Vop.',
  TRY_AGAIN_BUTTON_TITLE: 'Riprova',
  SCREEN_MISSING_TITLE: 'Impossibile aprire questa schermata',
  SCREEN_MISSING_BODY: 'Controlla la connessione e riprova.',
} satisfies Texts;
