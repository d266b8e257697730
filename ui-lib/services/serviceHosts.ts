export interface ServiceHosts {
  /** Base URL of the server for pictures and videos. */
  media: string;
  /** Base URL of the server for maps and place search. */
  maps: string;
  /** Base URL of the font files. */
  content: string;
}

/** Defaults to the app's own origin. */
export const serviceHosts: ServiceHosts = { media: '/media', maps: '/maps', content: '' };
