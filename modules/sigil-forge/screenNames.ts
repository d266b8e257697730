/** Ids of the module's components. */
export const ScreenNames = {
  EDITOR: 'sigil-forge.SigilForge',
  SITE_SWITCHER: 'sigil-forge.SiteSwitcher',
  DOWNLOAD_LOGO: 'sigil-forge.DownloadLogo',
  LOGOUT_BUTTON: 'sigil-forge.LogoutButton',
  LOADER_OVERLAY: 'sigil-forge.LoaderOverlay',
} as const;
