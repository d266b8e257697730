/*
 * Lets a user confirm an account by email and then connects the user to the business's site. The
 * kit's page runs the steps, while this module supplies the requests, the analytics and the test
 * IDs.
 */
import { ConfirmAccount, type ConfirmAccountProps, isConnected } from '@vop/sign-in-kit';
import { asVopScreen } from '@vop/ui-lib';
import { BiLogger } from '../../bi.ts';
import { withoutTopBarBorder } from '../../navigation.ts';
import { withRequireConnectivity } from '../../services/connectivity.ts';
import { loginService } from '../../services/loginService.ts';
import { testIDs } from '../../testIDs.ts';
import type { ConfirmAccountParams } from '../shared/finishSignIn.ts';

function Confirmation({ businessId, ...props }: ConfirmAccountProps & ConfirmAccountParams) {
  // Without a `businessId` no request is made and the answer is false. The `!` is fine because
  // `&&` has already ruled out undefined.
  const connect = async () => Boolean(businessId) && isConnected(await loginService.connectSiteMember(businessId!));
  // The order of the props matters: a `verifyConfirmation` from the caller replaces `connect`, but
  // `sendConfirmationEmail` comes after the spread and can't be replaced.
  return (
    <ConfirmAccount
      verifyConfirmation={connect}
      {...props}
      sendConfirmationEmail={loginService.sendConfirmationEmail}
      reportDone={() => BiLogger.reportLoginFlowButtonPressed({ screenName: 'Confirm_account_success_screen' })}
      testIDs={{
        page: testIDs.CONFIRM_ACCOUNT_STATE_SCREEN,
        send: testIDs.CONFIRM_ACCOUNT_SEND_EMAIL_CTA,
        done: testIDs.CONFIRM_ACCOUNT_DONE_CTA,
        openMail: testIDs.CONFIRM_ACCOUNT_CHECK_EMAIL_CTA,
        toast: testIDs.CONFIRM_ACCOUNT_SUCCESS_TITLE_TOAST,
      }}
    />
  );
}
Confirmation.options = withoutTopBarBorder;

export const ConfirmAccountScreen = asVopScreen(withRequireConnectivity(Confirmation));
