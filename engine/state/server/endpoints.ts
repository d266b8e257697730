/*
 * Builds the URLs for the server calls from the current hosts and the app kind. The user-state
 * path depends on the app kind, and the `tailored` paths end with a segment read from the native
 * module. `getHosts` runs on each call, so a caller that keeps the result also keeps its hosts.
 */
import { NativeComponents } from '@vop/platform';
import { type AppKind, getExhaustiveSelectFunction, getSelectFunction } from '../../base/appKind.ts';
import { getHosts } from '../../base/hosts.ts';
import { pathSegment } from '../../base/url.ts';

/** URLs of our servers for the running app. */
export function getEndpoints(app: AppKind) {
  const { apps, web } = getHosts();
  const v1 = `${apps}/_api/app-state/v1`;
  const v2 = `${apps}/app-state/api/v2`;
  const facade = `${apps}/api/v1/mobile-platform-facade/business`;
  // A function, so that the native module is asked only inside the `tailored` cases.
  const tailoredBusiness = () => pathSegment(NativeComponents.TailoredApps.getMsid());

  return {
    APP: `${v2}/app`,
    SERVICE_PROVISION: `${web}/vopapp/api/v1/businesses/provision-services`,
    USER_STATE: getExhaustiveSelectFunction(app)({
      commons: () => `${v1}/user/state`,
      steward: () => `${v1}/user/steward/state`,
      workout: () => `${v1}/user/workout/state`,
      eateries: () => `${v1}/user/eat/state`,
      tailored: () => `${v1}/user/tailored/state/${tailoredBusiness()}`,
      sigilforge: () => `${v1}/user/steward/state`,
    }),
    USER_BUSINESSES: `${v2}/user/businesses`,
    USER_SINGLE_BUSINESS: `${v1}/user/businesses`,
    USER_BUSINESSES_SELECT: `${facade}/select`,
    USER_BUSINESSES_STATUS: facade,
    USER_PREFERENCES: `${v2}/user/userInfo/preferences`,
    /** Only for the app kind that can be used without signing in. */
    VISITOR: getSelectFunction(app)({
      // The other app kinds have no case here; `getVisitor` uses `APP` when this gives no URL.
      tailored: () => `${v1}/visitor/tailored/state/${tailoredBusiness()}`,
    }),
    VOPAPP_V2_BUSINESS: `${apps}/vopapp/api/v2/business`,
    RECENT_BUSINESSES: `${apps}/vopapp/api/v1/businesses/recent`,
    INJECT_COOKIES: `${web}/_api/vop-html-login-webapp/user/paramsToCookies`,
  };
}
