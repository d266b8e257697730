/*
 * Holds the French texts, with keys limited to those of en.ts.
 */
import type { Texts } from './en.ts';

export default {
  ERROR_SCREEN_REFRESH_CTA: 'Actualiser',
  KILL_SWITCH_TITLE: 'Une mise à jour est disponible',
  KILL_SWITCH_SUBTITLE: 'Installez-la et découvrez les nouveautés.',
  KILL_SWITCH_CTA: 'Mettre à jour',
  DISMISS_WARNING_MODAL_ALERT_TITLE: 'Ouvrir la notification\u00A0?',
  DISMISS_WARNING_MODAL_ALERT_BODY:
    'En l’ouvrant, vous quitterez cet écran et pourriez perdre les modifications non enregistrées.',
  DISMISS_WARNING_MODAL_ALERT_CANCEL_BUTTON: 'Rester ici',
  DISMISS_WARNING_MODAL_ALERT_TITLE_ACCEPT_BUTTON: 'Voir la notification',
  NO_STORAGE_TITLE: 'Espace de stockage plein',
  NO_STORAGE_DESCRIPTION: 'Supprimez des photos ou des vidéos\npour utiliser l’application Vop.',
  TRY_AGAIN_BUTTON_TITLE: 'Réessayer',
  SCREEN_MISSING_TITLE: 'Impossible d’ouvrir cet écran',
  SCREEN_MISSING_BODY: 'Vérifiez votre connexion, puis réessayez.',
} satisfies Texts;
