import { once } from 'es-toolkit';
import { uiI18n } from '../../strings/index.ts';

const FULL_STOP = /[.。।]$/;

export const errorTexts = once(() => {
  // The Arabic title has two full stops.
  const failure = uiI18n.i18n('ErrorScreen.DEFAULT_TITLE').replace(/\.+$/, '.');
  const failureAdvice = uiI18n.i18n('ErrorScreen.DEFAULT_SUBTITLE');
  // If the title has no full stop, add the one that this language uses.
  const [fullStop = ''] = FULL_STOP.exec(failureAdvice) ?? [];
  return {
    failure,
    failureSentence: FULL_STOP.test(failure) ? failure : failure + fullStop,
    failureAdvice,
    offline: uiI18n.i18n('ErrorScreen.NO_CONNECTION_TITLE'),
    noPermission: uiI18n.i18n('ErrorScreen.NO_PERMISSION_TITLE'),
    noPermissionAdvice: uiI18n.i18n('ErrorScreen.NO_PERMISSION_SUBTITLE'),
    refresh: uiI18n.i18n('ErrorScreen.MAIN_CTA'),
  };
});
