import { once } from 'es-toolkit';
import { uiI18n } from '../../strings/index.ts';

export const errorTexts = once(() => {
  const failure = uiI18n.i18n('ErrorScreen.DEFAULT_TITLE');
  const failureAdvice = uiI18n.i18n('ErrorScreen.DEFAULT_SUBTITLE');
  // Ends as sentences do in the language.
  const [fullStop = ''] = /[.。।]$/.exec(failureAdvice) ?? [];
  return {
    failure,
    failureSentence: failure + fullStop,
    failureAdvice,
    offline: uiI18n.i18n('ErrorScreen.NO_CONNECTION_TITLE'),
    noPermission: uiI18n.i18n('ErrorScreen.NO_PERMISSION_TITLE'),
    noPermissionAdvice: uiI18n.i18n('ErrorScreen.NO_PERMISSION_SUBTITLE'),
    refresh: uiI18n.i18n('ErrorScreen.MAIN_CTA'),
  };
});
