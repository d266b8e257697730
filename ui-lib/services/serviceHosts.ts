export interface ServiceHosts {
  /** Base address of the service that keeps pictures and videos. */
  media: string;
  /** Base address of the service that draws maps and finds places. */
  maps: string;
  /** Base address of the font files. */
  content: string;
}

/** On the app's own origin until the app names others. */
export const serviceHosts: ServiceHosts = { media: '/media', maps: '/maps', content: '' };
