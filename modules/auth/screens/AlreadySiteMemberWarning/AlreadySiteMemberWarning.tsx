/*
 * Tells a user who is already a member of a business's site that the account exists there. The
 * page comes from the sign-in kit, and this module hands it the running app's name, the analytics
 * logger and the password reset.
 */
import { type ConnectivityGuardProps, type SiteMember, SiteMemberWarning } from '@vop/sign-in-kit';
import { asVopScreen } from '@vop/ui-lib';
import { BiLogger } from '../../bi.ts';
import { AppNameFull } from '../../constants.ts';
import { withRequireConnectivity } from '../../services/connectivity.ts';
import { loginService } from '../../services/loginService.ts';

/**
 * Reads the engine's state when called, so the name is looked up while the screen renders and not
 * when the module loads.
 */
const getAppName = () =>
  engine.state.system.app.select({
    commons: () => AppNameFull.PLAZO,
    steward: () => AppNameFull.KEEPER,
    workout: () => AppNameFull.STAMO,
    eateries: () => AppNameFull.FORKO,
    sigilforge: () => AppNameFull.SIGILFORGE,
  });

const Warning = (props: SiteMember & ConnectivityGuardProps & { componentId: string }) => (
  <SiteMemberWarning
    {...props}
    appName={getAppName()}
    analytics={BiLogger}
    resetSitePassword={loginService.resetSitePassword}
  />
);

/** Like all screens with a `businessId`, this one uses the business's theme. */
export const AlreadySiteMemberWarning = asVopScreen(withRequireConnectivity(Warning));
