import { attribution, showModal } from '@vop/platform';
import type { AuthConfig } from '@vop/sign-in-kit';
import { useState } from 'react';
import { staticState } from '../constants.ts';
import { useComponentDidAppear } from '../navigation.ts';
import { ScreenNames } from '../screenNames.ts';
import { getLatestSSO, isSSOEnabled, isSSOSupportedForLoginMethod } from './sso.ts';

/** Whether a link opened the app. Don't offer single sign-on then, so that the link's target opens directly. */
async function hasBranchLink(): Promise<boolean> {
  try {
    return Boolean((await attribution.getLatestReferringParams()).link);
  } catch (error) {
    console.log('auth.useSSO.hasBranchLink error', error);
    return false;
  }
}

async function offerLatestUser() {
  const ssoData = await getLatestSSO();
  if (!ssoData || !isSSOSupportedForLoginMethod(ssoData.loginMethod) || staticState.didShowSSO) return;
  staticState.didShowSSO = true;
  await showModal(ScreenNames.SSO_SCREEN, { ssoData });
}

/** Offers to continue as the user of another app of the family when the screen appears, once per process. */
export function useSSO(appConfig: AuthConfig | undefined, componentId: string, onAppear?: () => void) {
  const shouldCheck = Boolean(appConfig) && isSSOEnabled() && !staticState.didShowSSO && !staticState.didLogout;
  const [isLoading, setIsLoading] = useState(shouldCheck);

  useComponentDidAppear(async () => {
    try {
      onAppear?.();
      if (!shouldCheck || (await hasBranchLink())) return;
      setIsLoading(true);
      await offerLatestUser();
    } catch (error) {
      console.log('openSSOIfNeed', error);
    } finally {
      setIsLoading(false);
    }
  }, componentId);

  return { isLoading };
}
