/**
 * Logs what the user does in this product. The functions in `bi` pass an event number to `log`,
 * which adds the shared fields last, so that an event's own fields can't replace them. Callers
 * don't wait for the result.
 */
const SOURCE = 139;

enum Events {
  DOWNLOAD_LOGO_PRESS = 102,
  SHARE_LOGO_PRESS = 103,
  NAVIGATION_BACK_BUTTON_PRESS = 104,
  SITE_SWITCHER_PRESS = 105,
  SITE_SELECTED = 106,
  SITE_SWITCHER_DISMISSED = 107,
}

// `msid` is null because none of these events belongs to a business.
const log = (evid: number, fields?: object) => void engine.bi.log({ ...fields, msid: null, evid, src: SOURCE });

export const bi = {
  downloadLogoPressed: () => log(Events.DOWNLOAD_LOGO_PRESS),
  shareLogoPressed: () => log(Events.SHARE_LOGO_PRESS),
  navigationBackButtonPressed: (screenName?: string) => log(Events.NAVIGATION_BACK_BUTTON_PRESS, { screenName }),
  siteSwitcherButtonPressed: () => log(Events.SITE_SWITCHER_PRESS),
  siteSelected: () => log(Events.SITE_SELECTED),
  siteSwitcherDismissed: () => log(Events.SITE_SWITCHER_DISMISSED),
};
