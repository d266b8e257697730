import { NativeComponents } from '@vop/platform';
import { getHosts } from '../../core/index.ts';
import { pathSegment } from '../../core/tools/url.ts';

/** Read when used: the hosts are set when the app starts. */
export const engineServerUrls = {
  get APPS_BASE_URL() {
    return getHosts().apps;
  },
  get VOP_COM_BASE_URL() {
    return getHosts().web;
  },
  get BASE_HUB_KIT_NOTIFICATIONS_ENDPOINT_URL() {
    return `${getHosts().web}/_api/ping/push-notifications`;
  },
  get BASE_PING_NOTIFICATIONS_ENDPOINT_URL() {
    return `${getHosts().apps}/_api/ping/push-notifications`;
  },
  get LOGIN_SERVER_INJECT_COOKIES_URL() {
    return `${getHosts().web}/_api/vop-html-login-webapp/user/paramsToCookies`;
  },
};

/** The addresses of the state servers, for the running app kind. */
export function getEndpoints() {
  const { APPS_BASE_URL, VOP_COM_BASE_URL } = engineServerUrls;
  const v1 = `${APPS_BASE_URL}/_api/app-state/v1`;
  const v2 = `${APPS_BASE_URL}/app-state/api/v2`;
  const facade = `${APPS_BASE_URL}/api/v1/mobile-platform-facade/business`;
  const tailoredBusiness = () => pathSegment(NativeComponents.TailoredApps.getMsid());

  return {
    APP: `${v2}/app`,
    SERVICE_PROVISION: `${VOP_COM_BASE_URL}/vopapp/api/v1/businesses/provision-services`,
    USER_STATE: engine.state.system.app.exhaustiveSelect({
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
    /** Only for the app kind that people may use without a sign-in. */
    VISITOR: engine.state.system.app.select({
      tailored: () => `${v1}/visitor/tailored/state/${tailoredBusiness()}`,
    }),
    VOPAPP_V2_BUSINESS: `${APPS_BASE_URL}/vopapp/api/v2/business`,
    RECENT_BUSINESSES: `${APPS_BASE_URL}/vopapp/api/v1/businesses/recent`,
  };
}
