import { attribution } from '@vop/platform';
import { useState } from 'react';
import type { AuthConfig } from '../config/AuthConfig.ts';
import { staticState } from '../constants.ts';
import { showModal, useComponentDidAppear } from '../navigation.ts';
import { ScreenNames } from '../screenNames.ts';
import { getLatestSSO, isSSOEnabled, isSSOSupportedForLoginMethod } from './sso.ts';

/** Whoever came through a link wants to go where it leads. */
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

/** Each time the screen appears: offers to go on as the user of another app of the family, once in a process. */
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
