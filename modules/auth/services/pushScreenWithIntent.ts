/*
 * Starts the sign-in with either the choice of methods or the email screen, depending on the
 * config. The intent is bound first and the component id is passed later, so the resulting
 * functions can be kept in a table such as `welcomeSteps`.
 */
import { pushScreen } from '@vop/platform';
import type { InviteObject } from '@vop/sign-in-kit';
import { authConfigService } from '../config/authConfigService.ts';
import { COMMONS_GOOGLE_CLIENT_ID, Intent } from '../constants.ts';
import { withoutTopBarBorder } from '../navigation.ts';
import { ScreenNames } from '../screenNames.ts';
import { testIDs } from '../testIDs.ts';

/** Returns a function that opens the first sign-in screen on a component's stack. */
export const pushScreenWithIntent =
  (intent: Intent, googleClientId: string = COMMONS_GOOGLE_CLIENT_ID, link?: string) =>
  (componentId: string, inviteObject?: InviteObject): Promise<void> => {
    const props = { intent, inviteObject, link, googleClientId };
    // Read when the function is called, so the config needn't be loaded yet when `welcomeSteps` is
    // built.
    return authConfigService.requireConfig().socialLoginEnabled
      ? pushScreen(componentId, ScreenNames.AUTH_METHODS, props, withoutTopBarBorder())
      : pushScreen(
          componentId,
          ScreenNames.ENTER_EMAIL_SCREEN,
          { ...props, disableSocial: true },
          withoutTopBarBorder(),
        );
  };

/** The actions of the welcome screen's buttons, by test id. */
export const welcomeSteps = {
  [testIDs.START_CREATING]: pushScreenWithIntent(Intent.START_CREATING),
  [testIDs.EXISTING_USER]: pushScreenWithIntent(Intent.EXISTING_USER),
};
