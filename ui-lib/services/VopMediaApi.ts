import { serviceHosts } from './serviceHosts.ts';

/** The media server at `baseUrl`, by default the app's own. */
export const VopMediaApi = (baseUrl: string = serviceHosts.media) => ({
  /** The URL for playing a video. */
  videoUrl: (id: string) => `${baseUrl}/videos/${encodeURIComponent(id)}`,
});
