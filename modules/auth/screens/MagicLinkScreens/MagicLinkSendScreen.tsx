/*
 * Sends the user a new login link, or explains that a link didn't work and offers a new one. The
 * screen switches from the first page to the second when sending fails, and doesn't switch back.
 * Both pages use the same server API and report their buttons through `logPress`, which adds the
 * module's current `screenName`.
 */
import { type ConnectivityGuardProps, inBackground, MagicLinkErrorPage, MagicLinkSendPage } from '@vop/sign-in-kit';
import { asVopScreen } from '@vop/ui-lib';
import { useState } from 'react';
import { BiLogger } from '../../bi.ts';
import { setWelcomeScreenRoot, withoutTopBarBorder } from '../../navigation.ts';
import { withRequireConnectivity } from '../../services/connectivity.ts';
import { usersServerApi } from '../../services/usersServer.ts';
import { testIDs } from '../../testIDs.ts';

export interface MagicLinkSendParams {
  /** The recipient. After a failed link, `encryptedToken` identifies the recipient instead. */
  userId?: string;
  encryptedToken?: string;
  passportId?: string;
  /** Whether the user's login link didn't work. */
  isMagicLinkError?: boolean;
}

/** The screen's name in analytics. Kept when the screen closes. */
let screenName = 'get-new-login-link';

/**
 * Reads `screenName` at the time of the press. A button pressed after the email was sent is thus
 * reported under `link-sent`, although the function itself never changes.
 */
const logPress = (buttonName: string) => BiLogger.logMagicLinkLoginFlowButtonPressed({ screenName, buttonName });

function MagicLinkSend({ isMagicLinkError = false, ...props }: MagicLinkSendParams & ConnectivityGuardProps) {
  // The parameter only sets the starting page. Later changes to it have no effect, since the state
  // belongs to the screen from then on.
  const [isError, setIsError] = useState(isMagicLinkError);
  if (isError) {
    return (
      <MagicLinkErrorPage
        {...props}
        api={usersServerApi}
        logPress={logPress}
        onBackToLogin={() => inBackground(() => setWelcomeScreenRoot())}
        testIDs={{
          page: testIDs.MAGIC_LINK_ERROR_STATE_SCREEN,
          getNew: testIDs.MAGIC_LINK_LOGIN_ERROR_CTA,
          backToLogin: testIDs.MAGIC_LINK_LOGIN_ERROR_SECONDARY_CTA,
          toast: testIDs.MAGIC_LINK_SUCCESS_TOAST,
        }}
      />
    );
  }
  return (
    <MagicLinkSendPage
      {...props}
      api={usersServerApi}
      logPress={logPress}
      onSent={() => {
        // A plain variable is enough here: it is read on the next press and doesn't affect what is
        // rendered.
        screenName = 'link-sent';
      }}
      onFailure={() => {
        // Changed along with the page, so that presses on the error page are reported under the
        // new name.
        screenName = 'magic-link-login-error';
        setIsError(true);
      }}
      testIDs={{
        page: testIDs.MAGIC_LINK_STATE_SCREEN,
        send: testIDs.MAGIC_LINK_SEND_CTA,
        openMail: testIDs.MAGIC_LINK_SEND_SUCCESS_CTA,
        sendAgain: testIDs.MAGIC_LINK_SEND_SUCCESS_SECONDARY_CTA,
        toast: testIDs.MAGIC_LINK_SUCCESS_TOAST,
      }}
    />
  );
}
MagicLinkSend.options = withoutTopBarBorder;

export const MagicLinkSendScreen = asVopScreen(withRequireConnectivity(MagicLinkSend));
