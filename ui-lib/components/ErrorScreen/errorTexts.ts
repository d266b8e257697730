import { once } from 'es-toolkit';
import { uiI18n } from '../../strings/index.ts';

export const errorTexts = once(() => ({
  failure: uiI18n.i18n('ErrorScreen.DEFAULT_TITLE'),
  failureAdvice: uiI18n.i18n('ErrorScreen.DEFAULT_SUBTITLE'),
  offline: uiI18n.i18n('ErrorScreen.NO_CONNECTION_TITLE'),
  noPermission: uiI18n.i18n('ErrorScreen.NO_PERMISSION_TITLE'),
  noPermissionAdvice: uiI18n.i18n('ErrorScreen.NO_PERMISSION_SUBTITLE'),
  refresh: uiI18n.i18n('ErrorScreen.MAIN_CTA'),
}));
