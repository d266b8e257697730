/*
 * Holds the Polish wording for the update prompt, the warning before a notification replaces the
 * current screen, the full-storage notice and the messages for a screen that fails to open.
 */
import type { Texts } from './en.ts';

/**
 * The storage text breaks after its comma, so the \n takes the place of a space there.
 */
export default {
  ERROR_SCREEN_REFRESH_CTA: 'Odśwież',
  KILL_SWITCH_TITLE: 'Dostępna jest aktualizacja',
  KILL_SWITCH_SUBTITLE: 'Zainstaluj ją i korzystaj z nowych funkcji.',
  KILL_SWITCH_CTA: 'Zaczynamy',
  DISMISS_WARNING_MODAL_ALERT_TITLE: 'Otworzyć powiadomienie?',
  DISMISS_WARNING_MODAL_ALERT_BODY: 'Jeśli otworzysz powiadomienie, opuścisz ten ekran, a zmiany mogą się nie zapisać.',
  DISMISS_WARNING_MODAL_ALERT_CANCEL_BUTTON: 'Zostań tutaj',
  DISMISS_WARNING_MODAL_ALERT_TITLE_ACCEPT_BUTTON: 'Zobacz powiadomienie',
  NO_STORAGE_TITLE: 'Brak miejsca w pamięci',
  NO_STORAGE_DESCRIPTION: 'Usuń z urządzenia stare filmy lub zdjęcia,\naby korzystać z aplikacji Vop.',
  TRY_AGAIN_BUTTON_TITLE: 'Spróbuj ponownie',
  SCREEN_MISSING_TITLE: 'Nie udało się otworzyć tego ekranu',
  SCREEN_MISSING_BODY: 'Sprawdź połączenie i spróbuj ponownie.',
} satisfies Texts;
