import { serviceHosts } from './serviceHosts.ts';

/** The media service at `baseUrl`, or at the app's own. */
export const VopMediaApi = (baseUrl: string = serviceHosts.media) => ({
  /** The playable address of a video. */
  videoUrl: (id: string) => `${baseUrl}/videos/${encodeURIComponent(id)}`,
});
