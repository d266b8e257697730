/*
 * Holds the Portuguese wording, in its Brazilian form, for the update prompt, the warning before a
 * notification, the full-storage notice and the messages for a screen that fails to open.
 */
import type { Texts } from './en.ts';

/**
 * Refreshing and updating share the word "Atualizar", but remain separate keys.
 */
export default {
  ERROR_SCREEN_REFRESH_CTA: 'Atualizar',
  KILL_SWITCH_TITLE: 'Nova versão disponível',
  KILL_SWITCH_SUBTITLE: 'Instale agora e aproveite as novidades.',
  KILL_SWITCH_CTA: 'Atualizar',
  DISMISS_WARNING_MODAL_ALERT_TITLE: 'Abrir a notificação?',
  DISMISS_WARNING_MODAL_ALERT_BODY: 'Se abrir, você vai sair desta tela e pode perder as alterações que não salvou.',
  DISMISS_WARNING_MODAL_ALERT_CANCEL_BUTTON: 'Ficar aqui',
  DISMISS_WARNING_MODAL_ALERT_TITLE_ACCEPT_BUTTON: 'Ver notificação',
  NO_STORAGE_TITLE: 'Falta espaço no aparelho',
  NO_STORAGE_DESCRIPTION: 'Apague fotos ou vídeos antigos\npara usar o app da Vop.',
  TRY_AGAIN_BUTTON_TITLE: 'Tentar de novo',
  SCREEN_MISSING_TITLE: 'Não foi possível abrir esta tela',
  SCREEN_MISSING_BODY: 'Confira sua conexão e tente de novo.',
} satisfies Texts;
