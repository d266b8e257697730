/*
 * Holds the Spanish texts, with keys limited to those of en.ts.
 */
import type { Texts } from './en.ts';

/**
 * The informal "tú" is used throughout. ERROR_SCREEN_REFRESH_CTA and KILL_SWITCH_CTA share the
 * word "Actualizar" but label different actions, reloading and updating, so they remain separate
 * keys.
 */
export default {
  ERROR_SCREEN_REFRESH_CTA: 'Actualizar',
  KILL_SWITCH_TITLE: 'Hay una nueva versión',
  KILL_SWITCH_SUBTITLE: 'Instálala ahora y descubre las novedades.',
  KILL_SWITCH_CTA: 'Actualizar',
  DISMISS_WARNING_MODAL_ALERT_TITLE: '¿Abrir la notificación?',
  DISMISS_WARNING_MODAL_ALERT_BODY:
    'Si la abres, saldrás de esta pantalla y podrías perder los cambios que no hayas guardado.',
  DISMISS_WARNING_MODAL_ALERT_CANCEL_BUTTON: 'Quedarme aquí',
  DISMISS_WARNING_MODAL_ALERT_TITLE_ACCEPT_BUTTON: 'Ver notificación',
  NO_STORAGE_TITLE: 'No queda espacio',
  NO_STORAGE_DESCRIPTION: 'Borra fotos u otros archivos\npara poder usar la app de Vop.',
  TRY_AGAIN_BUTTON_TITLE: 'Reintentar',
  SCREEN_MISSING_TITLE: 'No se pudo abrir esta pantalla',
  SCREEN_MISSING_BODY: 'Revisa tu conexión y vuelve a intentarlo.',
} satisfies Texts;
